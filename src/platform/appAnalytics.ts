import type { EventProperties } from './analytics'
import { record } from './recorder'

export const appAnalytics = {
  async logEvent(name: string, parameters?: EventProperties) {
    record('appAnalytics', 'logEvent', name, parameters)
  },
}
