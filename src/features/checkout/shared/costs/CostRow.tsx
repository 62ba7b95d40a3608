/*
 * Lays out one line of a bill, with the label at the start and the value at the end. A string is
 * set as text here; any other node, such as a skeleton, goes in untouched, so `color`, `isTotal`
 * and the value's test ID have no effect on it.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE } from '#/design/tokens'

type Props = {
  label: string
  /** An amount, or what stands in its place. */
  value: ReactNode
  /** "DevicePrice" names "txtDevicePriceLabel" and "txtDevicePriceValue". */
  name?: string
  color?: string
  isTotal?: boolean
  /** Stands behind the label. */
  children?: ReactNode
}

/** A line of a bill. */
export const CostRow = ({ label, value, name, color, isTotal = false, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <AppText
        testID={name && `txt${name}Label`}
        size={isTotal ? 16 : 14}
        weight={isTotal ? 'bold' : 'regular'}
        color={isTotal ? PALETTE.grey_600 : PALETTE.grey_500}
        style={styles.text}
      >
        {label.trim()}
      </AppText>
      {children}
    </View>
    {typeof value === 'string' ? (
      <AppText
        testID={name && `txt${name}Value`}
        size={isTotal ? 16 : 14}
        weight={isTotal ? 'bold' : 'semi_bold'}
        color={color}
      >
        {value}
      </AppText>
    ) : (
      value
    )}
  </View>
)

/**
 * The label takes the width that the value leaves, and its text may shrink, which keeps room for
 * `children` behind a long label.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: horizontalScale(12),
  },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1 },
})
