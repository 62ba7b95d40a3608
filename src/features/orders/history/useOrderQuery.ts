import { useQuery, type UseQueryResult } from '@tanstack/react-query'
import { useEffect, useEffectEvent } from 'react'

import { type ApiEnvelopeV1, type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Bid, Order } from '#/data/records'
import { useParam } from '#/data/store'
import { DM, V1, V2 } from '#/data/url'
import { useUser } from '#/data/user'

/** All that the user has bought, sold and bid. */
export function useOrderQuery() {
  const userId = useUser()?._id
  const enabled = userId !== undefined
  const bought = useQuery({
    queryKey: ['Bought Products', userId],
    queryFn: () =>
      resultOf(
        // The server answers the whole history to this page.
        getAPI<ApiEnvelopeV2<Order[]>>(`${V2}order/bought-history?page=1&size=1`),
        ({ responseData }) => responseData,
      ),
    enabled,
  })
  const sold = useQuery({
    queryKey: ['Sold Products', userId],
    queryFn: () =>
      resultOf(
        getAPI<ApiEnvelopeV1<{ productList: Order[] }>>(`${V1}user/sell-sold`),
        ({ productList }) => productList,
      ),
    enabled,
  })
  const bids = useQuery({
    queryKey: ['Bid Products', userId],
    queryFn: () => resultOf(getAPI<{ items?: Bid[] }>(`${DM}bid/tracking-bids`), ({ items }) => items),
    enabled,
  })

  // A dispute that was raised from one of the orders leads back here.
  const isDisputing = useParam('cancelOrderLoading')
  const readAgain = useEffectEvent(() => void bought.refetch())
  useEffect(() => {
    if (isDisputing) return () => readAgain()
  }, [isDisputing])

  return { bought, sold, bids }
}

export type HistoryQuery<Item> = Pick<
  UseQueryResult<Item[]>,
  'data' | 'isLoading' | 'isLoadingError' | 'refetch'
>
