import type { ExpoConfig } from 'expo/config'
import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withMainActivity,
} from 'expo/config-plugins'

import buildKeys from './src/platform/buildKeys.json'
import usageTexts from './src/platform/usageTexts.json'

const PRIMARY = '#130046'

/** The faces of the app's type by the names that it uses. The family ends at Bold, which stands for the heavier two. */
const FACES = {
  Black: '700Bold',
  Heavy: '700Bold',
  Bold: '700Bold',
  SemiBold: '600SemiBold',
  Medium: '500Medium',
  Regular: '400Regular',
  Light: '300Light',
  ExtraLight: '200ExtraLight',
  Thin: '100Thin',
}
const faceFile = (cut: string) =>
  `./node_modules/@expo-google-fonts/ibm-plex-sans-arabic/${cut}/IBMPlexSansArabic_${cut}.ttf`
const ICON_FONT = './src/Images/font/icomoon.ttf'

const androidFont = (fontFamily: string, path: string) => ({
  fontFamily,
  fontDefinitions: [{ path, weight: 400 }],
})

/** The system opens the app for addresses of these domains, once each domain names the app as its own. */
const linkDomains = [
  process.env.WEB_DOMAIN,
  process.env.BUYER_LINK_DOMAIN,
  process.env.SELLER_LINK_DOMAIN,
].filter((domain) => domain)

/** Left out, each of these points at the local marketplace. The first ones receive tokens and personal data. */
const SERVERS = [
  'BASE_URL',
  'BASE_URL_V2',
  'BASE_URL_DM',
  'DEFAULT_URL',
  'INSTANT_CACHE_URL',
  'FAST_CACHE_URL',
  'SHORT_CACHE_URL',
  'MEDIUM_CACHE_URL',
  'LONG_CACHE_URL',
  'IMAGE_CDN',
  'CONTENT_HOST',
  'COURIER_SITE',
  'COURIER_LABELS',
]
const NAMES = [
  'TYPESENSE_HOST',
  'TYPESENSE_PORT',
  'TYPESENSE_API_KEY',
  'WEB_DOMAIN',
  'BUYER_LINK_DOMAIN',
  'SELLER_LINK_DOMAIN',
  'APP_STORE_LINK',
  'PLAY_STORE_LINK',
  'VELMO_WHATSAPP',
  'WHATS_APPSTORE_URL',
  'WHATS_GOOGLEPLAY_URL',
  'NOT_FOUND_DEVICE_URL',
]

if (process.env.ENVIRONMENT?.toLowerCase() === 'production') {
  const insecure = SERVERS.filter((key) => !process.env[key]?.startsWith('https://'))
  if (process.env.TYPESENSE_PROTOCOL !== 'https') insecure.push('TYPESENSE_PROTOCOL')
  const missing = NAMES.filter((key) => !process.env[key])
  if (insecure.length) throw new Error(`A production build needs https in ${insecure.join(', ')}.`)
  if (missing.length) throw new Error(`A production build needs ${missing.join(', ')}.`)
}

const buildNumber = Number(process.env.BUILD_NUMBER || 1)
if (!Number.isInteger(buildNumber)) throw new Error('BUILD_NUMBER has to be a whole number.')

/** Where an instalment provider sends the buyer of an iPhone back to. */
const returnScheme = `com.${process.env.WEB_DOMAIN || 'velmo.example'}.payments`

const firebaseAndroid = process.env.FIREBASE_ANDROID
const firebaseIos = process.env.FIREBASE_IOS
if (!firebaseAndroid !== !firebaseIos) {
  throw new Error('Firebase needs both account files: FIREBASE_ANDROID and FIREBASE_IOS.')
}

/** Firebase's packages build for iPhones as static frameworks only. */
const FIREBASE_PLUGINS: ExpoConfig['plugins'] = [
  ['@react-native-firebase/app', { ios: { disableSPM: true } }],
  '@react-native-firebase/crashlytics',
  '@react-native-firebase/messaging',
  '@react-native-firebase/perf',
  ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
]

/**
 * Android restarts the activity when a setting changes that isn't named here: the text size, the display size or the
 * language. The app would start anew, without the draft of a listing.
 */
