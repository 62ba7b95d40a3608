import { combineReducers, configureStore, createListenerMiddleware, type Dispatch } from '@reduxjs/toolkit'
import { useDispatch as useStoreDispatch, useSelector } from 'react-redux'

import { crash } from '#/platform/crash'

import { params, type Params, type RootState, type StoreAction } from './params'
import { startWorkers } from './workers/root'

export type { Params, RootState, StoreAction } from './params'

const rootReducer = combineReducers({ params })

type AppStore = ReturnType<typeof createAppStore>

/** The one store, for code outside of the tree. It is there once the start-up has created it. */
export let store: AppStore

/** Creates the store and starts its request workers. */
export function createAppStore() {
  const listener = createListenerMiddleware<RootState, Dispatch<StoreAction>>({ onError: crash.recordError })
  const created = configureStore({
    reducer: rootReducer,
    // Payloads hold navigation objects and callbacks, which neither check can bear. Thunks would let any payload pass.
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false, thunk: false }).prepend(
        listener.middleware,
      ),
  })
  startWorkers(listener.startListening)
  store = created
  return created
}

/** One key of the slice. The reader is drawn again when that key changes. */
export const useParam = <Key extends keyof Params>(key: Key) =>
  useSelector((state: RootState) => state.params[key])

export const useDispatch = () => useStoreDispatch<Dispatch<StoreAction>>()
