import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import Constants from 'expo-constants'
import { Platform } from 'react-native'

/** The browser build behaves like the Android app. */
export const platformName = Platform.OS === 'ios' ? 'ios' : 'android'

export const APP_VERSION = nativeApplicationVersion ?? Constants.expoConfig?.version ?? ''

/** Identifies the app to the server. */
export const ClientId = `mobile-${platformName}` as const

/** Empty in a browser. */
export const BUILD_NUMBER = nativeBuildVersion ?? ''
