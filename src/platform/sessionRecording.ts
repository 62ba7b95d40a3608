import { config } from './config'
import { record } from './recorder'

const SERVICE = 'sessionRecording'

/** Records the screen, so that the team sees where people get stuck. Screens with private data stop it. */
export const sessionRecording = {
  setup() {
    record(SERVICE, 'setProjectKey', config.SMART_LOCK_KEY)
    record(SERVICE, 'setAdaptiveFrameRate', false)
  },
  start: () => record(SERVICE, 'start'),
  stop: () => record(SERVICE, 'stop'),
  trackEvent: (event: string) => record(SERVICE, 'trackEvent', event),
}
