import { successSettings } from './actions'
import { list } from './complete'
import { completeSetting } from './defaults'
import { type ApiEnvelopeV2, getAPI, resultOf } from './http'
import type { Setting } from './records'
import { store } from './store'
import { V2 } from './url'

/** The settings of this moment, past all caches, for whoever publishes or charges by them. The store gets them too. */
export async function readSettings() {
  const call = getAPI<ApiEnvelopeV2<Setting[]>>(`${V2}setting`)
  const settings = await resultOf(
    call,
    ({ responseData }) => responseData && list(completeSetting)(responseData),
  )
  store.dispatch(successSettings({ responseData: settings }))
  return settings
}
