import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { Platform } from 'react-native'

import { crash } from './crash'

/** One light tap that the finger feels. Android's own kind is silent where the user switched touch feedback off. */
export function hapticFeedback() {
  const tap =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key)
      : impactAsync(ImpactFeedbackStyle.Light)
  tap.catch(crash.recordError)
}
