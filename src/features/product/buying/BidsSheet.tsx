import { useIsFetching, useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { WEB_ENGAGE_EVENTS } from '#/constants/events'
import { ProductStatus } from '#/constants/tables'
import type { Id, PriceSummary, Product } from '#/data/records'
import { ICONS, PressedIcon } from '#/design/AppIcon'
import { AppModal } from '#/design/AppModal'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { useLatestPress } from '#/navigation/useLatestPress'
import { trackEvent } from '#/platform/engagement'

import { BiddingList, type BiddingListProps } from './BiddingList'
import { bidListKey } from './useBiddingQuery'
import { PRODUCT_KEY } from '../page/useProductDetailsQuery'
import { AcceptBidSheet } from '../shared/bids/AcceptBidSheet'

/** What `useBiddingQuery` gives for accepting a bid. */
export type Acceptance = {
  /** Asks what the seller would receive for a bid. */
  onChooseBid: (bidId: Id, amount: number, buyerId: Id) => void
  calculationPrice: PriceSummary | undefined
  highestBidRefetch: () => unknown
}

type Props = Omit<
  BiddingListProps,
  'confirmAcceptBid' | 'isLoading' | 'isOnSale' | 'onTryAgain' | 'start_bid'
> &
  Acceptance & { item: Product; isVisible: boolean; closeModal: () => void }

type Chosen = { id: Id; amount: number; buyerId: Id }

/** The bids on a product, and for its seller the question that follows the choice of one. */
export function BidsSheet({ item, isVisible, closeModal, ...props }: Props) {
  const { onChooseBid, calculationPrice, highestBidRefetch, ...list } = props
  const queries = useQueryClient()
  const queryKey = bidListKey(item._id)
  // Retries after a failed request don't keep the user waiting.
  const isLoading = useIsFetching({ queryKey, predicate: ({ state }) => state.fetchFailureCount === 0 }) > 0
  const [chosen, setChosen] = useState<Chosen>({ id: '', amount: 0, buyerId: '' })
  const [isConfirming, setConfirming] = useState(false)
  const press = useLatestPress()

  function choose(id: Id, amount: number, buyerId: Id) {
    setChosen({ id, amount, buyerId })
    onChooseBid(id, amount, buyerId)
    closeModal()
    // A phone shows the next sheet only once the last one has gone.
    const isLatest = press()
    setTimeout(() => isLatest() && setConfirming(true), 750)
  }

  function readAgain() {
    // Unlike a refetch, a reset doesn't wait for the next retry.
    void queries.resetQueries({ queryKey })
    void highestBidRefetch()
  }

  function trackAcceptance() {
    trackEvent(WEB_ENGAGE_EVENTS.SELLER_ACCEPTED_BID, {
      'Buyer ID': chosen.buyerId,
      'Seller ID': item.seller_id,
      'Starting Bid Amount': item.billingSettings.start_bid,
      'Accepted Bid Amount': chosen.amount,
    })
  }

  return (
    <>
      <AppModal isVisible={isVisible} closeModal={closeModal} showTopBorder={false} style={styles.sheet}>
        <BiddingList
          {...list}
          start_bid={item.billingSettings.start_bid || item.sell_price}
          isLoading={isLoading}
          isOnSale={item.status === ProductStatus.Approved}
          confirmAcceptBid={choose}
          onTryAgain={readAgain}
        />
        <PressedIcon
          accessibilityLabel={translate('close')}
          name={ICONS.close}
          size={14}
          color={PALETTE.WHITE}
          onPress={closeModal}
          containerStyle={styles.close}
        />
      </AppModal>
      <AcceptBidSheet
        isVisible={isConfirming}
        device={byLanguage(item.models.model_name, item.models.model_name_ar)}
        bidId={chosen.id}
        amount={chosen.amount}
        cut={calculationPrice?.grandTotal}
        currency={list.currency}
        onClose={() => setConfirming(false)}
        onAnswer={() => {
          trackAcceptance()
          void highestBidRefetch()
          // Its record names the highest bid, too. Only a sold product keeps it there.
          void queries.invalidateQueries({ queryKey: [PRODUCT_KEY] })
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  sheet: { borderTopStartRadius: 20, borderTopEndRadius: 20 },
  close: {
    position: 'absolute',
    top: verticalScale(16),
    end: horizontalScale(16),
    width: 44,
    height: 44,
  },
})
