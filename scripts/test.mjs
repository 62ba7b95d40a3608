import { chromium, installPackages, run } from './prepare.mjs'

const DIST = 'dist'

const steps = {
  types: () => run('npx', ['tsc', '--noEmit']),
  lint: () => {
    run('npx', ['eslint', '.', '--max-warnings', '0'])
    run('npx', ['prettier', '--check', '--log-level', 'warn', '.'])
  },
  unit: () => run('npx', ['jest', '--ci']),
  web: () => run('npx', ['expo', 'export', '-p', 'web', '--output-dir', DIST]),
  journeys: () => run('npx', ['playwright', 'test'], { CHROMIUM: chromium() }),
  android: () => {
    run('npx', ['expo', 'export', '-p', 'android', '--output-dir', 'build/android'])
    run('npx', ['expo', 'prebuild', '-p', 'android', '--no-install', '--clean'], { CI: '1' })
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
