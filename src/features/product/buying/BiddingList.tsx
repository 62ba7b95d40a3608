/*
 * Shows the bids on a product under a header with the main amounts, and for a buyer a button to
 * bid at the foot. The bids arrive as a prop, and each goes through bidCardOf, which names the
 * card to draw or none. A missing list shows a spinner while loading and otherwise the no-answer
 * view with a way to try again. One accepted bid, or a product that isn't on sale, closes every
 * card at once. Choices leave through callbacks; nothing is requested or stored here.
 */
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'

import { KEY_EXTRACTOR } from '#/constants/tables'
import type { Bid, Id } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

import { bidCardOf, isVisibleBid } from './bidCard'
import { ExpiredBidCard, HighestBidCard, PaidBidCard } from './BidCards'
import { BiddingListHeader } from './BiddingListHeader'

export type BiddingListProps = {
  /** Absent while no answer has come. */
  bidding: Bid[] | undefined
  /**
   * Matters only while bidding is absent. Once there is a list, a reload in the background leaves
   * the cards in place.
   */
  isLoading?: boolean
  onTryAgain?: () => void
  /**
   * Undefined or 0 hides the line with the count, even if the list holds bids.
   */
  highest_bid: number | undefined
  start_bid: number | undefined
  currency: string
  isSellerProduct: boolean
  /** Not while the listing is paused or under review. */
  isOnSale: boolean
  /**
   * The amount and the buyer go along with the id, so the receiver needn't look the bid up again.
   */
  confirmAcceptBid?: (bidId: Id, amount: number, buyerId: Id) => void
  onPressBidNow?: () => unknown
}

/** The bids on a product: for its seller to accept one, for a buyer to go higher. */
export function BiddingList({ bidding, isLoading, currency, isSellerProduct, ...props }: BiddingListProps) {
  // The destructured names include isOnSale, which is needed for isClosed just below.
  const { highest_bid, start_bid, isOnSale, confirmAcceptBid, onPressBidNow, onTryAgain } = props
  // The hook renders the list again when the window changes, for example on rotation, so the
  // height follows: a window of 800 gives 680.
  const { height } = useWindowDimensions()
  // A seller comes back to the product after selling it.
  const isClosed = !isOnSale || bidding?.some(({ status }) => status === 'accepted') === true
  // The fixed height bounds the column, so the cards scroll between the header and the buyer's
  // button. The count uses isVisibleBid and not the list's length, as some bids may get no card.
  return (
    <View style={{ height: height * 0.85 }}>
      <BiddingListHeader
        isSellerProduct={isSellerProduct}
        highestBid={highest_bid}
        startBid={start_bid}
        currency={currency}
      />
      {!!highest_bid && bidding && (
        <AppText testID="txtAddedBidsCount" size={16} weight="semi_bold" style={styles.count}>
          {`${translate('biddingSPP.addedBids')} (${bidding.filter(isVisibleBid).length})`}
        </AppText>
      )}
      <ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {!bidding && isLoading && (
          <ActivityIndicator size="large" color={PALETTE.BRAND_COLOR} style={styles.loader} />
        )}
        {!bidding && !isLoading && <ListEmptyComponent noAnswer onPress={onTryAgain} />}
        {bidding?.map((bid, index) => {
          const { id, amount, userId, expiresAt } = bid
          // The index goes in because the card can depend on the bid's place, so the list must
          // keep its order up to here. A bid without a card gives 'none', whose entry is
          // undefined, and the && below then renders nothing for it.
          const Card = CARDS[bidCardOf(bid, index) ?? 'none']
          return (
            Card && (
              <CardBoundary key={KEY_EXTRACTOR(bid, index)} record={bid}>
                <Card
                  amount={amount}
                  currency={currency}
                  expiresAt={expiresAt}
                  isSellerProduct={isSellerProduct}
                  isClosed={isClosed}
                  onAccept={() => confirmAcceptBid?.(id, amount, userId)}
                />
              </CardBoundary>
            )
          )
        })}
      </ScrollView>
      {!isSellerProduct && (
        <View style={styles.bottom}>
          <AppButton
            testID="btnBidNow"
            title={translate('highestbiddingCard.bidNow')}
            onPress={onPressBidNow}
            style={styles.button}
          />
          <AppText testID="txtMoneyWillRefund" size={12} color={PALETTE.grey_500} align="center">
            {translate('highestbiddingCard.refundStatus')}
          </AppText>
        </View>
      )}
    </View>
  )
}

/**
 * Its keys must cover each name that bidCardOf can return. The cards share one set of props, so a
 * new card has to accept those too.
 */
const CARDS = { highest: HighestBidCard, paid: PaidBidCard, expired: ExpiredBidCard, none: undefined }

const styles = StyleSheet.create({
  count: { marginTop: verticalScale(16), marginHorizontal: horizontalScale(16) },
  cards: { paddingHorizontal: horizontalScale(16), paddingVertical: verticalScale(12) },
  loader: { marginTop: verticalScale(40) },
  bottom: {
    gap: verticalScale(8),
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(12),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  button: { width: '100%' },
})
