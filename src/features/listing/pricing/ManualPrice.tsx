/*
 * Shows a title, a description and one number field with the currency at its right. It holds no
 * price of its own: the parent passes the price in and gets each change back through onChange. The
 * pricing step and the change of a listed price both use it, and each decides for itself which
 * prices may be confirmed.
 */
import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { useWholePrice } from '#/app/helpers/useWholePrice'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { price: number; onChange: (price: number) => void }

/** The price of a device that the market has no prices for. */
export function ManualPrice({ price, onChange }: Props) {
  const currency = useCurrency()
  // Supplies the input's props by spreading. Those written after the spread, such as keyboardType
  // and maxLength, win over equal ones from the hook, while the placeholder before it could be
  // overridden.
  const field = useWholePrice(price, onChange)
  // Seven digits allow at most 9999999. contextMenuHidden takes away the menu for pasting, since a
  // number pad doesn't stop pasted text.
  return (
    <View style={styles.content}>
      <AppText testID="txtOurRecommendedPriceTitle" accessibilityRole="header" size={18} weight="bold">
        {translate('newPriceListing.title')}
      </AppText>
      <AppText testID="txtOurRecommendedPriceDescription" color={COLORS.grayText2}>
        {translate('newPriceListing.description')}
      </AppText>
      <AppText testID="inputTitle" weight="medium">
        {translate('newPriceListing.inputTitle')}
      </AppText>
      <AppInput
        testID="priceInput"
        accessibilityLabel={translate('newPriceListing.inputTitle')}
        placeholder="1000"
        {...field}
        keyboardType="number-pad"
        contextMenuHidden
        maxLength={7}
        inputStyle={styles.input}
        renderOnTheRight={() => (
          <AppText testID="currency" weight="medium" color={COLORS.grayText2} style={styles.currency}>
            {currency}
          </AppText>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(10) },
  input: { fontSize: normalizeFontSize(22) },
  currency: { marginHorizontal: horizontalScale(14) },
})
