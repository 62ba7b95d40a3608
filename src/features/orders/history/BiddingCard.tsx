/*
 * Draws a bid of the history as one of two cards, or as nothing, depending on the type that
 * getBiddingType finds. An accepted bid shows its amount and a link to the order; a refunded one
 * shows a note and has no link. Both wrap their own lines in the same product block, which adds
 * the names, the id and the photo.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION, TYPE_ITEM_HISTORY } from '#/constants/tables'
import type { Bid } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { APP_COLORS, commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { BidAmount } from '#/features/product/shared/bids/BidAmount'
import { byLanguage } from '#/i18n/byLanguage'
import { formatAmount, translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { BIDDING_CARD_TYPES, getBiddingType } from './biddingType'
import { StatusStrip } from './StatusStrip'

/**
 * Only the accepted card uses the currency. The refunded one receives it through the spread and
 * leaves it aside.
 */
type Props = { item: Bid; currency: string }

/** A bid of the history, by how it ended. */
export function BiddingCard(props: Props) {
  // The type depends on the product too: an "open" bid is refunded once the product is sold. A
  // "rejected" bid has an empty type and ends in null, although filterBidding keeps it in the
  // list, so null is an ordinary result here.
  const type = getBiddingType(props.item)
  if (type === BIDDING_CARD_TYPES.BID_ACCEPTED) return <BidAccepted {...props} />
  return type === BIDDING_CARD_TYPES.REFUND_COMPLETE ? <RefundCompleted {...props} /> : null
}

/** The seller took the bid, which made it an order. */
function BidAccepted({ item, currency }: Props) {
  // A bid may come without an order id. The empty default keeps both the text and the navigation
  // parameter a string.
  const { orderId = '', productId } = item
  // The bidder is the buyer of the order that the bid became, hence the type of a bought item.
  const getSummary = () =>
    navigate('OrderSummaryDetails', { orderId, productId, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM })
  return (
    <View style={[styles.card, commonStyles.shadow]}>
      <StatusStrip status={translate('bidAccepted')} color={APP_COLORS.green} />
      <Product item={item}>
        <AppText testID="txtBid" size={12} color={PALETTE.grey_500}>
          {translate('bidTitle')}
        </AppText>
        <BidAmount testID="txtBidAmount" amount={formatAmount(item.amount)} currency={currency} />
      </Product>
      <Separator />
      <PressNativeTouchable testID="btnBidDetails" onPress={getSummary} style={styles.details}>
        <AppText
          testID="txtOrderNumber"
          numberOfLines={1}
          size={12}
          color={PALETTE.grey_500}
          style={styles.number}
        >
          {orderId}
        </AppText>
        <AppText testID="txtMoreDetails" size={13} weight="medium" color={APP_COLORS.lightPurple}>
          {translate('viewDetails')}
        </AppText>
      </PressNativeTouchable>
    </View>
  )
}

/** The bid came to nothing, and its amount went back. */
const RefundCompleted = ({ item }: Props) => (
  <View style={[styles.card, commonStyles.shadow, styles.closed]}>
    <StatusStrip status={translate('refundCompleted')} color={APP_COLORS.darkgreey} />
    <Product item={item}>
      <View style={styles.refund}>
        <AppText testID="txtRefund" size={12} color={PALETTE.grey_500}>
          {translate('refundDescription')}
        </AppText>
      </View>
    </Product>
  </View>
)

/**
 * The children go into the same column as the name and the id, so they share its gap and its
 * width. That column takes what the photo, 90 wide, leaves free.
 */
const Product = ({ item, children }: { item: Bid; children: ReactNode }) => (
  <View style={styles.product}>
    <View style={styles.texts}>
      <AppText testID="txtModelName" size={15} weight="semi_bold">
        {byLanguage(item.productName, item.productNameAr)}
      </AppText>
      <AppText testID="txtModelCode" size={11} color={PALETTE.grey_500}>
        {item.id}
      </AppText>
      {children}
    </View>
    <Photo
      testID="imgProduct"
      url={item.productImg}
      caller={IMAGE_OPTIMIZATION.CALLER.MPP}
      style={styles.photo}
    />
  </View>
)

/**
 * The card has no bottom padding, because the accepted card ends in a touchable row at least 44
 * high that brings its own room. The refunded card ends without one and adds the padding through
 * "closed". The negative margin of "details" takes back 8 of the card's gap of 12, before scaling,
 * without making the row smaller to touch. The number may shrink, so a long order id is cut to one
 * line instead of pushing the link out.
 */
const styles = StyleSheet.create({
  card: {
    gap: verticalScale(12),
    paddingTop: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  closed: { paddingBottom: verticalScale(16) },
  product: { flexDirection: 'row', gap: horizontalScale(12) },
  texts: { flex: 1, gap: verticalScale(4) },
  photo: { width: 90, height: 90, borderRadius: 8 },
  refund: {
    marginTop: verticalScale(4),
    padding: horizontalScale(10),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  details: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: horizontalScale(12),
    marginTop: -verticalScale(8),
  },
  number: { flexShrink: 1 },
})
