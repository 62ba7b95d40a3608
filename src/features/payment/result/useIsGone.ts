import { useQuery } from '@tanstack/react-query'

import { PAYMENT_STATUS } from '#/constants/tables'
import { useShortWait } from '#/design/useDelayedFlag'
import type { OrderStatusRouteParams } from '#/navigation/params'

import { isGone } from '../refusal'

/** Whether what wasn't paid can't be had any more. `isAsking` lasts no longer than an explanation can wait for it. */
export function useIsGone({ status, productId = '' }: OrderStatusRouteParams) {
  const { data, isLoading } = useQuery({
    queryKey: ['isGone', productId],
    enabled: status === PAYMENT_STATUS.FAILED && productId !== '',
    gcTime: 0,
    retry: false,
    queryFn: () => isGone(productId),
  })
  return { isGone: data, isAsking: useShortWait(isLoading) }
}
