import type { EventProperties } from './analytics'
import { quietly } from './quietly'
import { record } from './recorder'
import { sdk } from './sdk'

const service = sdk.analytics

/** Sends an event to the app analytics, which also see installs and crashes. */
export function logCustomEvent(name: string, parameters?: EventProperties) {
  record('appAnalytics', 'logEvent', name, parameters)
  void quietly(() => service?.logEvent(service.getAnalytics(), name, parameters))
}
