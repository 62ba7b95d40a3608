import { StyleSheet, View } from 'react-native'

import { useCurrency, useShortMoney } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { UnreadLine } from '#/design/UnreadSection'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'

/** The server's word on what the seller gets. */
type Payout = { data: number | undefined; isError: boolean; refetch: () => Promise<unknown> }

type PayoutProps = { payout: Payout; isMinimum: boolean; showBenefits: () => void }

/** What the seller gets, where the price on sale isn't told. */
export function PayoutDetails({ payout, isMinimum, showBenefits }: PayoutProps) {
  function explain() {
    showBenefits()
    mixpanel.track(MixpanelParams.Seller_Views_Velmo_VP)
  }

  return (
    <View style={styles.payout}>
      {payout.isError ? (
        <UnreadLine testID="btnTryAgain" onTryAgain={() => payout.refetch()} />
      ) : (
        <View style={styles.figure}>
          {payout.data === undefined ? (
            <Skeleton style={styles.loading} />
          ) : (
            <AppText testID="txtSellingPrice" size={40} weight="bold" color={PALETTE.DARK_BRAND}>
              {payout.data}
            </AppText>
          )}
          <Currency />
        </View>
      )}
      <View style={styles.label}>
        <AppText testID="txtFinalEarning" weight="medium">
          {translate(isMinimum ? 'minimumEarning' : 'finalEarning')}
        </AppText>
        <View style={styles.tag}>
          <AppText testID="txtPostSelling" size={11} weight="medium" color={PALETTE.BRAND_COLOR}>
            {translate('postSelling')}
          </AppText>
        </View>
      </View>
      <PressNativeTouchable testID="linkHassleFreeSelling" onPress={explain} style={styles.link}>
        <AppText size={13} weight="medium" color={PALETTE.BRAND_COLOR} style={styles.underlined}>
          {translate('hasselFreeSelling')}
        </AppText>
      </PressNativeTouchable>
    </View>
  )
}

/** The price on sale, and what of it goes to the seller. */
export const PriceDetails = ({ price, payout }: { price: number; payout: Payout }) => (
  <View style={styles.rows}>
    <Row title={translate('priceConfirmation.price')} amount={price} />
    {payout.isError ? (
      <UnreadLine testID="btnTryAgain" onTryAgain={() => payout.refetch()} />
    ) : (
      <Row title={translate('priceConfirmation.cutPrice')} amount={payout.data} />
    )}
  </View>
)

function Row({ title, amount }: { title: string; amount: number | undefined }) {
  const money = useShortMoney()
  return (
    <View style={styles.row}>
      <AppText color={PALETTE.grey_500}>{title}</AppText>
      {amount === undefined ? (
        <Skeleton style={styles.loadingRow} />
      ) : (
        <AppText weight="semi_bold">{money(amount)}</AppText>
      )}
    </View>
  )
}

const Currency = () => (
  <AppText testID="txtCurrency" size={16} weight="medium" color={PALETTE.grey_500}>
    {useCurrency()}
  </AppText>
)

const styles = StyleSheet.create({
  payout: { alignItems: 'center', gap: verticalScale(4), paddingTop: verticalScale(14) },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: horizontalScale(8) },
  loading: { width: horizontalScale(140), height: verticalScale(44), borderRadius: 8 },
  loadingRow: { width: horizontalScale(80), height: verticalScale(18), borderRadius: 4 },
  label: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  tag: {
    paddingHorizontal: horizontalScale(8),
    paddingVertical: verticalScale(2),
    borderRadius: 10,
    backgroundColor: COLORS.aliceBlue,
  },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: horizontalScale(12) },
  underlined: { textDecorationLine: 'underline' },
  rows: { padding: horizontalScale(14), gap: verticalScale(10) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
