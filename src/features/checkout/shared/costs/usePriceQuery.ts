import { type QueryFunction, type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query'

import { retryRead } from '#/data/http'
import type { Id, PriceCalculation, Promo } from '#/data/records'

export type PriceByOption = Partial<Record<Id, PriceCalculation>>

export type Price = {
  price: PriceCalculation
  /** The same under each payment option, whose fee may stand by itself. Guests aren't told. */
  byOption: PriceByOption
  /** What reserves the product, where the answer names it. */
  deposit?: number
  /** The code that the price has been reduced by. */
  promoCode?: Promo
}

/** The key names all that is priced, so that no screen takes the price of something else for its own. */
export function usePriceQuery<Answer extends object = Price>(
  queryKey: QueryKey,
  queryFn: QueryFunction<Answer>,
  isEnabled = true,
) {
  const client = useQueryClient()
  const options = {
    queryKey,
    queryFn,
    retry: (failures: number, error: Error) => failures < 1 && retryRead(failures, error),
    staleTime: Infinity,
    // What was charged for a product yesterday may have changed.
    gcTime: 0,
  }
  const query = useQuery({ ...options, enabled: isEnabled })
  return {
    ...(query.data ?? ({} as Partial<Answer>)),
    isLoading: query.isLoading,
    hasFailed: query.isLoadingError,
    /** Asks once more. Answers nothing when the marketplace doesn't. */
    ask: () => client.fetchQuery({ ...options, staleTime: 0 }).catch(() => undefined),
  }
}

type Asked = { isLoading: boolean; hasFailed: boolean; ask: () => unknown }

/** The state of all the prices that make up a total. `ask` repeats the requests that have failed. */
export const joinPrices = (prices: Asked[]) => ({
  isLoading: prices.some(({ isLoading }) => isLoading),
  hasFailed: prices.some(({ hasFailed }) => hasFailed),
  ask: () => prices.forEach(({ hasFailed, ask }) => hasFailed && void ask()),
})
