import { useQuery, type UseQueryResult } from '@tanstack/react-query'

import { list } from '#/data/complete'
import { completeOrder } from '#/data/defaults'
import { type ApiEnvelopeV1, getAPI, resultOf } from '#/data/http'
import type { Order } from '#/data/records'
import { V1 } from '#/data/url'
import { useUser } from '#/data/user'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

import { readBids } from '../purchases/lists'
import { boughtQuery } from '../shared/boughtQuery'

/** All that the user has bought, sold and bid. Enabled on focus, so that each return shows it as it is now. */
export function useOrderQuery() {
  const userId = useUser()?._id
  const enabled = useIsOnScreen() && userId !== undefined
  const bought = useQuery({ ...boughtQuery(userId), enabled })
  const sold = useQuery({
    queryKey: ['Sold Products', userId],
    queryFn: () =>
      resultOf(getAPI<ApiEnvelopeV1<{ productList: Order[] }>>(`${V1}user/sell-sold`), ({ productList }) =>
        list(completeOrder)(productList),
      ),
    enabled,
  })
  const bids = useQuery({
    queryKey: ['Bid Products', userId],
    queryFn: () => readBids('tracking-bids'),
    enabled,
  })

  return { bought, sold, bids }
}

export type HistoryQuery<Item> = Pick<
  UseQueryResult<Item[]>,
  'data' | 'isLoading' | 'isLoadingError' | 'refetch'
>
