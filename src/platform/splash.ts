import * as SplashScreen from 'expo-splash-screen'

import { crash } from './crash'

/** Keeps the splash screen visible until `hideSplash`. */
export const keepSplash = () => void SplashScreen.preventAutoHideAsync().catch(crash.recordError)

export const hideSplash = () => void SplashScreen.hideAsync().catch(crash.recordError)
