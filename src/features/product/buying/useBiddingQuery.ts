import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import { amount, list, record } from '#/data/complete'
import { completeBid, completePriceSummary } from '#/data/defaults'
import { getAPI, postAPI, resultOf } from '#/data/http'
import type { Bid, Id, PriceSummary, Product, User } from '#/data/records'
import { DM } from '#/data/url'

export type BidList = { items: Bid[]; total: number }

type Props = {
  productId: Id
  variant_id?: Id
  grade?: string
  user?: User
  productDetails?: Product
}

export const bidListKey = (productId: Id) => ['BiddingListByProductId', productId]

/** The bids on a product, and what its seller would receive for one of them. */
export function useBiddingQuery({ productId, variant_id, grade, user }: Props) {
  // Refetched on each return, as the product is: the next bid is offered above the highest one.
  const isFocused = useIsFocused()
  // An amount of an earlier visit is not shown: it may have been outbid.
  const highest = useQuery({
    queryKey: ['HighestBid', productId],
    queryFn: () => readHighestBid(productId),
    enabled: isFocused,
    gcTime: 0,
  })
  const startingPrice = useQuery({
    queryKey: ['StartingBidPrice', variant_id, grade],
    queryFn: () => readPriceRange(variant_id!, grade!),
    enabled: Boolean(user?._id && variant_id && grade),
  })
  const settings = useQuery({ queryKey: ['BidSettings'], queryFn: readBidSettings })
  const list = useQuery({
    queryKey: bidListKey(productId),
    queryFn: () => readBids(productId),
    enabled: isFocused,
  })

  const [chosenAmount, setChosenAmount] = useState<number>()
  const bidAmount = chosenAmount ?? (highest.data?.id && highest.data.amount)
  const calculation = useQuery({
    queryKey: ['GetYourCalculationBid', productId, bidAmount, user?._id],
    queryFn: () => calculateBid(productId, Number(bidAmount)),
    enabled: Boolean(user?._id && bidAmount),
  })

  return {
    highestBidData: highest.data,
    highestBidReadAt: highest.dataUpdatedAt,
    /** Reads the list as well: what changes the one changes the other. */
    highestBidRefetch: () => Promise.all([highest.refetch(), list.refetch()]),
    isHighestBidDataLoading: highest.isLoading,
    isHighestBidDataFetching: highest.isFetching,
    startingBidPriceData: startingPrice.data,
    isStartingBidPriceLoading: startingPrice.isLoading,
    isStartingBidPriceFetching: startingPrice.isFetching,
    bidSettingsData: settings.data,
    bidSettingsLoading: settings.isLoading,
    bidSettingsFetching: settings.isFetching,
    biddingListByProductIdData: list.data,
    biddingListByProductIdLoading: list.isLoading,
    biddingListByProductIdFetching: list.isFetching,
    biddingListByProductIdCount: list.data?.total,
    onGetYourCalculation(_bidId: Id, amount: number, _buyerId: Id) {
      setChosenAmount(amount)
      if (amount === bidAmount) void calculation.refetch()
    },
    /** Belongs to the amount chosen last, or to the highest bid before any choice. */
    calculationPrice: calculation.data,
  }
}

const encode = encodeURIComponent

/** An empty record while nobody has bid. */
export const readHighestBid = (productId: Id) =>
  resultOf(getAPI<Partial<Bid>>(`${DM}bid/${encode(productId)}/highest`), (reply): Partial<Bid> =>
    Object.keys(reply).length > 0 ? completeBid(reply) : {},
  )

const completeBids = record<BidList>({ items: list(completeBid), total: 0 })

const readBids = (productId: Id) =>
  resultOf(getAPI<BidList>(`${DM}bid/by-product/${encode(productId)}`), completeBids)

const readPriceRange = (variantId: Id, grade: string) =>
  resultOf(
    getAPI<{ minPrice: number; maxPrice: number }>(
      `${DM}bid/${encode(variantId)}/price-range?grade=${encode(grade)}`,
      undefined,
      { opensSignIn: false },
    ),
    (reply) => ('minPrice' in reply ? reply : undefined),
  )

const readBidSettings = () =>
  resultOf(getAPI<{ value: boolean }>(`${DM}bid/bid-settings`), (reply) =>
    'value' in reply ? reply : undefined,
  )

type Calculation = { commissionSummary?: { productPriceSummary?: PriceSummary } }

const calculateBid = (productId: Id, bidAmount: number) =>
  resultOf(
    postAPI<Calculation>(`${DM}bid/bid-calculation/${encode(productId)}`, { bidAmount }),
    ({ commissionSummary }) => {
      const summary = commissionSummary?.productPriceSummary
      // Without its total nobody knows what the seller receives.
      return amount(summary?.grandTotal) === undefined ? undefined : completePriceSummary(summary)
    },
  )
