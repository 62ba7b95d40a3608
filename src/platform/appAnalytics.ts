import type { EventProperties } from './analytics'
import { record } from './recorder'

/** Sends an event to the app analytics, which also see installs and crashes. */
export function logCustomEvent(name: string, parameters?: EventProperties) {
  record('appAnalytics', 'logEvent', name, parameters)
}
