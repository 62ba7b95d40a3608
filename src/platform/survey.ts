import { config } from './config'
import { record } from './recorder'

/** Surveys inside the app. `hook` identifies the user, after which the service may show them one. */
export const Satismeter = {
  hook: (userId: string, traits: { name: string; mobileNumber: string }) =>
    record('survey', 'hook', userId, config.SATISMETER_WRITE_KEY, traits),
}
