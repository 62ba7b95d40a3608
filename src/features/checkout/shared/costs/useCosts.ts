import { useQueryClient } from '@tanstack/react-query'

import type { Id } from '#/data/records'
import type { Choice } from '#/navigation/params'

import { costsOf } from './costs'
import { useAddOnsPrice } from './useAddOnsPrice'
import { useBidPrice } from './useBidPrice'
import { noteDeposit, useBuyPrice, useLatestDeposit } from './useBuyPrice'
import { useConfirmPrice } from './useConfirmPrice'
import { joinPrices, type Price } from './usePriceQuery'
import { canPromoBeApplied } from '../promo/promo'

type Sale = {
  productId: Id
  choice: Choice
  /** The amount of a bid, which is paid in place of the product's price. */
  bid?: number
  /** The chosen way to pay. Until there is one, a promo code counts if it holds for any. */
  payment?: { optionId: Id; paymentProvider?: string; paymentProviderType?: string }
}

/** What a purchase or a bid costs. The same sum is shown, ordered and charged. */
export function useCosts({ productId, choice, bid, payment }: Sale) {
  const isBid = bid !== undefined
  const bidPrice = useBidPrice(productId, bid, payment !== undefined)
  const buyPrice = useBuyPrice(productId, choice, !isBid)
  const calculated = isBid ? bidPrice : buyPrice
  const { addOns, ...extras } = useAddOnsPrice(productId, choice.addOns)
  const confirmPrice = useConfirmPrice()
  const latestDeposit = useLatestDeposit(productId)
  const client = useQueryClient()

  const costsFrom = (
    { price, byOption, promoCode }: Partial<Price> = {},
    addOnsPrice = addOns,
    deposit = latestDeposit,
  ) =>
    costsOf({
      price: (payment && byOption?.[payment.optionId]) ?? price,
      isPromoApplied: canPromoBeApplied(promoCode, payment?.paymentProvider, payment?.paymentProviderType),
      addOns: addOnsPrice,
      deposit: isBid ? 0 : deposit,
      isBid,
      paymentProviderType: payment?.paymentProviderType,
    })
  const costs = costsFrom(calculated)

  return {
    costs,
    isBid,
    /** The chosen accessories at their present price, as the order names them. */
    addOns: choice.addOns && { ...choice.addOns, ...addOns },
    promoCode: calculated.promoCode,
    /** The order names the code whose total is shown. */
    promoCodeId: (costs?.isReduced && calculated.promoCode?.id) || null,
    ...joinPrices([calculated, extras]),
    /** Asks for the price once more. Answers whether it is still the one on the screen, and tells the buyer if not. */
    async confirm() {
      const askedAt = Date.now()
      const [price, addOnsPrice] = await Promise.all([calculated.ask(), extras.ask()])
      // Who pays now pays the whole price where the marketplace names no deposit any more.
      const deposit = price?.deposit ?? 0
      if (price && !isBid) noteDeposit(client, productId, deposit)
      return confirmPrice(costs, addOnsPrice && costsFrom(price, addOnsPrice, deposit), askedAt)
    },
  }
}
