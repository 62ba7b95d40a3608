import { record } from './recorder'

/** Crash reporting. Tokens, card data and bank accounts never go here. */
export const crash = {
  recordError(error: unknown) {
    record('crash', 'recordError', error instanceof Error ? `${error.name}: ${error.message}` : error)
  },
  log(line: string) {
    record('crash', 'log', line)
  },
  setAttributes(attributes: Record<string, string>) {
    record('crash', 'setAttributes', attributes)
  },
}
