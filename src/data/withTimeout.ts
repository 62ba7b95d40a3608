/** The value, or the fallback when it takes longer than the limit in milliseconds. */
export async function withTimeout<T>(value: Promise<T>, fallback: T, limit = 200): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<T>((resolve) => {
    timer = setTimeout(resolve, limit, fallback)
  })
  return Promise.race([value, late]).finally(() => clearTimeout(timer))
}
