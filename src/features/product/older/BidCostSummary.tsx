/*
 * Lists the costs of a bid that have been worked out beforehand, with a button to place it. It
 * calculates nothing and keeps no state: `costs` and `currency` come from the caller, and a press
 * goes straight back through `onPlaceBid`.
 */
import { StyleSheet, View } from 'react-native'

import type { Params } from '#/data/params'
import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { formatNum, translate } from '#/i18n/translate'

/**
 * The null and undefined cases are taken off, so a caller must have the calculated costs before it
 * can draw the summary.
 */
export type BidCosts = NonNullable<Params['productBidCalculated']['sellData']>

/**
 * `onPlaceBid` may return anything, so an async function fits too, but its result isn't awaited
 * here.
 */
type Props = { costs: BidCosts; currency: string; onPlaceBid: () => unknown }

/** What a bid costs, before it is placed. */
export function BidCostSummary({ costs, currency, onPlaceBid }: Props) {
  // Labels double as React keys below, so no two may translate to the same text. Shipping is a
  // fixed text and doesn't depend on `costs`.
  const rows = [
    { label: translate('shippingCharges'), value: translate('free') },
    { label: translate('comission'), value: `${costs.commission || ''} ${currency}` },
    { label: translate('VAT'), value: `${costs.vat || ''} ${currency}` },
    { label: translate('totalToPay'), value: `${formatNum(costs.grandTotal)} ${currency}` },
  ]
  return (
    <>
      <View style={styles.heading}>
        <AppImage source={Images.orderSummaryIcon} contentFit="contain" style={styles.icon} />
        <AppText weight="semi_bold">{`${translate('orderSummary')}:`}</AppText>
      </View>
      {rows.map(({ label, value }) => (
        <View key={label} style={styles.row}>
          <AppText color={PALETTE.grey_500}>{label}</AppText>
          <AppText weight="medium">{value}</AppText>
        </View>
      ))}
      <Separator />
      <AppText size={12} color={PALETTE.grey_500}>
        {translate('willBeDeducted', { currency })}
      </AppText>
      <AppButton title={translate('placeBidNow')} onPress={onPlaceBid} style={styles.button} />
    </>
  )
}

/**
 * One size for width and height keeps the icon's box square.
 */
const ICON = horizontalScale(24)

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  icon: { width: ICON, height: ICON },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '100%', marginTop: verticalScale(8) },
})
