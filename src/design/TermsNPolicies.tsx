import { StyleSheet, View } from 'react-native'

import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'

import { AppText } from './AppText'
import { PdfView } from './PdfView'
import { COLORS } from './tokens'

/** The terms document, as the content of a sheet. */
export function TermsNPolicies() {
  return (
    <View testID="screenTermsAndPolicies" style={styles.panel}>
      <AppText
        testID="txtHeaderTermsnPolicies"
        accessibilityRole="header"
        size={20}
        weight="bold"
        color={COLORS.primaryBlue}
        style={styles.title}
      >
        {translate('policiesNTerms')}
      </AppText>
      <PdfView
        testID="webviewPoliciesAndTerms"
        title={translate('policiesNTerms')}
        uri={`${config.CONTENT_HOST}uploads/termsAndCondition.pdf`}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { width: '90%', height: 600, flexShrink: 1, marginStart: '5%', marginBottom: 20 },
  title: { marginBottom: 15 },
})
