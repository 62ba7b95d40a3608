import type { ExpoConfig } from 'expo/config'

import buildKeys from './src/platform/buildKeys.json'

const PRIMARY = '#130046'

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
    adaptiveIcon: {
      foregroundImage: './src/Images/appicon/android-foreground.png',
      backgroundImage: './src/Images/appicon/android-background.png',
      monochromeImage: './src/Images/appicon/android-monochrome.png',
    },
  },
  ios: { bundleIdentifier: 'app.velmo', supportsTablet: false },
  plugins: [
    ['expo-splash-screen', { image: './src/Images/appicon/splash-icon.png', backgroundColor: PRIMARY }],
    ['expo-notifications', { icon: './src/Images/appicon/notification.png', color: PRIMARY }],
  ],
  extra: Object.fromEntries(Object.keys(buildKeys).map((key) => [key, process.env[key]])),
}

export default config
