/*
 * Reads one sold order and sends the seller's two answers about it: whether the device is
 * available, and how it will be shipped. Both writes are handed to recover together with a check
 * that reads the order anew and compares its status with the one the write should lead to. An
 * availability answer first needs the server's id for that status, taken from the cached status
 * list or fetched.
 */
import { type QueryClient, queryOptions } from '@tanstack/react-query'

import { list, record } from '#/data/complete'
import { completeSoldOrderDetail } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI, putAPI, resultOf } from '#/data/http'
import type { Id, OrderStatus, SoldOrderDetail } from '#/data/records'
import { recover } from '#/data/recover'
import { V2 } from '#/data/url'

const encode = encodeURIComponent

/**
 * The id asked for is written over the one in the response, so the order carries the same id as
 * its query key.
 */
const readSoldOrder = (dmOrderId: Id) =>
  resultOf(
    getAPI<ApiEnvelopeV2<SoldOrderDetail>>(`${V2}product/my-sales-detail/${encode(dmOrderId)}`),
    ({ responseData }) => responseData && { ...completeSoldOrderDetail(responseData), dmOrderId },
  )

/** A sold order with its tracking. */
export const soldOrderQuery = (dmOrderId: Id) =>
  queryOptions({ queryKey: ['Sold Order', dmOrderId], queryFn: () => readSoldOrder(dmOrderId) })

/** The statuses by which a seller answers whether a sold device is still available. */
type Availability = 'confirmed-availability' | 'confirmed-unavailability'

type Status = { id: Id; name: string }
const completeStatus = record<Status>({ id: '', name: '' })

export const statusesQuery = queryOptions({
  queryKey: ['Order Statuses'],
  queryFn: () =>
    resultOf(getAPI<ApiEnvelopeV2<{ dmOrderStatus: Status[] }>>(`${V2}lookup`), ({ responseData }) =>
      list(completeStatus)(responseData?.dmOrderStatus),
    ),
})

/** Asks the server again while the status isn't known. */
async function statusIdOf(name: Availability, queries: QueryClient) {
  // The default stands for a cache that holds no statuses yet.
  const find = (statuses: Status[] = []) => statuses.find((status) => status.name === name)?.id
  const id =
    find(queries.getQueryData(statusesQuery.queryKey)) ?? find(await queries.fetchQuery(statusesQuery))
  if (!id) throw new Error(`The server has no status "${name}".`)
  return id
}

type Confirmation = {
  result?: { isRiyadhSpecificPickup?: boolean; isAvailableToPickup?: boolean; vendorId?: Id }
}

export async function confirmAvailability(
  dmOrderId: Id,
  answer: Availability,
  queries: QueryClient,
): Promise<NonNullable<Confirmation['result']>> {
  const statusId = await statusIdOf(answer, queries)
  const url = `${V2}dm-orders/${encode(dmOrderId)}/confirmation`
  // An answer without a result becomes {}. So does an order that the check finds already in the
  // wanted status, which leaves the caller without pickup details.
  return recover(
    resultOf(putAPI<ApiEnvelopeV2<Confirmation>>(url, { statusId })).then(
      ({ responseData }) => responseData?.result ?? {},
    ),
    async () => (await hasStatus(dmOrderId, answer)) && {},
  )
}

export type ShippingMethod = 'Pickup' | 'Dropoff'

const SHIPPED_BY = { Pickup: 'awaiting-courier-to-pickup', Dropoff: 'awaiting-seller-to-ship' } as const

export const chooseShipping = (dmOrderId: Id, serviceName: ShippingMethod) =>
  recover(resultOf(putAPI<ApiEnvelopeV2>(`${V2}dm-orders/shipping-method`, { dmOrderId, serviceName })), () =>
    hasStatus(dmOrderId, SHIPPED_BY[serviceName]),
  )

/**
 * Goes past the query cache, which may still hold the status from before the write.
 */
const hasStatus = async (dmOrderId: Id, status: OrderStatus) =>
  (await readSoldOrder(dmOrderId)).statusName === status
