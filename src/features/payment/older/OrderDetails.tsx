import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { dateText } from '#/i18n/dates'
import { formatNum, translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

const STEPS = ['instruction1', 'instruction2', 'instruction3'] as const

/** Confirms the order that the store holds. */
export function OrderDetails() {
  const order = useParam('orderDetails')
  const currency = useCurrency()
  const amount = (value?: number) => `${value === undefined ? '' : formatNum(value)} ${currency}`

  return (
    <Screen
      background={COLORS.appBackground}
      header={
        <HeaderWithBack
          title={translate('orderSummary')}
          onBackPressHandler={() => navigate('ProductsScreen')}
        />
      }
      style={styles.cards}
    >
      <View style={styles.card}>
        <AppText size={16} weight="bold">
          {translate('orderBeingProccessed')}
        </AppText>
        {STEPS.map((step) => (
          <AppText key={step}>{translate(step)}</AppText>
        ))}
        <AppText style={styles.apart}>{translate('pressHere')}</AppText>
      </View>
      <View style={styles.card}>
        <Heading text={translate('orderDetails')} />
        <Row label={translate('orderDate')} value={dateText(order.created_at, 'DD MMMM,YYYY')} />
        <Row label={translate('orderId')} value={order.order_number} />
        <Row label={translate('grandTotal')} value={amount(order.grand_total)} />
      </View>
      <View style={styles.card}>
        <Heading text={translate('orderSummary')} />
        <Row label={translate('price')} value={amount(order.buy_amount)} />
        <Row label={translate('shippingCharges')} value={amount(order.shipping_charge)} />
        <Row label={translate('comission')} value={amount(order.commission)} />
        <Row label={translate('VAT')} value={amount(order.vat)} />
      </View>
      <View style={[styles.card, styles.row]}>
        <AppText size={16} weight="bold">
          {translate('total')}
        </AppText>
        <AppText size={16} weight="bold" color={COLORS.primaryBlue}>
          {amount(order.grand_total)}
        </AppText>
      </View>
    </Screen>
  )
}

const Heading = ({ text }: { text: string }) => (
  <AppText accessibilityRole="header" weight="medium">
    {text}
  </AppText>
)

const Row = ({ label, value }: { label: string; value?: string }) => (
  <View style={styles.row}>
    <AppText color={PALETTE.grey_500}>{label}</AppText>
    <AppText>{value}</AppText>
  </View>
)

const styles = StyleSheet.create({
  cards: { gap: verticalScale(12), padding: horizontalScale(16) },
  card: {
    gap: verticalScale(10),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  apart: { marginTop: verticalScale(10) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: horizontalScale(12) },
})
