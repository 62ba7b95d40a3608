import { meaningOf } from '#/data/orderStatus'
import type { ISODate, Order, OrderStatus } from '#/data/records'

/** What a buyer reads about the guarantee and a dispute. `status` is unknown until it has been read. */
export function guaranteeState(dispute: Order['dispute'], status?: OrderStatus) {
  const { outcome, dispute: state } = meaningOf(status) ?? {}
  const isSold = outcome === 'sold'
  const isUndisputed = dispute === 'No' && state !== 'raised'
  return {
    hasBadge: !isSold,
    hasHint: isUndisputed && !isSold,
    isRaised: !isUndisputed && !isSold,
    /** The sale stands, however long the buyer has had the device. */
    isRejected: !isUndisputed && isSold,
    isOver: isUndisputed && isSold,
    canDispute: isUndisputed && state === 'open',
  }
}

const DAY = 24 * 3_600_000

/** The guarantee counts as expired when a whole day has passed since its end. */
export const isExpired = (end: ISODate | undefined, now = Date.now()) =>
  end !== undefined && now - Date.parse(end) >= DAY
