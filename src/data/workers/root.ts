import type { Dispatch, TypedStartListening } from '@reduxjs/toolkit'

// eslint-disable-next-line import/no-restricted-paths -- Every request has its worker.
import { olderWorkers } from '../older/workers'
import type { RequestAction, RootState, StoreAction } from '../params'
import { accountWorkers } from './account'
import { buyingWorkers } from './buying'
import { catalogueWorkers } from './catalogue'
import { listingWorkers } from './listings'
import { postingWorkers } from './posting'
import { signInWorkers } from './signin'

const workers = [
  ...catalogueWorkers,
  ...buyingWorkers,
  ...postingWorkers,
  ...signInWorkers,
  ...accountWorkers,
  ...listingWorkers,
  ...olderWorkers,
]

/** Every action of a worker's types starts a run of its own. Runs may overlap. */
export function startWorkers(startListening: TypedStartListening<RootState, Dispatch<StoreAction>>) {
  for (const { types, effect } of workers) {
    const isOurs = (action: { type?: unknown }): action is RequestAction =>
      types.some((type) => type === action.type)
    startListening({ matcher: isOurs, effect })
  }
}
