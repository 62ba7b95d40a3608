import { ORDER_STATUSES } from '#/constants/tables'

const CANCELLED: readonly string[] = [
  ORDER_STATUSES.CONFIRMED_UNAVAILABILTY,
  ORDER_STATUSES.REFUNDED,
  ORDER_STATUSES.REFUND_TO_BUYER,
  ORDER_STATUSES.BUYER_WITHDRAW,
  ORDER_STATUSES.REFUND_HOLD,
]

/** A dispute sends the device back. Its sale still shows how far it had come. */
const RETURNING: readonly string[] = [
  ORDER_STATUSES.VALID_DISPUTE,
  ORDER_STATUSES.RETURN_LABEL_SENT,
  ORDER_STATUSES.RETURN_IN_TRANSIT,
  ORDER_STATUSES.BACKLOG_REFUND,
  ORDER_STATUSES.DISPUTE_CLOSED_AND_RETURNED_TO_VELMO,
]

/** Whether a sale came to nothing, by the server's status of its order. */
export const isCancelled = (statusName = '') => CANCELLED.includes(statusName)

/** Whether the buyer's money goes back, so that the seller earns nothing. */
export const isRefunded = (statusName = '') => isCancelled(statusName) || RETURNING.includes(statusName)
