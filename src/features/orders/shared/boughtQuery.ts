import { queryOptions } from '@tanstack/react-query'

import { list } from '#/data/complete'
import { completeOrder } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from '#/data/http'
import type { Id, Order } from '#/data/records'
import { V2 } from '#/data/url'

/** All that the user has bought, oldest first. */
export const boughtQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: ['Bought Products', userId],
    queryFn: () =>
      resultOf(
        // The server answers the whole history to this page.
        getAPI<ApiEnvelopeV2<Order[]>>(`${V2}order/bought-history?page=1&size=1`),
        ({ responseData }) => list(completeOrder)(responseData),
      ),
  })
