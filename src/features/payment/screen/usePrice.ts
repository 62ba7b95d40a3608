import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'

import { requestCalculateBuyProduct } from '#/data/actions'
import { type ApiEnvelopeV2, getAPI, postAPI, resultOf } from '#/data/http'
import type { Id, PriceCalculation } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { DM, V2 } from '#/data/url'
import { costsOf } from '#/features/checkout/shared/costs/costs'
import type { PaymentParams } from '#/navigation/params'

import { methodOf } from './methods'
import { isPromoCarried, priceBefore, type Wanted, wantedPrices } from './quote'
import type { Offers } from './usePaymentOptions'

type CommissionsByPaymentOption = Partial<Record<Id, PriceCalculation>>

/** What the buyer pays by a method. The screen shows it, and the same sum is ordered and charged. */
export function usePrice(params: PaymentParams, method: string, offers: Offers) {
  const { getPaymentId } = offers
  const dispatch = useDispatch()
  const calculated = useParam('productBuyCalculated')
  const isCalculating = useParam('calculateBuyProductLoading')
  const isCodeChecked = useParam('calculateByPaymentTypeLoading')
  const promoCode = useParam('promoCode')
  const wanted = wantedPrices(params, method, promoCode, useParam('defaultPromoCode'))

  const { product, guaranteeIntervalValue, addOns } = params
  const calculate = () =>
    dispatch(
      requestCalculateBuyProduct({
        productId: product._id,
        promoCodeName: promoCode?.code,
        guaranteeInterval: guaranteeIntervalValue,
      }),
    )
  // The order summary has done it, unless the buyer comes from elsewhere.
  const begin = useEffectEvent(() => {
    if (!calculated && !isCalculating) calculate()
  })
  useEffect(() => begin(), [])

  const prices = useQuery({
    queryKey: ['paymentPrices', product._id, wanted],
    queryFn: () => readPrices(product._id, wanted),
    enabled: Boolean(calculated && getPaymentId('APPLEPAY')),
    placeholderData: keepPreviousData,
    retry: 1,
    staleTime: Infinity,
    // What was charged for a product yesterday may have changed.
    gcTime: 0,
  })

  const isPromoApplied = isPromoCarried(promoCode, method, params, wanted)
  const price = prices.data?.[getPaymentId(method)] ?? priceBefore(calculated, wanted, params, promoCode)
  const isBid = 'bidAmount' in wanted
  const { paymentProviderType } = methodOf(method) ?? {}
  const costs = costsOf({ price, isPromoApplied, addOns, isBid, paymentProviderType })

  function retry() {
    // Prices come by payment option.
    void offers.retry?.()
    return calculated ? prices.refetch() : calculate()
  }

  const isLoading = Boolean(prices.isLoading || prices.isPlaceholderData || isCalculating || isCodeChecked)
  return {
    costs,
    isBid,
    isLoading,
    /** Given when no answer came. */
    retry: costs || isLoading ? undefined : retry,
    promoCodeId: (isPromoApplied && price?.productPriceDiscountSummary && promoCode?.id) || null,
    reservationAmount: calculated?.productPriceSummary.reservation?.reservationAmount ?? 0,
  }
}

export type Price = ReturnType<typeof usePrice>

function readPrices(productId: Id, wanted: Wanted): Promise<CommissionsByPaymentOption> {
  const id = encodeURIComponent(productId)
  if ('bidAmount' in wanted) {
    type Reply = { commissionSummaries?: CommissionsByPaymentOption }
    const call = postAPI<Reply>(`${DM}bid/bid-calculation/${id}`, { ...wanted, allPayments: true })
    return resultOf(call, ({ commissionSummaries }) => commissionSummaries)
  }
  const { guaranteeInterval, applyDefaultPromo, promoCode } = wanted
  const call = getAPI<ApiEnvelopeV2<CommissionsByPaymentOption>>(
    `${V2}product/commissions?productId=${id}&actionType=buy&applyDefaultPromo=${applyDefaultPromo}` +
      `&guaranteeInterval=${guaranteeInterval}` +
      (promoCode ? `&promoCode=${encodeURIComponent(promoCode)}` : ''),
  )
  return resultOf(call, ({ responseData }) => responseData)
}
