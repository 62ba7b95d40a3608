import { useEffect, useEffectEvent, useState } from 'react'

import { requestCalculateBuyProduct } from '#/data/actions'
import type { AddOn, AddOnsSelection, Product } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'

import { useAddOnsQuery } from '../addOns/useAddOnsQuery'
import { firstBid } from '../bid/bidAmount'
import { useBidPrice } from '../bid/useBidPrice'
import { costsOf } from '../shared/costs/costs'
import { useBuyPrice } from '../shared/costs/useBuyPrice'
import { useCanPromoBeApplied } from '../shared/promo/promo'

type Sale = { product: Product; isBid: boolean; isAcceptedBid: boolean; highestBid: number }

/** What the buyer has chosen, and what it costs. */
export function useOrder({ product, isBid, isAcceptedBid, highestBid }: Sale) {
  const [guaranteeInterval, setGuaranteeInterval] = useState(0)
  const [bid, setBid] = useState(() => firstBid(product, highestBid))
  const [selectedAddOns, setSelectedAddOns] = useState<AddOn[]>([])
  const isPromoApplied = useCanPromoBeApplied()

  const buy = useBuyPrice()
  const calculate = useCalculation(product, guaranteeInterval)
  const bidPrice = useBidPrice(product._id, bid, isBid)
  const addOnIds = selectedAddOns.map(({ id }) => id).join(',')
  const { addOns, ...extras } = useAddOnsQuery({ id: product._id, addOnIds })

  // The promo code's card asks for the price of a purchase. A bid has no such card.
  const priceBid = useEffectEvent(() => {
    if (isBid && buy.hasFailed) calculate()
  })
  useEffect(() => priceBid(), [])

  const { price, isLoading, hasFailed } = isBid ? bidPrice : buy
  const lacksAddOns = selectedAddOns.length > 0 && !addOns
  const lacksAnswer = hasFailed || (lacksAddOns && !extras.isUpdateAddOnsLoading)

  function retry() {
    if (hasFailed) void (isBid ? bidPrice.retry() : calculate())
    if (lacksAddOns) void extras.retry()
  }

  const selection: AddOnsSelection = { selectedAddOns, ...addOns }
  const reservation = isAcceptedBid ? undefined : buy.price?.productPriceSummary?.reservation
  const deposit = reservation?.reservationAmount ?? 0
  return {
    guaranteeInterval,
    setGuaranteeInterval,
    bid,
    setBid,
    addOnsList: extras.addOnsList,
    selectedAddOns,
    setSelectedAddOns,
    addOns: selection,
    /** What reserves the product; 0 where it is sold outright. */
    deposit,
    grandTotal: buy.price?.productPriceSummary?.grandTotal,
    costs: costsOf({ price, isPromoApplied, addOns, isBid }),
    isLoading: isLoading || lacksAddOns,
    onRetry: lacksAnswer ? retry : undefined,
    isReady: !extras.isUpdateAddOnsLoading && !lacksAddOns && (deposit > 0 || !lacksAnswer),
  }
}

/** Asks once more for the price that the buyer has been looking at. */
function useCalculation(product: Product, guaranteeInterval: number) {
  const dispatch = useDispatch()
  const promoCode = useParam('promoCode')
  return () =>
    dispatch(
      requestCalculateBuyProduct({
        productId: product._id,
        promoCodeName: promoCode?.code ?? '',
        guaranteeInterval,
        actionType: 'buy',
      }),
    )
}
