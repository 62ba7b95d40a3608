import type { ApiError } from '#/data/http'
import { crash } from '#/platform/crash'

const ATTEMPTS = 3
const PAUSE = 1000

/**
 * Repeats a question about a payment that met no answer: the buyer may have paid by now. Answers null when the server
 * refuses, undefined when nobody knows.
 */
export async function untilAnswered<Result>(ask: () => Promise<Result>): Promise<Result | null | undefined> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await ask()
    } catch (error) {
      crash.recordError(error)
      if ((error as ApiError).reason) return null
      if (attempt === ATTEMPTS) return undefined
      await new Promise((resolve) => setTimeout(resolve, PAUSE))
    }
  }
}
