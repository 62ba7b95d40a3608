import { useState } from 'react'

import type { AddOn, Product } from '#/data/records'
import type { Choice } from '#/navigation/params'

import { useAddOnsQuery } from '../addOns/useAddOnsQuery'
import { firstBid } from '../bid/bidAmount'
import { choose } from '../shared/choice'
import { useBuyPrice, useLatestDeposit } from '../shared/costs/useBuyPrice'
import { useCosts } from '../shared/costs/useCosts'
import { joinPrices } from '../shared/costs/usePriceQuery'

type Sale = { product: Product; choice: Choice; isBid: boolean; isAcceptedBid: boolean; highestBid: number }

/** What the buyer has chosen, and what it costs. */
export function useOrderDraft({ product, isBid, isAcceptedBid, highestBid, ...sale }: Sale) {
  // The order names the accessories, also where there are none.
  const choice = { ...sale.choice, addOns: sale.choice.addOns ?? { selectedAddOns: [] } }
  const [bid, setBid] = useState(() => firstBid(product, highestBid))
  const addOnsList = useAddOnsQuery(product._id)

  const latestDeposit = useLatestDeposit(product._id)
  const deposit = (!isAcceptedBid && latestDeposit) || 0
  const buy = useBuyPrice(product._id, choice)
  const { costs, addOns, confirm, ...pricing } = useCosts({
    productId: product._id,
    choice,
    bid: isBid && !deposit ? bid : undefined,
  })
  const { isLoading, hasFailed, ask } = joinPrices([buy, pricing])

  return {
    bid,
    setBid,
    addOnsList,
    selectedAddOns: addOns?.selectedAddOns ?? [],
    setSelectedAddOns: (selectedAddOns: AddOn[]) => choose(product._id, { addOns: { selectedAddOns } }),
    addOns,
    /** What reserves the product; 0 where it is sold outright. */
    deposit,
    /** Reservations carry neither a promo code nor a guarantee nor add-ons. */
    hasExtras: latestDeposit !== undefined && deposit === 0,
    /** The total of a purchase before any discount. */
    grandTotal: buy.price?.productPriceSummary.grandTotal,
    costs,
    isPricing: buy.isLoading,
    isLoading,
    onRetry: hasFailed ? ask : undefined,
    isReady: !isLoading && !hasFailed,
    confirm,
  }
}
