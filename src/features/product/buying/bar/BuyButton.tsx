/*
 * Draws the button that the bars for buying, bidding and reserving share. While `isChecking` is
 * set it takes no press and a spinner replaces its children, so a second press can't begin the
 * same check again.
 */
import type { ReactNode } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  /** Names the button while the spinner stands in place of its label. */
  name: string
  /**
   * May be asynchronous, but its result isn't looked at: the caller has to set and clear
   * `isChecking` itself.
   */
  onPress: () => unknown
  isChecking: boolean
  testID?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Begins the way to the order summary. */
export const BuyButton = ({ name, onPress, isChecking, testID, style, children }: Props) => (
  <PressNativeTouchable
    testID={testID}
    accessibilityLabel={isChecking ? name : undefined}
    accessibilityState={{ busy: isChecking }}
    disabled={isChecking}
    onPress={onPress}
    style={[styles.button, style]}
  >
    {isChecking ? <ActivityIndicator size="small" color={PALETTE.WHITE} /> : children}
  </PressNativeTouchable>
)

/**
 * A minimum height lets a label of two lines stretch the button.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: verticalScale(52),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(6),
    borderRadius: 30,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
})
