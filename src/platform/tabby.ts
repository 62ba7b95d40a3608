import { config } from './config'
import { record } from './recorder'

/** The instalment provider whose checkout runs inside the app. */
export const tabby = { setup: () => record('tabby', 'setApiKey', config.TABBY_API_KEY) }
