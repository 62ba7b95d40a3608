/** The value, or the fallback when it takes longer; the usual limit is one that nobody notices. */
export async function soon<T>(value: Promise<T>, fallback: T, limit = 200): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<T>((resolve) => {
    timer = setTimeout(resolve, limit, fallback)
  })
  return Promise.race([value, late]).finally(() => clearTimeout(timer))
}

/** Waits for a gap between two frames, though not for long. */
export async function idle() {
  if (typeof requestIdleCallback === 'undefined') return
  await soon(new Promise((resolve) => requestIdleCallback(resolve)), undefined)
}
