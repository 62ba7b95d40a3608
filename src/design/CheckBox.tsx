/*
 * Draws a checkbox row that holds no state: a press hands the opposite of `checked` to `onChange`,
 * and the mark changes once the owner passes the new value back.
 */
import { StyleSheet } from 'react-native'

import { AppText } from './AppText'
import { CheckMark } from './Marks'
import { PressNativeTouchable } from './PressNativeTouchable'
import { horizontalScale } from './tokens'

type Props = {
  testID?: string
  label: { text: string; testID?: string }
  checked: boolean
  disabled?: boolean
  /**
   * Gets the wanted value, not the present one: a press on a checked box passes false.
   */
  onChange: (checked: boolean) => void
}

/** A checkbox with a label. The whole row is pressable. */
export function CheckBox({ testID, label, checked, disabled = false, onChange }: Props) {
  return (
    <PressNativeTouchable
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={label.text}
      accessibilityState={{ checked, disabled }}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      style={[styles.row, disabled && styles.disabled]}
    >
      <CheckMark isSelected={checked} />
      <AppText testID={label.testID} size={14} style={styles.label}>
        {label.text}
      </AppText>
    </PressNativeTouchable>
  )
}

/**
 * `alignSelf` keeps the pressable row from stretching across its parent, and `flexShrink` lets a
 * long label wrap instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1, marginStart: horizontalScale(10) },
})