const withLastingActivity: ConfigPlugin = (app) =>
  withAndroidManifest(app, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults)
    const changes = new Set(activity['android:configChanges']?.split('|'))
    for (const change of ['fontScale', 'density', 'locale', 'layoutDirection']) changes.add(change)
    activity['android:configChanges'] = [...changes].join('|')
    return project
  })

/**
 * Android hands the intent that started the app to it again, days later, when the app is opened from the recent apps or
 * restored. Its link or notification would open once more, in place of one that has just been pressed.
 */
const withNewIntentsOnly: ConfigPlugin = (app) =>
  withMainActivity(app, (project) => {
    const insert = (tag: string, anchor: RegExp, newSrc: string) => {
      const { contents: src } = project.modResults
      const options = { src, tag, anchor, newSrc, offset: 0, comment: '//' }
      project.modResults.contents = CodeGenerator.mergeContents(options).contents
    }
    insert(
      'old-intent',
      /super\.onCreate\(/,
      `    val history = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and history) != 0) {
      setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    }`,
    )
    insert(
      'new-intent',
      /override fun onCreate\(/,
      `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    )
    return project
  })

const config: ExpoConfig = {
  name: 'Velmo',
  slug: 'velmo',
  version: process.env.APP_VERSION || '1.0.0',
  scheme: 'velmo',
  orientation: 'portrait',
  icon: './src/Images/appicon/icon.png',
  userInterfaceStyle: 'light',
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single', favicon: './src/Images/appicon/favicon.png' },
  locales: Object.fromEntries(
    Object.entries(usageTexts).map(([language, texts]) => [language, { ios: texts }]),
  ),
  android: {
    package: process.env.ANDROID_PACKAGE || 'app.velmo',
    versionCode: buildNumber,
    googleServicesFile: firebaseAndroid,
    allowBackup: false,
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The rough position names the city.
      'android.permission.ACCESS_FINE_LOCATION',
      // Only for apps that want to know of screenshots.
      'android.permission.READ_MEDIA_IMAGES',
    ],
    intentFilters: linkDomains.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      data: { scheme: 'https', host },
      category: ['BROWSABLE', 'DEFAULT'],
    })),
    adaptiveIcon: {
      foregroundImage: './src/Images/appicon/android-foreground.png',
      backgroundImage: './src/Images/appicon/android-background.png',
      monochromeImage: './src/Images/appicon/android-monochrome.png',
    },
  },
  ios: {
    bundleIdentifier: process.env.IOS_BUNDLE_ID || 'app.velmo',
    buildNumber: String(buildNumber),
    scheme: returnScheme,
    supportsTablet: false,
    googleServicesFile: firebaseIos,
    infoPlist: {
      ...usageTexts.en,
      CFBundleLocalizations: Object.keys(usageTexts),
      LSApplicationQueriesSchemes: [returnScheme],
      // Saved invoices are found in the Files app.
      UIFileSharingEnabled: true,
      LSSupportsOpeningDocumentsInPlace: true,
    },
    associatedDomains: linkDomains.map((domain) => `applinks:${domain}`),
  },
  plugins: [
    [
      'expo-splash-screen',
      { image: './src/Images/appicon/splash-icon.png', imageWidth: 180, backgroundColor: '#ffffff' },
    ],
    [
      'expo-font',
      {
        ios: { fonts: [...new Set(Object.values(FACES).map(faceFile)), ICON_FONT] },
        android: {
          fonts: [
            ...Object.entries(FACES).map(([face, cut]) =>
              androidFont(`IBMPlexSansArabic-${face}`, faceFile(cut)),
            ),
            androidFont('icomoon', ICON_FONT),
          ],
        },
      },
    ],
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-camera', { microphonePermission: false }],
    [
      'expo-location',
      {
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
      },
    ],
    ['expo-notifications', { icon: './src/Images/appicon/notification.png', color: PRIMARY }],
    ...(process.env.ADJUST_APP_TOKEN ? ['@config-plugins/react-native-adjust'] : []),
    ...(firebaseAndroid ? FIREBASE_PLUGINS : []),
  ],
  extra: Object.fromEntries(Object.keys(buildKeys).map((key) => [key, process.env[key]])),
}

export default withNewIntentsOnly(withLastingActivity(config))
