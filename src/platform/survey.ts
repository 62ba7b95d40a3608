import { config } from './config'
import { record } from './recorder'

/** Surveys inside the app. `hook` says who the user is, after which the service may ask them something. */
export const Satismeter = {
  hook: (userId: string, traits: { name: string; mobileNumber: string }) =>
    record('survey', 'hook', userId, config.SATISMETER_WRITE_KEY, traits),
}
