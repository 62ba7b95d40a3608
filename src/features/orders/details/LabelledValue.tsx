import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  label: string
  /** A text, or elements with their own styles. */
  value: ReactNode
  color?: string
  isStrong?: boolean
  /** A small line under the label. */
  note?: string
  /** "OrderDate" names "txtOrderDateLabel" and "txtOrderDateValue". */
  name?: string
}

/** A line of an order's card: what it is at the start, the value at the end. */
export const LabelledValue = ({ label, value, color, isStrong = false, note, name }: Props) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <AppText
        testID={name && `txt${name}Label`}
        weight={isStrong ? 'bold' : 'regular'}
        color={isStrong ? PALETTE.grey_600 : PALETTE.grey_500}
      >
        {label}
      </AppText>
      {!!note && (
        <AppText size={12} color={PALETTE.grey_500}>
          {note}
        </AppText>
      )}
    </View>
    {typeof value === 'object' ? (
      value
    ) : (
      <AppText
        testID={name && `txt${name}Value`}
        weight={isStrong ? 'bold' : 'medium'}
        color={color}
        align="end"
        style={styles.value}
      >
        {value}
      </AppText>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: horizontalScale(16),
    paddingVertical: verticalScale(6),
  },
  label: { flexShrink: 1 },
  // A browser would shrink it beside a long label, and break an amount from its currency.
  value: { flexShrink: 0, maxWidth: '65%' },
})
