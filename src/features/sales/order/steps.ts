import { ORDER_STATUSES } from '#/constants/tables'
import { isCancelled } from '#/features/orders/shared/cancelled'

export type Step = 'availability' | 'shipping' | 'transit' | 'delivery' | 'sale'
export type StepState = 'pending' | 'inProgress' | 'done' | 'timedUp'

const NEW: readonly string[] = [ORDER_STATUSES.NEW_ORDER, ORDER_STATUSES.TO_CONFIRM_AVAILABILITY]

const SHIPPING: readonly string[] = [
  ORDER_STATUSES.CONFIRMED_AVAILIABILITY,
  ORDER_STATUSES.CONFIRM_ARRANGING_PICKUP,
  ORDER_STATUSES.CONFIRMED_LABEL_TO_BE_SENT,
  ORDER_STATUSES.AWAITING_COURIER_PICKUP,
  ORDER_STATUSES.AWAITING_SELLER_TO_SHIP,
  ORDER_STATUSES.READY_TO_SHIP,
]

type Order = { statusName?: string; trackingStepsFlag?: readonly boolean[] }

/** How far a sale has come, step by step. A cancelled one has no steps. */
export function stepsOf(
  { statusName = '', trackingStepsFlag: done = [] }: Order,
  isTimedUp: boolean,
): Record<Step, StepState> | undefined {
  if (isCancelled(statusName)) return undefined
  const isNew = NEW.includes(statusName)
  const isShipping = SHIPPING.includes(statusName)
  /** Only an exact false leaves a step open: old orders have no flags. */
  const isOpen = (step: number) => done[step] === false

  function later(step: number): StepState {
    if (isTimedUp || isNew || isOpen(step - 1)) return 'pending'
    return isOpen(step) ? 'inProgress' : 'done'
  }

  function availability(): StepState {
    if (isTimedUp) return 'timedUp'
    return isNew ? 'inProgress' : 'done'
  }

  function shipping(): StepState {
    if (isNew) return 'pending'
    if (isTimedUp) return 'timedUp'
    return isOpen(0) || isShipping ? 'inProgress' : 'done'
  }

  return {
    availability: availability(),
    shipping: shipping(),
    transit: later(1),
    delivery: later(2),
    // The last step is the marketplace's, so it is never in progress for the seller.
    sale: later(3) === 'done' ? 'done' : 'pending',
  }
}
