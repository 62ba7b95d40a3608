import { I18nManager } from 'react-native'

/** Constant for the launch: a change of direction takes effect after a restart. */
export const isRTL = I18nManager.isRTL

export function forceDirection(rtl: boolean) {
  I18nManager.allowRTL(rtl)
  I18nManager.forceRTL(rtl)
}

/** The side on which a text begins. React Native swaps "left" and "right" in the right-to-left layout. */
export const textStart = 'left'
export const textEnd = 'right'

/** Props that set the direction on the root view. Only the browser needs them. */
export const rootDirection = {}
