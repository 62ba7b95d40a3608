import type { ExpoConfig } from 'expo/config'

import buildKeys from './src/platform/buildKeys.json'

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
const { WEB_DOMAIN, BUYER_LINK_DOMAIN, SELLER_LINK_DOMAIN } = process.env
const linkDomains = [WEB_DOMAIN, BUYER_LINK_DOMAIN, SELLER_LINK_DOMAIN].filter((domain) => domain)

const config: ExpoConfig = {
  name: 'Velmo',
  slug: 'velmo',
  version: '1.0.0',
  scheme: 'velmo',
  orientation: 'portrait',
  icon: './src/Images/appicon/icon.png',
  userInterfaceStyle: 'light',
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single', favicon: './src/Images/appicon/favicon.png' },
  android: {
    package: 'app.velmo',
    allowBackup: false,
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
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
    bundleIdentifier: 'app.velmo',
    supportsTablet: false,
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
    ['expo-notifications', { icon: './src/Images/appicon/notification.png', color: PRIMARY }],
  ],
  extra: Object.fromEntries(Object.keys(buildKeys).map((key) => [key, process.env[key]])),
}

export default config
