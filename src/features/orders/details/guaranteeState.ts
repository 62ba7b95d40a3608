import { meaningOf } from '#/data/orderStatus'
import type { ISODate, Order } from '#/data/records'

/** What a buyer reads about the guarantee and a dispute. `status` is unknown until it has been read. */
export function guaranteeState(dispute: Order['dispute'], status?: string) {
  const { outcome, dispute: state } = meaningOf(status) ?? {}
  const isSold = outcome === 'sold'
  const isDisputed = dispute === 'Yes' || state === 'raised'
  /** An order that doesn't say whether there was a dispute offers none, and speaks of none. */
  const isUndisputed = dispute === 'No' && !isDisputed
  return {
    hasBadge: !isSold || dispute === '',
    hasHint: isUndisputed && !isSold,
    isRaised: isDisputed && !isSold,
    /** The sale stands, however long the buyer has had the device. */
    isRejected: isDisputed && isSold,
    isOver: isUndisputed && isSold,
    canDispute: isUndisputed && state === 'open',
  }
}

const DAY = 24 * 3_600_000

/** The guarantee counts as expired when a whole day has passed since its end. */
export const isExpired = (end: ISODate | undefined, now = Date.now()) =>
  end !== undefined && now - Date.parse(end) >= DAY
