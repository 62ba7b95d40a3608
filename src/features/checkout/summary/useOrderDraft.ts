import { useState } from 'react'

import type { AddOn, AddOnsSelection, Product } from '#/data/records'
import type { Choice } from '#/navigation/params'

import { useAddOnsQuery } from '../addOns/useAddOnsQuery'
import { firstBid } from '../bid/bidAmount'
import { choose } from '../shared/choice'
import { costsOf } from '../shared/costs/costs'
import { addOnIdsOf } from '../shared/costs/useAddOnsPrice'
import { useBidPrice } from '../shared/costs/useBidPrice'
import { useBuyPrice } from '../shared/costs/useBuyPrice'
import { useConfirmPrice } from '../shared/costs/useConfirmPrice'
import { type Price, stateOfPrices } from '../shared/costs/usePriceQuery'
import { canPromoBeApplied } from '../shared/promo/promo'

type Sale = { product: Product; choice: Choice; isBid: boolean; isAcceptedBid: boolean; highestBid: number }

/** What the buyer has chosen, and what it costs. */
export function useOrderDraft({ product, choice, isBid, isAcceptedBid, highestBid }: Sale) {
  const [bid, setBid] = useState(() => firstBid(product, highestBid))
  const selectedAddOns = choice.addOns?.selectedAddOns ?? []

  // Whether the product is reserved or sold outright doesn't depend on what is chosen.
  const plain = useBuyPrice(product._id, {})
  const buy = useBuyPrice(product._id, choice)
  const bidPrice = useBidPrice(product._id, bid, isBid)
  const { addOns, addOnsList, ...extras } = useAddOnsQuery({
    id: product._id,
    addOnIds: addOnIdsOf(choice.addOns),
  })

  const prices = isBid ? [plain, buy, extras, bidPrice] : [plain, buy, extras]
  const { isLoading, retry } = stateOfPrices(prices)

  const costsFrom = ({ price, promoCode }: Partial<Price> = {}, addOnsPrice = addOns) =>
    costsOf({ price, isPromoApplied: canPromoBeApplied(promoCode), addOns: addOnsPrice, isBid })
  const costs = costsFrom(isBid ? bidPrice : buy)
  const confirmPrice = useConfirmPrice()

  async function confirm() {
    const [price, addOnsPrice] = await Promise.all([(isBid ? bidPrice : buy).ask(), extras.ask()])
    return confirmPrice(costs, addOnsPrice && costsFrom(price, addOnsPrice))
  }

  const reservation = isAcceptedBid ? undefined : plain.price?.productPriceSummary.reservation
  const deposit = reservation?.reservationAmount ?? 0
  return {
    bid,
    setBid,
    addOnsList,
    selectedAddOns,
    setSelectedAddOns: (selected: AddOn[]) => choose(product._id, { addOns: { selectedAddOns: selected } }),
    addOns: { selectedAddOns, ...addOns } satisfies AddOnsSelection,
    /** What reserves the product; 0 where it is sold outright. */
    deposit,
    /** Reservations carry neither a promo code nor a guarantee nor add-ons. */
    hasExtras: plain.price !== undefined && deposit === 0,
    price: buy.price?.productPriceSummary,
    costs,
    isPricing: buy.isLoading,
    isLoading,
    onRetry: retry,
    isReady: !isLoading && !retry,
    /** Asks for the price once more. Answers whether it is still the one on the screen, and tells the buyer if not. */
    confirm,
  }
}
