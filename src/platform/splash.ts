import * as SplashScreen from 'expo-splash-screen'

import { crash } from './crash'

/** Leaves the splash screen up until the app has something to show. */
export const keepSplash = () => void SplashScreen.preventAutoHideAsync().catch(crash.recordError)

export const hideSplash = () => void SplashScreen.hideAsync().catch(crash.recordError)
