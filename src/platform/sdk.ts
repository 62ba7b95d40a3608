import { Platform } from 'react-native'

import { config } from './config'

const firebaseKey = Platform.select({ ios: config.FIREBASE_IOS, default: config.FIREBASE_ANDROID })

/**
 * The packages of the outside services. A build links only those whose key it sets (react-native.config.js), and
 * loading one that isn't linked fails, so each is loaded behind its key.
 */
export const sdk = {
  mixpanel: config.MIXPANEL_KEY
    ? (require('mixpanel-react-native') as typeof import('mixpanel-react-native'))
    : undefined,
  adjust: config.ADJUST_APP_TOKEN
    ? (require('react-native-adjust') as typeof import('react-native-adjust'))
    : undefined,
  freshchat: config.FRESHCHAT_APP_ID
    ? (require('react-native-freshchat-sdk') as typeof import('react-native-freshchat-sdk'))
    : undefined,
  analytics: firebaseKey
    ? (require('@react-native-firebase/analytics') as typeof import('@react-native-firebase/analytics'))
    : undefined,
  crashlytics: firebaseKey
    ? (require('@react-native-firebase/crashlytics') as typeof import('@react-native-firebase/crashlytics'))
    : undefined,
  messaging: firebaseKey
    ? (require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging'))
    : undefined,
  perf: firebaseKey
    ? (require('@react-native-firebase/perf') as typeof import('@react-native-firebase/perf'))
    : undefined,
  remoteConfig: firebaseKey
    ? (require('@react-native-firebase/remote-config') as typeof import('@react-native-firebase/remote-config'))
    : undefined,
}
