import type { StyleProp, ViewStyle } from 'react-native'

/** A grey shape that holds the place of something on its way. Size and corners come with `style`. */
export function Block(_: { style?: StyleProp<ViewStyle> }) {
  return null
}

/** The place of a list in two columns while it loads. */
export function VelmoVerticalProductsLoading() {
  return null
}

/** The place of a list in one column while it loads. */
export function VelmoBigVerticalProductsLoading() {
  return null
}
