import { StyleSheet, View } from 'react-native'

import { toEnglishNumber } from '#/app/helpers/digits'
import { useCurrency } from '#/app/helpers/money'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { price: string; onChange: (price: string) => void }

/** The price of a device that the market has no prices for. */
export function ManualPrice({ price, onChange }: Props) {
  const currency = useCurrency()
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
        value={price}
        onChangeText={(text) => onChange(toEnglishNumber(text).replace(/^0+/, ''))}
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
