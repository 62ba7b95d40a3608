import { config } from './config'
import { record } from './recorder'

export type EventProperties = Record<string, unknown>

/** Product analytics. */
export const mixpanel = {
  track: (event: string, properties?: EventProperties) => record('mixpanel', 'track', event, properties),
  identify: (userId: string) => record('mixpanel', 'identify', userId),
  getPeople: () => ({
    set: (property: string, value: string) => record('mixpanel', 'people.set', property, value),
  }),
  setLoggingEnabled: (enabled: boolean) => record('mixpanel', 'setLoggingEnabled', enabled),
}

record('mixpanel', 'init', { token: config.MIXPANEL_KEY, trackAutomaticEvents: true })
