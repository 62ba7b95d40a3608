/*
 * Draws one of two centred texts: that no answer came, or, by default, that there are no products
 * yet, with a line on what will show here. The caller picks through noAnswer, so that a failed
 * load isn't passed off as an empty list.
 */
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** Stands in place of an empty block of the dashboard. */
export const Nothing = ({ noAnswer = false }: { noAnswer?: boolean }) => (
  <View style={styles.block}>
    {noAnswer ? (
      <AppText align="center" color={PALETTE.grey_600}>
        {translate('noAnswer')}
      </AppText>
    ) : (
      <>
        <AppText testID="txtEmptyProductPage" weight="medium" align="center">
          {translate('yourProductsPageEmpty')}
        </AppText>
        <AppText testID="txtHereYouWillSeeYourProduct" size={12} align="center" color={PALETTE.grey_600}>
          {translate('hereYpuWillSeeYourProducts')}
        </AppText>
      </>
    )}
  </View>
)

const styles = StyleSheet.create({
  block: { gap: 4, paddingHorizontal: 24, paddingVertical: verticalScale(20) },
})
