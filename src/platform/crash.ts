import { quietly } from './quietly'
import { record } from './recorder'
import { sdk } from './sdk'

const KEPT = 200

/** The latest log lines, oldest first. */
export const logs: string[] = []

const service = sdk.crashlytics

/** Crash reporting. Tokens, card data and bank accounts never go here. */
export const crash = {
  recordError(error: unknown) {
    record('crash', 'recordError', error instanceof Error ? `${error.name}: ${error.message}` : error)
    const shown = error instanceof Error ? error : new Error(String(error))
    void quietly(() => service?.recordError(service.getCrashlytics(), shown))
  },
  log(line: string) {
    logs.push(line)
    if (logs.length > KEPT) logs.shift()
    record('crash', 'log', line)
    void quietly(() => service?.log(service.getCrashlytics(), line))
  },
  setAttributes(attributes: Record<string, string>) {
    record('crash', 'setAttributes', attributes)
    void quietly(() => service?.setAttributes(service.getCrashlytics(), attributes))
  },
}
