/*
 * Passes the app's user, language and push token to the Freshchat SDK and opens its conversations.
 * The functions note their call with `record` and then reach the SDK through `tell`, so the calls
 * can be followed even where the package isn't loaded. Apart from `initFreshChat`, they do nothing
 * unless the platform is 'ios'.
 */
import { config } from './config'
import { crash } from './crash'
import { platformName } from './device'
import { quietly } from './quietly'
import { record } from './recorder'
import { sdk } from './sdk'

/** The chat with the support team. Only iPhones offer it. */
const SERVICE = 'supportChat'
const offered = platformName === 'ios'

const CONFIGURATION = {
  appId: config.FRESHCHAT_APP_ID ?? '',
  appKey: config.FRESHCHAT_APP_KEY ?? '',
  domain: config.FRESHCHAT_DOMAIN ?? null,
  teamMemberInfoVisible: true,
  cameraCaptureEnabled: true,
  gallerySelectionEnabled: true,
  responseExpectationEnabled: true,
  showNotificationBanner: true,
}

type ChatUser = {
  firstName: string
  lastName?: string
  email?: string
  phoneCountryCode: string
  phone: string
  userId: string
  userProperties?: Record<string, string>
}

export function initFreshChat() {
  record(SERVICE, 'init', CONFIGURATION)
  tell(({ Freshchat, FreshchatConfig }) => {
    // The id and the key go to the constructor; the other settings are copied onto the object it
    // makes.
    const { appId, appKey, ...settings } = CONFIGURATION
    Freshchat.init(Object.assign(new FreshchatConfig(appId, appKey), settings))
  })
}

export function addFreshChatUserInfo({ userId, userProperties, ...user }: ChatUser) {
  if (!offered) return
  record(SERVICE, 'identifyUser', userId)
  record(SERVICE, 'setUser', user)
  if (userProperties) record(SERVICE, 'setUserProperties', userProperties)
  tell(({ Freshchat, FreshchatUser }) => {
    // The SDK hands these failures to a callback and doesn't throw them, so `quietly` can't catch
    // them. The error reads like 'setUser: no account'.
    const onError: Parameters<typeof Freshchat.setUser>[1] = ({ module, errorMessage }) =>
      crash.recordError(new Error(`${module}: ${errorMessage}`))
    Freshchat.identifyUser(userId, null, onError)
    Freshchat.setUser(Object.assign(new FreshchatUser(), user), onError)
    if (userProperties) Freshchat.setUserProperties(userProperties, onError)
  })
}

export function notifyAppLocaleChange() {
  if (!offered) return
  record(SERVICE, 'localeChanged')
  tell(({ Freshchat }) => Freshchat.notifyAppLocaleChange())
}

export function registerForPushNotifications(deviceToken: string) {
  // An empty token is neither recorded nor registered.
  if (!offered || !deviceToken) return
  record(SERVICE, 'registerPushToken')
  tell(({ Freshchat }) => Freshchat.setPushRegistrationToken(deviceToken))
}

export function resetUserData() {
  if (!offered) return
  record(SERVICE, 'resetUser')
  tell(({ Freshchat }) => Freshchat.resetUser())
}

export function showConversations() {
  if (!offered) return
  record(SERVICE, 'showConversations')
  tell(({ Freshchat }) => Freshchat.showConversations())
}

/**
 * Skips the call where the package isn't loaded, and records whatever the call throws, so callers
 * need no `try`. As a `const` it exists only once this module has loaded, so nothing above may
 * call it during loading.
 */
const tell = (call: (service: NonNullable<typeof sdk.freshchat>) => void) =>
  void quietly(() => sdk.freshchat && call(sdk.freshchat), crash.recordError)
