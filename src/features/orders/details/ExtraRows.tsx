/*
 * Lists the amounts that lie between the device's price and the total. Most rows appear just when
 * the breakdown has a value for them, while the service fee keeps its place from the start.
 * Shipping depends on the order and on who looks at it, and has a row of its own that also handles
 * free delivery.
 */
import { Image, StyleSheet, View } from 'react-native'

import { useCurrency, useMoney, usePlainMoney } from '#/app/helpers/money'
import { round2 } from '#/app/helpers/prices'
import type { Order } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { horizontalScale } from '#/design/tokens'
import { USUAL_SHIPPING_CHARGE } from '#/features/checkout/shared/costs/costs'
import { translate } from '#/i18n/translate'

import type { Breakdown } from './breakdown'
import { LabelledValue } from './LabelledValue'

type Props = {
  /** Until both have come, the amounts stay empty. */
  order: Order | undefined
  /**
   * Its amounts are tested with !! before a row is drawn: a bare 0 would otherwise be rendered as
   * text outside a Text element, which React Native does not allow.
   */
  price: Breakdown | undefined
  /**
   * Shipping is shown to a buyer alone, and not when the price carries a real estate VAT.
   */
  isBuyer: boolean
}

/** What comes between the price of a product and an order's total. */
export function ExtraRows({ order, price, isBuyer }: Props) {
  const money = useMoney()
  const plain = usePlainMoney()
  // An interval of 7 names the guarantee in the label of the other costs, while 1 leaves the plain
  // label. The order is checked first because it may not have come yet.
  const hasLongerGuarantee = order !== undefined && order.billingSettings.extended_check_interval > 1
  return (
    <>
      {!!price?.addOns && (
        <LabelledValue name="DevicePrice" label={translate('addOnsPrice')} value={plain(price.addOns)} />
      )}
      {order && isBuyer && !price?.realEstateVat && <ShippingRow charge={order.shipping_charge} />}
      {!!price?.otherCosts && (
        <LabelledValue
          name="OtherCosts"
          label={translate(hasLongerGuarantee ? 'guaranteeAndOtherCosts' : 'otherCosts')}
          value={plain(price.otherCosts)}
        />
      )}
      <LabelledValue
        name="ServiceFee"
        label={translate('serviceFeeWithVat')}
        value={money(price?.serviceFee)}
      />
      {!!price?.instalmentFee && (
        <LabelledValue
          name="ServiceFee"
          label={translate('tamaraExtraFee')}
          value={money(price.instalmentFee)}
        />
      )}
      {!!price?.realEstateVat && (
        <LabelledValue
          name="RealEstateVat"
          label={translate('realEstateTax')}
          value={money(price.realEstateVat)}
        />
      )}
    </>
  )
}

function ShippingRow({ charge }: { charge: number | undefined }) {
  const currency = useCurrency()
  const label = translate('shippingCharges')
  // Free delivery means exactly 0. A charge that is undefined takes this branch too and is written
  // as an amount of 0.
  if (charge !== 0) {
    const amount = round2(charge ?? 0)
    return <LabelledValue name="ShippingCharges" label={label} value={`${amount} ${currency}`} />
  }
  // For free delivery the value is a group of elements, not a text: the usual charge struck
  // through, a rocket, and the words that say who pays.
  return (
    <LabelledValue
      name="ShippingCharges"
      label={label}
      value={
        <View testID="txtShippingChargesValue" style={styles.free}>
          <AppText color={RED_INK} style={styles.struck}>
            {`${USUAL_SHIPPING_CHARGE} ${currency}`}
          </AppText>
          <Image source={Images.rocket} />
          <AppText weight="medium" color={GREEN_INK}>
            {translate('shippingOnUs')}
          </AppText>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  free: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: horizontalScale(6),
  },
  struck: { textDecorationLine: 'line-through' },
})
