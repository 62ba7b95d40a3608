/** Calls an outside service. Its failure goes to `onError` and never reaches the user. */
export async function quietly(call: () => unknown, onError?: (error: unknown) => void) {
  try {
    await call()
  } catch (error) {
    onError?.(error)
  }
}
