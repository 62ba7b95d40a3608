import { useQuery } from '@tanstack/react-query'

import { useHasInstalments } from '#/app/config/regionConfig'
import { useSetting } from '#/app/config/settings'
import { searchCity } from '#/app/helpers/cities'
import { list } from '#/data/complete'
import { completePaymentOption } from '#/data/defaults'
import { getAPI, resultOf } from '#/data/http'
import type { PaymentOption } from '#/data/records'
import { DM } from '#/data/url'
import type { PaymentParams } from '#/navigation/params'
import { platformName } from '#/platform/device'

import { methodOf, type OptionKey } from './methods'

/** What the limits of the instalment providers are measured by. An accepted bid comes without an order's total. */
const amountOf = ({ tabbyPrice, product }: PaymentParams) =>
  tabbyPrice ?? (product.bid_price || product.grandTotal || 0)

/** The ways to pay that the marketplace allows for this product, amount and city. */
export function usePaymentOptions(params: PaymentParams) {
  const { product, addOns, userAdress, isReserveProduct, isBidding, actionType } = params
  const hasInstalments = useHasInstalments()
  const isTamamAllowed = useIsTamamAllowed(amountOf(params))

  const query = new URLSearchParams({
    productId: product._id,
    amount: String(amountOf(params) + (addOns?.addOnsGrandTotal ?? 0)),
    moduleName: isReserveProduct ? 'reservation' : isBidding ? 'bid' : 'go',
    city: searchCity(userAdress?.city ?? '')?.name_en ?? '',
  }).toString()
  const {
    data: options = [],
    isLoading,
    refetch,
  } = useQuery({
    queryKey: ['paymentOptions', query],
    queryFn: () =>
      resultOf(getAPI<PaymentOption[]>(`${DM}payment/payment-option/available-options?${query}`), (reply) =>
        Array.isArray(reply) ? list(completePaymentOption)(reply) : undefined,
      ),
    staleTime: Infinity,
    // Asked anew each time the screen opens.
    gcTime: 0,
  })

  const find = (key: OptionKey) =>
    options.find(({ paymentCardType }) => paymentCardType.toLowerCase() === key)
  // Without an answer cards can still be tried.
  const isThere = (key: OptionKey) => options.length === 0 || find(key) !== undefined
  // An instalment order can't name the bid that the seller has accepted: it would cost the listing's price.
  const canSplit = hasInstalments && actionType !== 'bid'
  const offers = {
    mada: isThere('mada'),
    visa: isThere('visa'),
    applepay: platformName === 'ios' && isThere('applepay'),
    tamara: canSplit && find('tamara')?.isEnabled === true,
    tabby: canSplit && find('tabby')?.isEnabled === true,
    tamam: canSplit && !isBidding && isTamamAllowed && isThere('tamam'),
  }

  return {
    ...offers,
    /** As for a bid above the limits of the instalment providers. */
    hasNone: !Object.values(offers).includes(true),
    isLoading,
    /** Given when no answer came. */
    retry: options.length || isLoading ? undefined : refetch,
    getPaymentId: (method: string) => {
      const option = methodOf(method)?.option
      return (option && find(option)?.id) ?? ''
    },
  }
}

export type Offers = ReturnType<typeof usePaymentOptions>

function useIsTamamAllowed(amount: number) {
  const isEnabled = useSetting('tamam_enabled')
  const least = useSetting('tamam_limit_min') ?? Infinity
  const most = useSetting('tamam_limit_max') ?? -Infinity
  return isEnabled && amount >= least && amount <= most
}
