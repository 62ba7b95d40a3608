import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { Platform } from 'react-native'

import { crash } from '../crash'

/** A light haptic tap. The Android kind respects the user's setting for touch feedback. */
export function hapticFeedback() {
  const tap =
    Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Virtual_Key)
      : impactAsync(ImpactFeedbackStyle.Light)
  tap.catch(crash.recordError)
}
