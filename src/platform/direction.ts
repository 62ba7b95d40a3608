import { I18nManager } from 'react-native'

/** Fixed for the launch: a change of direction takes effect when the app starts anew. */
export const isRTL = I18nManager.isRTL

export function forceDirection(rtl: boolean) {
  I18nManager.allowRTL(rtl)
  I18nManager.forceRTL(rtl)
}

/** The side on which a text begins. Phones swap "left" and "right" by themselves. */
export const textStart = 'left'
export const textEnd = 'right'

/** What the view around the whole app needs to know of it. Phones know by themselves. */
export const rootDirection = {}
