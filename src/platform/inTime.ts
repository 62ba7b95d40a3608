const TIME_LIMIT = 30_000

export class TimeoutError extends Error {}

/** Gives a request up after the limit in milliseconds, also when it ignores the signal. */
export async function inTime<Result>(work: (signal: AbortSignal) => Promise<Result>, limit = TIME_LIMIT) {
  const controller = new AbortController()
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new TimeoutError('No answer in time.'))
      controller.abort()
    }, limit)
  })
  return Promise.race([work(controller.signal), late]).finally(() => clearTimeout(timer))
}
