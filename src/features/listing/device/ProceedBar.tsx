import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { disabled?: boolean; loading?: boolean; onPress: () => unknown }

/** The way on from a confirmation. */
export const ProceedBar = (props: Props) => (
  <View style={styles.bar}>
    <AppButton testID="btnProceed" title={translate('firstPriceConfirmation.proceed')} {...props} />
  </View>
)

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(16),
    borderTopWidth: 1,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
})
