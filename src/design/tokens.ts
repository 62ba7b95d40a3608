import { PixelRatio, Platform, StyleSheet, type ViewStyle } from 'react-native'

import { textStart } from '#/platform/direction'
import { windowSize } from '#/platform/window'

import { COLORS, PALETTE } from './colours'
import './fonts'

export { APP_COLORS, COLORS, PALETTE } from './colours'

/** The screen size of the design files. */
const DESIGN = { width: 375, height: 812 }

/** Scale a size of the design to this device: widths by its width, heights and font sizes by its height. */
export const horizontalScale = (width: number) => (windowSize.width / DESIGN.width) * width
export const verticalScale = (height: number) => (windowSize.height / DESIGN.height) * height
export const normalizeFontSize = (size: number) => PixelRatio.roundToNearestPixel(verticalScale(size))

/**
 * The width of each of `count` boxes that share a row which wraps. Phones lay out with 32-bit numbers, in which a row
 * without half a unit to spare can be too narrow for its last box.
 */
export const columnWidth = (row: number, count: number, gap: number) =>
  (row - 0.5 - (count - 1) * gap) / count

const SCREEN_METRICS = {
  screenWidth: Math.min(windowSize.width, windowSize.height),
  screenHeight: Math.max(windowSize.width, windowSize.height),
}

/** Like the scales above, but independent of the device's orientation. */
export const calcWidth = (width = DESIGN.width) => SCREEN_METRICS.screenWidth * (width / DESIGN.width)
export const calcHeight = (height = DESIGN.height) => SCREEN_METRICS.screenHeight * (height / DESIGN.height)

/** Bold is the heaviest face of the family. iOS finds a font only by its PostScript name. */
const heaviest = (name: string) => ({ fontFamily: Platform.OS === 'ios' ? 'IBMPlexSansArabic-Bold' : name })

export const FONTS = StyleSheet.create({
  black: heaviest('IBMPlexSansArabic-Black'),
  heavy: heaviest('IBMPlexSansArabic-Heavy'),
  bold: { fontFamily: 'IBMPlexSansArabic-Bold' },
  semi_bold: { fontFamily: 'IBMPlexSansArabic-SemiBold' },
  medium: { fontFamily: 'IBMPlexSansArabic-Medium' },
  regular: { fontFamily: 'IBMPlexSansArabic-Regular' },
  light: { fontFamily: 'IBMPlexSansArabic-Light' },
  ultra_light: { fontFamily: 'IBMPlexSansArabic-Thin' },
  extra_light: { fontFamily: 'IBMPlexSansArabic-ExtraLight' },
})

function shadow(x: number, y: number, shadowOpacity: number, shadowRadius: number): ViewStyle {
  return {
    shadowColor: PALETTE.SHADOW_COLOR,
    shadowOffset: { width: horizontalScale(x), height: verticalScale(y) },
    shadowOpacity,
    shadowRadius,
    elevation: 3,
  }
}

export const SHADOWS = {
  XL_SHADOW: shadow(10, 10, 0.05, 15),
  M_SHADOW: shadow(10, 6, 0.04, 10),
  S_SHADOW: shadow(0, 4, 0.14, 15),
  PAGE_DIVIDER: { height: verticalScale(2), backgroundColor: PALETTE.GREY_200 },
}

export const commonStyles = StyleSheet.create({
  flexDirection: { flexDirection: 'row' },
  textAlign: { textAlign: textStart },
  alignItems: { alignItems: 'flex-start' },
  completeOrderPayment: {
    borderTopStartRadius: 0,
    borderBottomStartRadius: 0,
    borderTopEndRadius: 30,
    borderBottomEndRadius: 30,
  },
  shadow: {
    shadowColor: COLORS.black,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.15,
    shadowRadius: 2,
    elevation: 3,
  },
})
