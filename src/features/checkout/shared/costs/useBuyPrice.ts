import type { QueryClient, QueryKey } from '@tanstack/react-query'

import { answerOf, type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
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
  const all = ['buyPrice', productId]
  return usePriceQuery(
    [...all, wanted],
    async ({ client }) => {
      const price = await readPrice(productId, wanted)
      resetOutdated(client, all, price)
      return price
    },
    isEnabled,
  )
}

const depositOf = ({ price }: Price) => price.productPriceSummary.reservation.reservationAmount

/** A product is either reserved or sold outright. Prices from before that changed would contradict the latest one. */
function resetOutdated(client: QueryClient, queryKey: QueryKey, latest: Price) {
  const others = client.getQueryCache().findAll({ queryKey, fetchStatus: 'idle' })
  const outdated = others.filter(
    ({ state: { data } }) => data && depositOf(data as Price) !== depositOf(latest),
  )
  void client.resetQueries({ predicate: (query) => outdated.includes(query) })
}

async function readPrice(productId: Id, { promoCodeName, ...wanted }: Wanted): Promise<Price> {
  const id = encodeURIComponent(productId)
  const call = getAPI<ApiEnvelopeV2<PriceCalculation>>(
    `${V2}product/${wanted.isMember ? 'commissions' : 'calculate'}?productId=${id}` +
      `&guaranteeInterval=${wanted.guaranteeInterval}&actionType=buy` +
      `&applyDefaultPromo=${promoCodeName === undefined}` +
      (promoCodeName ? `&promoCode=${encodeURIComponent(promoCodeName)}` : ''),
  )
  // The prices by payment option stand beside the fields of the price, each under the option's id.
  const { price, byOption } = await resultOf(call, ({ responseData }) => {
    const plain = completePrice(responseData)
    return plain && { price: plain, byOption: completePrices(responseData as object, plain) }
  })
  const { promoCode } = price
  return {
    price,
    byOption,
    // An order names its code by the id.
    promoCode: promoCode?.id && (await isValid(promoCode, productId)) ? promoCode : undefined,
  }
}

async function isValid({ code }: Promo, productId: Id) {
  return Boolean(hasCode(await answerOf(checkCode(code, 'Buyer', productId))))
}
