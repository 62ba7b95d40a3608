import { StyleSheet, View } from 'react-native'

import { useMoney } from '#/app/helpers/money'
import { AppText } from '#/design/AppText'
import { Separator } from '#/design/Separator'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { CostRow } from '#/features/checkout/shared/costs/CostRow'
import { translate } from '#/i18n/translate'

type Props = { price: number; discount: number; commission: number; vat: number; net: number }

/** How much of the price remains for the seller. The discount stands beside the commission that it lowers. */
export function PriceBoard({ price, discount, commission, vat, net }: Props) {
  const money = useMoney()
  return (
    <View style={styles.board}>
      <CostRow label={translate('netSellerForSeller')} value={money(price)} isTotal />
      <CostRow label={translate('shippingCharges')} value={translate('free')} color={GREEN} />
      <CostRow label={translate('comission')} value={money(commission)} name="Commission">
        {discount > 0 && (
          <AppText testID="txtCommissionDiscount" size={12} color={COLORS.red} style={styles.discount}>
            {money(-discount)}
          </AppText>
        )}
      </CostRow>
      <CostRow label={translate('VAT')} value={money(vat)} name="Vat" />
      <Separator />
      <CostRow
        label={translate('netAmount')}
        value={money(net)}
        name="NetAmount"
        color={COLORS.primaryBlue}
        isTotal
      />
    </View>
  )
}

/** Darker than that of the palette, which is hard to read on white. */
const GREEN = '#0B7A4B'

const styles = StyleSheet.create({
  board: {
    gap: verticalScale(12),
    padding: horizontalScale(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  discount: { marginStart: horizontalScale(8) },
})
