import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import { useCurrency } from '#/app/helpers/money'
import { getHighestBid, getYourCut } from '#/data/bids'
import type { Id } from '#/data/records'
import { AcceptBidSheet } from '#/features/product/shared/bids/AcceptBidSheet'

import { HighestBidWithAccept } from './HighestBidWithAccept'
import { useRefreshListings } from '../shared/queries'

/** The highest bid for a listing, and the way to accept it. Nothing while nobody has bid. */
export function HighestBid({ productId }: { productId: Id }) {
  const currency = useCurrency()
  const refresh = useRefreshListings()
  const [isAsked, setAsked] = useState(false)
  const { data: bid, refetch } = useQuery({
    queryKey: ['Highest Bid', productId],
    queryFn: () => getHighestBid(productId),
  })
  const amount = bid?.highestBidAmount ?? 0
  const { data: yours } = useQuery({
    queryKey: ['Your Cut', productId, amount],
    queryFn: () => getYourCut(productId, amount),
    enabled: amount > 0,
  })
  if (!bid?.bidId || !amount) return null

  return (
    <>
      <HighestBidWithAccept
        highestBid={amount}
        currency={currency}
        bidExpiryTime={bid.bidExpiryTime}
        acceptBid={() => setAsked(true)}
      />
      <AcceptBidSheet
        isVisible={isAsked}
        bidId={bid.bidId}
        amount={amount}
        cut={yours?.cut ?? ''}
        currency={currency}
        onClose={() => setAsked(false)}
        onAnswer={() => {
          refresh()
          void refetch()
        }}
      />
    </>
  )
}
