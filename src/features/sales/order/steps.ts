import { isCancelled, meaningOf, type SellerStep } from '#/data/orderStatus'

export type Step = SellerStep
export type StepState = 'pending' | 'inProgress' | 'done' | 'timedUp'

type Order = { statusName?: string; trackingStepsFlag?: readonly boolean[] }

/** How far a sale has come, step by step. A cancelled one has no steps. */
export function stepsOf(
  { statusName = '', trackingStepsFlag: done = [] }: Order,
  isTimedUp: boolean,
): Record<Step, StepState> | undefined {
  if (isCancelled(statusName)) return undefined
  const current = meaningOf(statusName)?.step
  const isNew = current === 'availability'
  const isShipping = current === 'shipping'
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
