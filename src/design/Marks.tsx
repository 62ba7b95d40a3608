/*
 * Draws the marks of radio buttons and checkboxes from plain views and an image. Neither mark
 * holds state or reacts to touch: `isSelected` alone decides whether the selected style and the
 * inner dot or tick are drawn.
 */
import { Image, StyleSheet, View } from 'react-native'

import { Images } from './images'
import { COLORS, horizontalScale, PALETTE } from './tokens'

type Props = { isSelected: boolean; testID?: string }

/** The circle of a radio button. The row around it handles the press. */
export const RadioMark = ({ isSelected, testID }: Props) => (
  <View testID={testID} style={[styles.circle, isSelected && styles.selectedCircle]}>
    {isSelected && <View style={styles.dot} />}
  </View>
)

/** The box of a checkbox. The row around it handles the press. */
export const CheckMark = ({ isSelected, testID }: Props) => (
  <View testID={testID} style={[styles.box, isSelected && styles.selectedBox]}>
    {isSelected && <Image source={Images.whiteCheckMark} style={styles.tick} />}
  </View>
)

/**
 * The dot is half as wide as the circle and its radius a quarter, which keeps both round at any
 * scale: a circle of 16 holds a dot of 8 with a radius of 4.
 */
const CIRCLE = horizontalScale(16)
/**
 * The tick takes 0.6 of this, so a box of 20 holds a tick of 12.
 */
const BOX = horizontalScale(20)

const styles = StyleSheet.create({
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: CIRCLE / 2,
    borderColor: COLORS.colorShadowA,
  },
  selectedCircle: { borderColor: COLORS.radioButton },
  dot: {
    width: CIRCLE / 2,
    height: CIRCLE / 2,
    borderRadius: CIRCLE / 4,
    backgroundColor: COLORS.radioButton,
  },
  box: {
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: COLORS.darkGray,
  },
  selectedBox: { borderColor: PALETTE.BRAND_COLOR, backgroundColor: PALETTE.BRAND_COLOR },
  tick: { width: BOX * 0.6, height: BOX * 0.6, resizeMode: 'contain' },
})
