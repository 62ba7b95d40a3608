import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CodeField, Cursor } from 'react-native-confirmation-code-field'

import { isRTL } from '#/platform/direction'

import { AppText } from './AppText'
import { APP_COLORS, COLORS, horizontalScale, normalizeFontSize, verticalScale } from './tokens'

const LENGTH = 6

type Props = {
  testID?: string
  accessibilityLabel?: string
  /** Called with the code, which is "" until the last cell is filled. */
  onChange: (code: string) => void
}

/** The cells for a one-time code, with autofill from the text message. */
export function CodeInput({ onChange, ...props }: Props) {
  const [code, setCode] = useState('')

  function change(text: string) {
    const digits = text.replace(/[^0-9٠-٩۰-۹]/g, '').slice(0, LENGTH)
    if (digits === code) return // A seventh digit was typed.
    setCode(digits)
    onChange(digits.length === LENGTH ? digits : '')
  }

  return (
    <CodeField
      {...props}
      autoFocus
      value={code}
      onChangeText={change}
      cellCount={LENGTH}
      maxLength={undefined} // A pasted code may have blanks.
      keyboardType="number-pad"
      textContentType="oneTimeCode"
      rootStyle={styles.row}
      textInputStyle={styles.input}
      renderCell={({ index, symbol, isFocused }) => (
        <View key={index} style={[styles.cell, isFocused && styles.focused]}>
          <AppText
            maxFontSizeMultiplier={1}
            size={30}
            weight="medium"
            color={symbol ? COLORS.primaryBlue : APP_COLORS.secondary}
            align="center"
            style={styles.digit}
          >
            {symbol || (isFocused && <Cursor />)}
          </AppText>
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  // Digits run from left to right in both languages.
  row: { flexDirection: isRTL ? 'row-reverse' : 'row', width: '80%', alignSelf: 'center' },
  // The library hides the real input by opacity only, so its text would be faintly visible.
  input: { color: 'transparent' },
  cell: {
    flex: 1,
    height: verticalScale(55),
    marginHorizontal: horizontalScale(3),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: COLORS.primaryBlue,
    backgroundColor: COLORS.appBackground,
  },
  focused: { borderBottomWidth: 2 },
  digit: { lineHeight: normalizeFontSize(42) },
})
