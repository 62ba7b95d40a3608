import { StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { applyFeaturePriceFormat } from '#/app/helpers/prices'
import { Cars } from '#/constants/tables'
import type { Product } from '#/data/records'
import { useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { formatAmount, translate } from '#/i18n/translate'

import { VelmoInstallmentOptions } from './VelmoInstallmentOptions'

type Props = {
  item: Product
  isSellerProduct: boolean
  currency: string
  sellingPrice: number | undefined
  highestBid: number | undefined
  categoryName: string | undefined
}

/** The product's price, its current bid, the viewer's own accepted bid, or the payout for its seller. */
export function VelmoProductDetailsPrice({ item, isSellerProduct, currency, ...props }: Props) {
  const { sellingPrice, highestBid, categoryName } = props
  const settings = useParam('settings')
  // For everybody else it is the buyer's total.
  const payout =
    isSellerProduct && item.grandTotal !== undefined
      ? applyFeaturePriceFormat(item.grandTotal, settings)
      : undefined
  const showsPayout = useSetting('Show_payouts_only_to_sellers') && payout !== undefined
  // An accepted bid is paid at once, so it has no instalments.
  const acceptedBid = !isSellerProduct && Boolean(item.bid_price) && (
    <>
      <Caption testID="txtBidAccepted" text={translate('bidAccepted')} />
      <Amount testID="txtProductPriceSelling" amount={item.bid_price!} currency={currency} />
    </>
  )
  const isAuction = item.isBiddingProduct && item.billingSettings.activate_bidding
  const instalments = !isSellerProduct && !isAuction && sellingPrice !== undefined && (
    <VelmoInstallmentOptions
      productId={item._id}
      price={sellingPrice}
      currency={currency}
      categoryName={categoryName}
    />
  )

  if (categoryName === Cars.CategoryName) {
    return (
      <View style={styles.car}>
        <View style={styles.column}>
          {acceptedBid || (
            <>
              {payout !== undefined && <Caption testID="txtFinalEarning" text={translate('finalEarning')} />}
              <Amount testID="txtProductPriceSelling" amount={payout ?? sellingPrice} currency={currency} />
              {instalments}
            </>
          )}
        </View>
        {!isSellerProduct && <Partners />}
      </View>
    )
  }

  if (acceptedBid) return <View style={styles.column}>{acceptedBid}</View>
  return (
    <View style={styles.column}>
      {isAuction ? (
        <Bid
          highest={highestBid}
          start={item.billingSettings.start_bid || sellingPrice}
          currency={currency}
        />
      ) : showsPayout ? (
        <>
          <Caption testID="txtFinalEarning" text={translate('finalEarning')} />
          <Amount testID="txtProductPrice" amount={payout} currency={currency} />
        </>
      ) : (
        <PriceWithFees price={sellingPrice} fees={item.extraFees} currency={currency} />
      )}
      {instalments}
    </View>
  )
}

type BidProps = { highest: number | undefined; start: number | undefined; currency: string }

const Bid = ({ highest, start, currency }: BidProps) => (
  <>
    <Caption
      testID={highest ? 'txtHighestBid' : 'txtBidStarts'}
      text={translate(highest ? 'highestBid' : 'bidStarts')}
    />
    <Amount testID="txtProductDiscountedPrice" amount={highest || start} currency={currency} />
  </>
)

type PriceProps = { price: number | undefined; fees: number | undefined; currency: string }

const PriceWithFees = ({ price, fees, currency }: PriceProps) => (
  <>
    <Amount testID="txtProductPriceSelling" amount={price} currency={currency} />
    {price !== undefined && fees !== undefined && (
      <Caption
        testID="txtVATAndProcessingFee"
        text={`+ ${fees} ${currency} ${translate('vatProcessingFees')}`}
      />
    )}
  </>
)

const Caption = ({ testID, text }: { testID: string; text: string }) => (
  <AppText testID={testID} size={12} color={PALETTE.grey_500}>
    {text}
  </AppText>
)

type AmountProps = { testID: string; amount: number | undefined; currency: string }

const Amount = ({ testID, amount, currency }: AmountProps) =>
  amount === undefined ? (
    <AppText testID="txtNoPrice" weight="medium" color={PALETTE.grey_500}>
      {translate('noPrice')}
    </AppText>
  ) : (
    <View style={styles.row}>
      <AppText testID={testID} size={28} weight="semi_bold" color={PALETTE.BLACK}>
        {formatAmount(amount)}
      </AppText>
      <AppText testID="txtCurrency" size={10} weight="medium">
        {currency}
      </AppText>
    </View>
  )

/** Logos of the partners that inspect and insure cars. */
const Partners = () => (
  <View style={styles.partners}>
    <AppImage source={Images.ajLogo} contentFit="contain" style={styles.larger} />
    <AppImage source={Images.tsLogo} contentFit="contain" style={styles.smaller} />
  </View>
)

const styles = StyleSheet.create({
  column: { flexShrink: 1, gap: verticalScale(2) },
  car: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  partners: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  larger: { width: horizontalScale(58), height: verticalScale(24) },
  smaller: { width: horizontalScale(40), height: verticalScale(20) },
})
