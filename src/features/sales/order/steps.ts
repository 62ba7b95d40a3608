import { meaningOf, type SellerStep } from '#/data/orderStatus'

export type Step = SellerStep
export type StepState = 'pending' | 'inProgress' | 'done' | 'cancelled'

type Order = { statusName: string; trackingStepsFlag: readonly boolean[] }

/** How far a sale has come, step by step. One that came to nothing ends with the step at which it did. */
export function stepsOf({ statusName, trackingStepsFlag: done }: Order): Partial<Record<Step, StepState>> {
  const { step: current, outcome } = meaningOf(statusName) ?? {}
  if (outcome === 'cancelled') return { availability: 'cancelled' }
  if (outcome === 'returning')
    return { availability: 'done', shipping: 'done', transit: 'done', delivery: 'cancelled' }

  const isNew = current === 'availability'
  const isOpen = (step: number) => !done[step]

  function shipping(): StepState {
    if (isNew) return 'pending'
    return isOpen(0) || current === 'shipping' ? 'inProgress' : 'done'
  }

  function later(step: number): StepState {
    if (isNew || isOpen(step - 1)) return 'pending'
    return isOpen(step) ? 'inProgress' : 'done'
  }

  return {
    availability: isNew ? 'inProgress' : 'done',
    shipping: shipping(),
    transit: later(1),
    delivery: later(2),
    // The last step is the marketplace's, so it is never in progress for the seller.
    sale: later(3) === 'done' ? 'done' : 'pending',
  }
}
