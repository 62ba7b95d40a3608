import type { Dispatch, ListenerEffectAPI } from '@reduxjs/toolkit'

import { showError } from '#/design/showError'
import { crash } from '#/platform/crash'

import { answerOf, type ApiError, outcomeOf } from '../http'
import type { RequestAction, RootState, StoreAction } from '../params'
import type { RequestType } from '../types'

/** The payload that the creators of these types build. */
export type PayloadOf<T extends RequestType> = Extract<RequestAction, { type: T }>['payload']

export type WorkerApi = ListenerEffectAPI<RootState, Dispatch<StoreAction>>

/** What runs for every action of its types. */
export type Worker = {
  types: readonly RequestType[]
  effect: (action: RequestAction, api: WorkerApi) => Promise<void>
}

type Ending<P> = {
  /** Each action cancels the run before it, which then ends without a trace: `run` waits by `api.pause`. */
  latest?: boolean
  /** What follows when a call was rejected or a step threw. The error is recorded already. */
  failed: (error: ApiError, payload: P, api: WorkerApi) => unknown
}

/** A worker written out step by step. Most need only a `request`. */
export function worker<T extends RequestType>(
  types: T | readonly T[],
  run: (payload: PayloadOf<T>, api: WorkerApi) => Promise<unknown>,
  { latest, failed }: Ending<PayloadOf<T>>,
): Worker {
  return {
    types: typeof types === 'string' ? [types] : types,
    async effect(action, api) {
      const payload = action.payload as PayloadOf<T>
      if (latest) api.cancelActiveListeners()
      try {
        await run(payload, api)
      } catch (error) {
        if (api.signal.aborted) return
        crash.recordError(error)
        await failed(error as ApiError, payload, api)
      }
    },
  }
}

type Answer = StoreAction | readonly StoreAction[] | void

type Request<P, Reply> = {
  /** A payload that it declines starts nothing, and the loading flag stays. */
  when?: (payload: P) => unknown
  call: (payload: P, api: WorkerApi) => Promise<Reply>
  /** What a success has; without it the envelope alone. */
  test?: (reply: Reply) => unknown
  /** The actions of a success. The reply has the keys that `test` asked for. */
  success: (reply: Required<Reply>, payload: P, api: WorkerApi) => Answer
  /** What follows them: navigation, callbacks, messages. */
  then?: (payload: P, reply: Required<Reply>, api: WorkerApi) => unknown
  /** The actions of a refusal and of a failed call. */
  fail: () => Answer
  /** The actions of a refusal, where they differ from those of `fail`. */
  refusal?: (reply: Reply) => Answer
  /** What follows a refusal. */
  refused?: (reply: Reply, payload: P, api: WorkerApi) => unknown
  /** What follows a failed call, and a reply that is no answer. */
  failed?: (error: ApiError, payload: P, api: WorkerApi) => unknown
  latest?: boolean
}

/** The worker of one server request: call, test the reply, answer with the success or the failure action. */
export function request<T extends RequestType, Reply extends object>(
  types: T | readonly T[],
  {
    when,
    call,
    test,
    success,
    then,
    fail,
    refusal = fail,
    refused,
    failed,
    latest,
  }: Request<PayloadOf<T>, Reply>,
): Worker {
  return worker(
    types,
    async (payload, api) => {
      if (when && !when(payload)) return
      const reply = await api.pause(answerOf(call(payload, api), test))
      if (outcomeOf(reply, test) === 'refusal') {
        send(refusal(reply), api)
        await refused?.(reply, payload, api)
        return
      }
      const accepted = reply as Required<Reply>
      send(success(accepted, payload, api), api)
      await then?.(payload, accepted, api)
    },
    {
      latest,
      async failed(error, payload, api) {
        send(fail(), api)
        await failed?.(error, payload, api)
      },
    },
  )
}

/** A request that changes something. When nothing was changed, a message says why. */
export const change = <T extends RequestType, Reply extends { message: string }>(
  types: T | readonly T[],
  parts: Request<PayloadOf<T>, Reply>,
) =>
  request(types, {
    refused: ({ message }) => showError(message),
    failed: () => showError(),
    ...parts,
  })

function send(answer: Answer, { dispatch }: WorkerApi) {
  for (const action of [answer ?? []].flat()) dispatch(action)
}
