import { useQuery, type UseQueryResult } from '@tanstack/react-query'

import { type ApiEnvelopeV1, type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Bid, Order } from '#/data/records'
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

  return { bought, sold, bids }
}

export type HistoryQuery<Item> = Pick<
  UseQueryResult<Item[]>,
  'data' | 'isLoading' | 'isLoadingError' | 'refetch'
>
