import type { Params } from './params'
import { flags, namesOf, type Flag, type Flow, type Names } from './types'

type Flags = typeof flags

/**
 * The three actions of a server request. Each sets the flow's loading flag, the request to true and the
 * two others to false, beside the payload that it is given.
 */
export function flow<F extends Flow>(name: F) {
  const [request, success, failure] = namesOf(name)
  const flag = flags[name]
  return {
    request: <P extends object = object>(payload?: P) => ({
      type: request as Names<F>[0],
      payload: { [flag]: true, ...payload } as Record<Flags[F], boolean> & P,
    }),
    success: answer(success as Names<F>[1], flag),
    fail: answer(failure as Names<F>[2], flag),
  }
}

function answer<T extends string, L extends Flag>(type: T, flag: L) {
  return <P extends Partial<Params> = object>(payload?: P) => ({
    type,
    payload: { [flag]: false, ...payload } as Record<L, boolean> & P,
  })
}
