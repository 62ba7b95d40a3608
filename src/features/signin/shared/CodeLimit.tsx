import { StyleSheet } from 'react-native'

import { useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { COLORS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** Says so when the server sends no further codes for now. Asking again stays possible. */
export function CodeLimit() {
  if (!useParam('maxAllowedOtp')) return null
  return (
    <AppText
      testID="txtOtpLimit"
      accessibilityRole="alert"
      size={12}
      color={COLORS.grayText}
      style={styles.text}
    >
      {translate('otpLimit')}
    </AppText>
  )
}

const styles = StyleSheet.create({
  text: { marginVertical: verticalScale(8) },
})
