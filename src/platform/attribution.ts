import type { config } from './config'
import { record } from './recorder'

/** The build key that holds an event's token. */
export type AttributionEvent = Extract<keyof typeof config, `ADJUST_EVENT_${string}`>

export type AttributionDetails = {
  callbackId: string
  revenue?: { amount: number; currency: string }
  transactionId?: string
}

/** Which campaign brought a user, and what came of it. */
export const attribution = {
  start: (options: { environment: 'production' | 'sandbox'; logLevel: 'debug' | 'verbose' }) =>
    record('attribution', 'start', options),
  requestTrackingAuthorization: () => record('attribution', 'requestTrackingAuthorization'),
  track: (event: AttributionEvent, details: AttributionDetails) =>
    record('attribution', 'track', event, details),
}
