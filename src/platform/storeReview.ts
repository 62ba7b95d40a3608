import { hasAction, requestReview } from 'expo-store-review'

import { config } from './config'
import { crash } from './crash'

/** Asks for a rating in the app's store. Only the store's own build names its environment with a capital. */
export async function askForReview() {
  if (config.ENVIRONMENT !== 'Production') return
  try {
    if (await hasAction()) await requestReview()
  } catch (error) {
    crash.recordError(error)
  }
}
