import { queryOptions } from '@tanstack/react-query'

import { isOrderOpen } from '#/data/orderStatus'
import type { Id } from '#/data/records'
import { readMySales } from '#/data/sales'

import { getBiddingType } from '../history/biddingType'
import { readMyBids, readOrders } from '../purchases/lists'
import { readReservations } from '../reservations/readReservations'

/** More than anybody has under way at once. */
const ALL = 100

/** How many orders, as buyer and as seller, and paid bids wait for a device or for money. */
export const underWayQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: ['Under way', userId],
    queryFn: async () => {
      const [purchases, reservations, sales, bids] = await Promise.all([
        readOrders(1, ALL),
        readReservations(),
        readMySales(),
        readMyBids(ALL),
      ])
      const awaited = purchases.filter(({ order }) => isOrderOpen(order.dmStatus.name))
      return {
        orders: awaited.length + reservations.length + sales.needActionOrder.length,
        bids: bids.filter((bid) => bid.status === 'open' && !getBiddingType(bid)).length,
      }
    },
    enabled: userId !== undefined,
  })
