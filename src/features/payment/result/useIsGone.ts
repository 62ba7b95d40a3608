import { useQuery } from '@tanstack/react-query'

import { PAYMENT_STATUS } from '#/constants/tables'
import { readListing } from '#/data/listings'
import { useShortWait } from '#/design/useDelayedFlag'
import { isUnavailable } from '#/features/product/shared/availability'
import type { OrderStatusRouteParams } from '#/navigation/params'

/** Whether what wasn't paid can't be had any more. `isAsking` lasts no longer than an explanation can wait for it. */
export function useIsGone({ status, productId = '' }: OrderStatusRouteParams) {
  const { data: isGone, isLoading } = useQuery({
    queryKey: ['isGone', productId],
    enabled: status === PAYMENT_STATUS.FAILED && productId !== '',
    gcTime: 0,
    retry: false,
    queryFn: async () => isUnavailable(await readListing(productId)),
  })
  return { isGone, isAsking: useShortWait(isLoading) }
}
