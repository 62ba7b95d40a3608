import { config } from './config'
import { crash } from './crash'
import { quietly } from './quietly'
import { record } from './recorder'
import { sdk } from './sdk'

export type EventProperties = Record<string, unknown>

const client = sdk.mixpanel && new sdk.mixpanel.Mixpanel(config.MIXPANEL_KEY ?? '', true)
const tell = (call: () => unknown) => void quietly(call, crash.recordError)

/** Product analytics. */
export const mixpanel = {
  track(event: string, properties?: EventProperties) {
    record('mixpanel', 'track', event, properties)
    tell(() => client?.track(event, properties))
  },
  identify(userId: string) {
    record('mixpanel', 'identify', userId)
    tell(() => client?.identify(userId))
  },
  /** Later events belong to nobody. */
  reset() {
    record('mixpanel', 'reset')
    tell(() => client?.reset())
  },
  getPeople: () => ({
    set(property: string, value: string) {
      record('mixpanel', 'people.set', property, value)
      tell(() => client?.getPeople().set(property, value))
    },
  }),
  setLoggingEnabled(enabled: boolean) {
    record('mixpanel', 'setLoggingEnabled', enabled)
    tell(() => client?.setLoggingEnabled(enabled))
  },
}

record('mixpanel', 'init', { token: config.MIXPANEL_KEY, trackAutomaticEvents: true })
tell(() => client?.init())
