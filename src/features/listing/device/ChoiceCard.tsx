import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { windowSize } from '#/platform/window'

type Props = {
  testID: string
  label: string
  isSelected: boolean
  onPress: () => unknown
  style: StyleProp<ViewStyle>
  children: ReactNode
}

/** A picture card of a grid in which the seller picks one. */
export const ChoiceCard = ({ testID, label, isSelected, onPress, style, children }: Props) => (
  <PressNativeTouchable
    testID={testID}
    accessibilityLabel={label}
    accessibilityState={{ selected: isSelected }}
    onPress={onPress}
    style={[styles.card, style, isSelected && styles.selected]}
  >
    {children}
  </PressNativeTouchable>
)

type MissingProps = {
  testID: string
  lines: readonly [string, string]
  onPress: () => unknown
  style: StyleProp<ViewStyle>
}

/** The last card of each grid, for what the catalogue lacks. */
export const MissingCard = ({ testID, lines, onPress, style }: MissingProps) => (
  <ChoiceCard
    testID={testID}
    label={lines.join(' ')}
    isSelected={false}
    onPress={onPress}
    style={[style, styles.missing]}
  >
    {lines.map((line) => (
      <AppText key={line} size={13} weight="medium" align="center" color={COLORS.primaryBlue}>
        {line}
      </AppText>
    ))}
  </ChoiceCard>
)

/** Three to a row. */
export const SMALL_CARD = windowSize.width * 0.28

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    padding: horizontalScale(10),
    borderWidth: 1,
    borderRadius: 10,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  selected: { borderWidth: 2, borderColor: COLORS.primaryBlue },
  missing: { gap: verticalScale(2) },
})
