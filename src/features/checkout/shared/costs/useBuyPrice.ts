import { type QueryClient, skipToken, useQuery } from '@tanstack/react-query'

import { amount } from '#/data/complete'
import { type ApiEnvelopeV2, decisionOf, getAPI, resultOf } from '#/data/http'
import { checkCode, hasCode } from '#/data/promoCodes'
import type { Id, PriceCalculation, Promo } from '#/data/records'
import { V2 } from '#/data/url'
import { useUser } from '#/data/user'
import type { Choice } from '#/navigation/params'

import { completePrice, completePrices } from './completePrice'
import { type Price, usePriceQuery } from './usePriceQuery'
import { guaranteeDays } from '../guarantee'

type Wanted = { guaranteeInterval: number; promoCodeName?: string | null; isMember: boolean }

/** What a purchase costs with what the buyer chose. Add-ons are priced by themselves. */
export function useBuyPrice(productId: Id, choice: Choice, isEnabled = true) {
  const wanted = {
    guaranteeInterval: guaranteeDays(choice.guaranteeIntervalValue) || 1,
    promoCodeName: choice.promoCodeName,
    isMember: Boolean(useUser()),
  }
  return usePriceQuery(
    ['buyPrice', productId, wanted],
    async ({ client }) => {
      const price = await readPrice(productId, wanted)
      client.setQueryData<number>(depositKey(productId), (known = 0) => price.deposit ?? known)
      return price
    },
    isEnabled,
  )
}

const depositKey = (productId: Id) => ['deposit', productId]

/**
 * What reserves a product; 0 where it is sold outright, and nothing until its first price. It doesn't depend on what
 * the buyer chooses, so the latest price that names it counts for all.
 */
export const useLatestDeposit = (productId: Id) =>
  useQuery<number>({ queryKey: depositKey(productId), queryFn: skipToken, gcTime: 0 }).data

export const noteDeposit = (client: QueryClient, productId: Id, deposit: number) =>
  client.setQueryData(depositKey(productId), deposit)

/** The deposit that an answer names, beside its price or that of a payment option. */
const depositIn = (answer: object) =>
  [answer, ...Object.values(answer)]
    .map((price?: Partial<PriceCalculation>) => price?.productPriceSummary?.reservation?.reservationAmount)
    .map(amount)
    .find((deposit) => deposit !== undefined)

async function readPrice(productId: Id, { promoCodeName, ...wanted }: Wanted): Promise<Price> {
  const id = encodeURIComponent(productId)
  const call = getAPI<ApiEnvelopeV2<PriceCalculation>>(
    `${V2}product/${wanted.isMember ? 'commissions' : 'calculate'}?productId=${id}` +
      `&guaranteeInterval=${wanted.guaranteeInterval}&actionType=buy` +
      `&applyDefaultPromo=${promoCodeName === undefined}` +
      (promoCodeName ? `&promoCode=${encodeURIComponent(promoCodeName)}` : ''),
  )
  // The prices by payment option stand beside the fields of the price, each under the option's id.
  const { price, ...more } = await resultOf(call, ({ responseData }) => {
    const plain = completePrice(responseData)
    const answer = responseData as object
    return plain && { price: plain, byOption: completePrices(answer, plain), deposit: depositIn(answer) }
  })
  const { promoCode } = price
  return {
    price,
    ...more,
    // An order names its code by the id.
    promoCode: promoCode?.id && (await isValid(promoCode, productId)) ? promoCode : undefined,
  }
}

/** The marketplace has reduced the price by it, so it counts where nobody can say more in 3 seconds. */
const isValid = ({ code }: Promo, productId: Id) =>
  decisionOf(checkCode(code, 'Buyer', productId, { timeLimit: 3000 })).then(hasCode, () => true)
