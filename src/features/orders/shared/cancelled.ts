import { ORDER_STATUSES } from '#/constants/tables'

const CANCELLED: readonly string[] = [
  ORDER_STATUSES.CONFIRMED_UNAVAILABILTY,
  ORDER_STATUSES.REFUNDED,
  ORDER_STATUSES.REFUND_TO_BUYER,
  ORDER_STATUSES.BUYER_WITHDRAW,
  ORDER_STATUSES.REFUND_HOLD,
]

/** Whether a sale came to nothing, by the server's status of its order. */
export const isCancelled = (statusName = '') => CANCELLED.includes(statusName)
