import { useMutation, useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import { useCurrency } from '#/app/helpers/money'
import { getHighestBid, getYourCut } from '#/data/bids'
import { ApiError } from '#/data/http'
import type { Id } from '#/data/records'
import { showError } from '#/design/showError'
import { AcceptBidSheet } from '#/features/product/shared/bids/AcceptBidSheet'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'
import { useLatestPress } from '#/navigation/useLatestPress'

import { HighestBidWithAccept } from './HighestBidWithAccept'
import { useRefreshListings } from '../queries'

/** The highest bid for a listing, and the way to accept it. Nothing while nobody has bid. */
export function HighestBid({ productId, device }: { productId: Id; device: string }) {
  const currency = useCurrency()
  const isOnScreen = useIsOnScreen()
  const press = useLatestPress()
  const refresh = useRefreshListings()
  const [isAsked, setAsked] = useState(false)
  const { data: bid, refetch } = useQuery({
    queryKey: ['Highest Bid', productId],
    queryFn: () => answered(getHighestBid(productId)),
    enabled: isOnScreen,
  })
  // The sheet keeps the bid that it was opened for, also when a higher one comes meanwhile.
  const { data: chosen, ...choice } = useMutation({
    mutationFn: async (chosenBid: { bidId: Id; amount: number }) => ({
      ...chosenBid,
      cut: await answered(getYourCut(productId, chosenBid.amount)),
    }),
  })
  if (!bid?.bidId || !bid.highestBidAmount) return null

  const { bidId, highestBidAmount: amount } = bid
  function ask() {
    const isLatest = press()
    choice.mutate(
      { bidId, amount },
      { onSuccess: () => setAsked(isLatest()), onError: () => isLatest() && showError() },
    )
  }
  return (
    <>
      <HighestBidWithAccept
        highestBid={amount}
        currency={currency}
        bidExpiryTime={bid.bidExpiryTime}
        isLoading={choice.isPending}
        acceptBid={ask}
      />
      {chosen && (
        <AcceptBidSheet
          isVisible={isAsked}
          device={device}
          bidId={chosen.bidId}
          amount={chosen.amount}
          cut={chosen.cut}
          currency={currency}
          onClose={() => setAsked(false)}
          onAnswer={() => {
            refresh()
            void refetch()
          }}
        />
      )}
    </>
  )
}

/** Lets a call without an answer count as failed, so that it doesn't replace what is shown. */
async function answered<Result>(call: Promise<Result | null>) {
  const result = await call
  if (result === null) throw new ApiError('No answer.')
  return result
}
