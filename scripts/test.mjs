import { chromium, installPackages, run } from './prepare.mjs'

const DIST = 'dist'

const prebuild = (platform, keys) =>
  run('npx', ['expo', 'prebuild', '-p', platform, '--no-install', '--clean'], { CI: '1', ...keys })

const steps = {
  types: () => run('npx', ['tsc', '--noEmit']),
  lint: () => {
    run('npx', ['eslint', '.', '--max-warnings', '0'])
    run('npx', ['prettier', '--check', '--log-level', 'warn', '.'])
  },
  // Cached queries would keep the process alive for minutes.
  unit: () => run('npx', ['jest', '--ci', '--forceExit']),
  web: () => run('npx', ['expo', 'export', '-p', 'web', '--output-dir', DIST]),
  journeys: () => run('npx', ['playwright', 'test'], { CHROMIUM: chromium() }),
  phones: () => {
    run('npx', ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', 'build/phones'])
    for (const platform of ['android', 'ios']) prebuild(platform)
    // With the outside services turned on, whose packages join the build by their keys.
    prebuild('android', {
      MIXPANEL_KEY: 'none',
      ADJUST_APP_TOKEN: 'none',
      FRESHCHAT_APP_ID: 'none',
      FIREBASE_ANDROID: './test/accounts/google-services.json',
      FIREBASE_IOS: './test/accounts/GoogleService-Info.plist',
    })
  },
}

installPackages()

const asked = process.argv.slice(2)
for (const [name, step] of Object.entries(steps)) {
  if (asked.length && !asked.includes(name)) continue
  console.log(`\n── ${name}`)
  const start = Date.now()
  step()
  console.log(`── ${name}: ${Math.round((Date.now() - start) / 1000)} s`)
}
