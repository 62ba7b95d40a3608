import { Image, StyleSheet, View } from 'react-native'

import { AppText } from './AppText'
import { Images } from './images'
import { PressNativeTouchable } from './PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE } from './tokens'

type Props = {
  testID?: string
  label: { text: string; testID?: string }
  checked: boolean
  onChange: (checked: boolean) => void
}

/** A choice that is on or off. The whole row answers to a press. */
export function CheckBox({ testID, label, checked, onChange }: Props) {
  return (
    <PressNativeTouchable
      testID={testID}
      accessibilityRole="checkbox"
      accessibilityLabel={label.text}
      accessibilityState={{ checked }}
      onPress={() => onChange(!checked)}
      style={styles.row}
    >
      <View style={[styles.box, checked && styles.checked]}>
        {checked && <Image source={Images.whiteCheckMark} style={styles.tick} />}
      </View>
      <AppText testID={label.testID} style={styles.label}>
        {label.text}
      </AppText>
    </PressNativeTouchable>
  )
}

const SIDE = horizontalScale(20)

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  box: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: COLORS.darkGray,
  },
  checked: { borderColor: PALETTE.BRAND_COLOR, backgroundColor: PALETTE.BRAND_COLOR },
  tick: { width: SIDE * 0.6, height: SIDE * 0.6, resizeMode: 'contain' },
  label: { flexShrink: 1, marginStart: horizontalScale(10), fontSize: normalizeFontSize(14) },
})
