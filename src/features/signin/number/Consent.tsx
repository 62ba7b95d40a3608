import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { TermsNPolicies } from '#/design/TermsNPolicies'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** What a user agrees to by going on, with the document behind it. */
export function Consent() {
  const [isOpen, setOpen] = useState(false)
  const open = () => setOpen(true)
  return (
    <>
      <AppText testID="txtInfo" size={12} color={COLORS.grayText} align="center" style={styles.text}>
        {translate('byTappingVerify')}{' '}
        <AppText
          testID="txtTermsAndCondition"
          accessibilityRole="link"
          onPress={open}
          color={COLORS.primaryBlue}
          style={styles.link}
        >
          {translate('terms&conditions')}
        </AppText>{' '}
        {translate('andOur')}{' '}
        <AppText
          testID="txtPrivacyPolicy"
          accessibilityRole="link"
          onPress={open}
          color={COLORS.primaryBlue}
          style={styles.link}
        >
          {translate('privacyPolicy')}
        </AppText>
      </AppText>
      <AppModal isVisible={isOpen} closeModal={() => setOpen(false)}>
        <TermsNPolicies />
      </AppModal>
    </>
  )
}

const styles = StyleSheet.create({
  text: {
    marginVertical: verticalScale(16),
    paddingHorizontal: horizontalScale(24),
    lineHeight: normalizeFontSize(20),
  },
  link: { textDecorationLine: 'underline' },
})
