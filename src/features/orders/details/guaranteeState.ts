import { ORDER_STATUSES } from '#/constants/tables'
import type { ISODate, Order } from '#/data/records'

const { TRANSFERRED, PAYOUT_TO_SELLER, DISPUTED } = ORDER_STATUSES

const PAID_OUT: readonly string[] = [TRANSFERRED, PAYOUT_TO_SELLER]

const DISPUTABLE: readonly string[] = [
  ORDER_STATUSES.ITEM_DELIVERED,
  ORDER_STATUSES.IN_TRANSIT,
  ORDER_STATUSES.DELIVERED_VELMO_PRODUCT,
  PAYOUT_TO_SELLER,
]

/** What a buyer reads about the guarantee and a dispute. `status` is unknown until it has been read. */
export function guaranteeState(dispute: Order['dispute'] | undefined, status = '') {
  const isUndisputed = dispute === 'No'
  const isOver = isUndisputed && PAID_OUT.includes(status)
  return {
    hasBadge: !isOver,
    hasHint: isUndisputed && !isOver,
    isRaised: dispute === 'Yes' || status === DISPUTED,
    isOver,
    canDispute: isUndisputed && DISPUTABLE.includes(status),
  }
}

const DAY = 24 * 3_600_000

/** The guarantee counts as expired when a whole day has passed since its end. */
export const isExpired = (end: ISODate | undefined, now = Date.now()) =>
  end !== undefined && now - Date.parse(end) >= DAY
