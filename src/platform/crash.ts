import { record } from './recorder'

const KEPT = 200

/** The latest log lines, oldest first. */
export const logs: string[] = []

/** Crash reporting. Tokens, card data and bank accounts never go here. */
export const crash = {
  recordError(error: unknown) {
    record('crash', 'recordError', error instanceof Error ? `${error.name}: ${error.message}` : error)
  },
  log(line: string) {
    logs.push(line)
    if (logs.length > KEPT) logs.shift()
    record('crash', 'log', line)
  },
  setAttributes(attributes: Record<string, string>) {
    record('crash', 'setAttributes', attributes)
  },
}
