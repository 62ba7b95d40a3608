/*
 * Picks the one bar that suits the product and the viewer, and wires it to the next step.
 * buyingBarOf decides by the product, the loading state, the viewer's role and whether a deposit
 * exists; its answer, bar, steers the rest of the render. Reserving, buying, paying an accepted
 * bid and bidding share the single buy from useBuyRoad. Two of the bars also bring the sheet of
 * bids, opened through isListOpen.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Product, User } from '#/data/records'
import { horizontalScale, PALETTE } from '#/design/tokens'

import { askSupport } from './askSupport'
import { FootBar } from '../page/FootBar'
import { SellerNavBar } from '../seller/SellerNavBar'
import { BidBar } from './bar/BidBar'
import { BuyNowBar } from './bar/BuyNowBar'
import { ReserveBar } from './bar/ReserveBar'
import { ViewAllBids } from './bar/ViewAllBids'
import { isVisibleBid } from './bidCard'
import { type Acceptance, BidsSheet } from './BidsSheet'
import { buyingBarOf, useDeposit } from './buyingBar'
import type { BidList } from './useBiddingQuery'
import { useBuyRoad } from './useBuyRoad'

type Props = Omit<Acceptance, 'onChooseBid'> & {
  /** Absent while it loads. */
  item: Product | undefined
  user: User | undefined
  isSellerProduct: boolean
  currency: string
  trackProduct: (event: string) => void
  bidding: BidList | undefined
  categoryName: string | undefined
  /**
   * Any value but 0 or undefined counts as having bids, both for the buyer's bar and for the
   * seller's button to the list.
   */
  highestBid: number | undefined
  isLoading: boolean
  /**
   * Reaches BidsSheet as onChooseBid, so it runs as soon as the seller picks a bid, before the
   * confirmation.
   */
  onGetYourCalculation: Acceptance['onChooseBid']
}

/** What can be done with a product, at the foot of its page: reserve it, buy it, bid on it, or see its bids. */
export function VelmoBuyingCTA({ item, user, isSellerProduct, currency, ...props }: Props) {
  const { isLoading, highestBid } = props
  const [isListOpen, setListOpen] = useState(false)
  const deposit = useDeposit(item)
  // ReserveBar reads the deposit with a non-null assertion, so 'reserve' may only come back when
  // isReservable is true.
  const bar = buyingBarOf({ item, isLoading, isSellerProduct, isReservable: deposit !== undefined })
  // An accepted bid is bought, not bid on again. The road therefore gets isBiddingProduct as false
  // even though the product itself still says true.
  const isBidAccepted = bar === 'payBid'
  const { buy, isChecking } = useBuyRoad({
    item,
    isSellerProduct,
    isBiddingProduct: Boolean(item?.isBiddingProduct) && !isBidAccepted,
    isBidAccepted,
    highestBid,
    trackProduct: props.trackProduct,
    asksForEmail: true,
  })
  // Comes after the hooks, which cope with an undefined item. It also narrows item for the code
  // below.
  if (!item || !bar) return null
  // With || a bid_price of 0 falls through as well: 0 and a sell_price of 500 give 500.
  const price = item.bid_price || item.sell_price || 0

  const toggleList = () => setListOpen(!isListOpen)

  // The sheet's button closes the list first; the bar's own bid button calls buy directly, as no
  // sheet is open then.
  function bidNow() {
    setListOpen(false)
    return buy()
  }

  // The other bars have no button to the list, so the sheet isn't mounted for them.
  const takesBids = bar === 'bid' || bar === 'ownBids'
  // The key makes React mount a new FootBar when the kind of bar changes, so nothing that the old
  // one kept carries over. A seller sees the button to the list with a highest bid or at least one
  // visible bid.
  return (
    <>
      <FootBar key={bar} testID="barBuying" style={bar === 'ownBids' && styles.ownBids}>
        {bar === 'reserve' && (
          <ReserveBar
            price={price}
            deposit={deposit!}
            currency={currency}
            categoryName={props.categoryName}
            onReserve={buy}
            onAskExpert={() => askSupport(item, item.product_id, user)}
            isChecking={isChecking}
          />
        )}
        {(bar === 'buy' || isBidAccepted) && (
          <BuyNowBar
            price={price}
            isBidAccepted={isBidAccepted}
            currency={currency}
            onBuy={buy}
            isChecking={isChecking}
          />
        )}
        {bar === 'bid' && (
          <BidBar hasBids={!!highestBid} onViewBids={toggleList} onBid={buy} isChecking={isChecking} />
        )}
        {bar === 'ownBids' && (
          <>
            {(!!highestBid || props.bidding?.items.some(isVisibleBid)) && (
              <View style={styles.viewBids}>
                <ViewAllBids hasBids onPress={toggleList} />
              </View>
            )}
            <SellerNavBar item={item} style={styles.sellerBar} />
          </>
        )}
      </FootBar>
      {takesBids && (
        <BidsSheet
          item={item}
          isVisible={isListOpen}
          closeModal={() => setListOpen(false)}
          bidding={props.bidding?.items}
          highest_bid={highestBid}
          currency={currency}
          isSellerProduct={isSellerProduct}
          onPressBidNow={bidNow}
          onChooseBid={props.onGetYourCalculation}
          calculationPrice={props.calculationPrice}
          highestBidRefetch={props.highestBidRefetch}
        />
      )}
    </>
  )
}

/**
 * In the seller's own bar the side and bottom padding are dropped so that SellerNavBar can reach
 * the edges; viewBids puts the side padding back for its button. The nav bar's style sets it in
 * the normal flow without a shadow, as FootBar already surrounds it.
 */
const styles = StyleSheet.create({
  ownBids: { paddingHorizontal: 0, paddingBottom: 0 },
  viewBids: { paddingBottom: 10, paddingHorizontal: horizontalScale(16) },
  sellerBar: {
    position: 'relative',
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
    shadowOpacity: 0,
    elevation: 0,
  },
})
