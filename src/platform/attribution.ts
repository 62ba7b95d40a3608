import { config, isProduction } from './config'
import { crash } from './crash'
import { platformName } from './device'
import { quietly } from './quietly'
import { record } from './recorder'
import { sdk } from './sdk'

/** Attribution: which campaign brought a user, and what they did afterwards. */
const SERVICE = 'attribution'

const CALLBACK_ID = platformName === 'ios' ? 'Velmo-IOS' : 'Velmo-ANDROID'

type Event = Extract<keyof typeof config, `ADJUST_EVENT_${string}`>
type Revenue = { transactionId: string; amount: number; currency: string }

/** Starts the service. Events sent earlier are lost. */
export function adjustHelper() {
  record(SERVICE, 'start', {
    appToken: config.ADJUST_APP_TOKEN,
    environment: isProduction ? 'production' : 'sandbox',
    logLevel: isProduction ? 'debug' : 'verbose',
  })
  tell(({ Adjust, AdjustConfig }) => {
    const { EnvironmentProduction, EnvironmentSandbox, LogLevelDebug, LogLevelVerbose } = AdjustConfig
    const settings = new AdjustConfig(
      config.ADJUST_APP_TOKEN ?? '',
      isProduction ? EnvironmentProduction : EnvironmentSandbox,
    )
    settings.setLogLevel(isProduction ? LogLevelDebug : LogLevelVerbose)
    Adjust.initSdk(settings)
  })
}

/** Asks on iPhones whether the user may be tracked. */
export function requestTrackingAuthorization() {
  record(SERVICE, 'requestTrackingAuthorization')
  tell(({ Adjust }) => Adjust.requestAppTrackingAuthorization(() => {}))
}

function track(event: Event, revenue?: Revenue) {
  record(SERVICE, 'track', event, { token: config[event], callbackId: CALLBACK_ID, ...revenue })
  tell(({ Adjust, AdjustEvent }) => {
    const sent = new AdjustEvent(config[event] ?? '')
    sent.setCallbackId(CALLBACK_ID)
    if (revenue) {
      sent.setRevenue(revenue.amount, revenue.currency)
      sent.setTransactionId(revenue.transactionId)
    }
    Adjust.trackEvent(sent)
  })
}

const tell = (call: (service: NonNullable<typeof sdk.adjust>) => void) =>
  void quietly(() => sdk.adjust && call(sdk.adjust), crash.recordError)

export const trackInstall = () => track('ADJUST_EVENT_INSTALL')
export const trackSignUp = () => track('ADJUST_EVENT_SIGN_UP')
export const trackClickBuy = () => track('ADJUST_EVENT_CLICK_BUY')
export const trackClickPurchase = () => track('ADJUST_EVENT_CLICK_PURCHASE')
export const trackOpenProductDetails = () => track('ADJUST_EVENT_OPEN_PRODUCT_DETAILS')
export const trackProductListingCategorySelected = () => track('ADJUST_EVENT_LISTING_CATEGORY_SELECTED')
export const trackProductListingCompleted = () => track('ADJUST_EVENT_LISTING_COMPLETED')
export const trackSuccessfulPayment = () => track('ADJUST_EVENT_SUCCESSFUL_PAYMENT')
export const trackFailedPayment = () => track('ADJUST_EVENT_FAILED_PAYMENT')
export const trackPendingPayment = () => track('ADJUST_EVENT_PENDING_PAYMENT')
export const trackRevenue = (transactionId: string, amount: number, currency: string) =>
  track('ADJUST_EVENT_REVENUE', { transactionId, amount, currency })
