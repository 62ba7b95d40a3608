import { readFileSync } from 'node:fs'

import { chromium, installPackages, run } from './prepare.mjs'

const DIST = 'dist'

const prebuild = (platform, keys) =>
  run('npx', ['expo', 'prebuild', '-p', platform, '--no-install', '--clean'], { CI: '1', ...keys })

const RELEASE = {
  APP_VERSION: '2.1.0',
  BUILD_NUMBER: '42',
  ANDROID_PACKAGE: 'com.example.android',
  IOS_BUNDLE_ID: 'com.example.ios',
}
/** What the projects of that release have to say. */
const GENERATED = {
  'android/app/build.gradle': [
    "applicationId 'com.example.android'",
    'versionCode 42',
    'versionName "2.1.0"',
  ],
  'android/app/src/main/AndroidManifest.xml': ['|fontScale|density|locale|layoutDirection"'],
  'android/app/src/main/java/com/example/android/MainActivity.kt': ['FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY'],
  'ios/Velmo.xcodeproj/project.pbxproj': ['PRODUCT_BUNDLE_IDENTIFIER = "com.example.ios";'],
  'ios/Velmo/Info.plist': [
    '<string>2.1.0</string>',
    '<string>42</string>',
    'NSMotionUsageDescription',
    'LSApplicationQueriesSchemes',
  ],
}

function checkProjects() {
  for (const [path, texts] of Object.entries(GENERATED)) {
    const missing = texts.filter((text) => !readFileSync(path, 'utf8').includes(text))
    if (missing.length) throw new Error(`${path} lacks ${missing.join(', ')}.`)
  }
}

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
    for (const platform of ['android', 'ios']) prebuild(platform, RELEASE)
    checkProjects()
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
