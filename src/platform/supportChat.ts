import { config } from './config'
import { platformName } from './device'
import { record } from './recorder'

/** The chat with the support team. Only iPhones offer it. */
const SERVICE = 'supportChat'
const offered = platformName === 'ios'

const CONFIGURATION = {
  appId: config.FRESHCHAT_APP_ID,
  appKey: config.FRESHCHAT_APP_KEY,
  domain: config.FRESHCHAT_DOMAIN,
  teamMemberInfoVisible: true,
  cameraCaptureEnabled: true,
  gallerySelectionEnabled: true,
  responseExpectationEnabled: true,
  showNotificationBanner: true,
}

export type ChatUser = {
  firstName: string
  lastName?: string
  email?: string
  phoneCountryCode: string
  phone: string
  userId: string
  userProperties?: Record<string, string>
}

export const initFreshChat = () => record(SERVICE, 'init', CONFIGURATION)

export function addFreshChatUserInfo({ userId, userProperties, ...user }: ChatUser) {
  if (!offered) return
  record(SERVICE, 'identifyUser', userId)
  record(SERVICE, 'setUser', user)
  if (userProperties) record(SERVICE, 'setUserProperties', userProperties)
}

export function notifyAppLocaleChange() {
  if (offered) record(SERVICE, 'localeChanged')
}

export function registerForPushNotifications(_pushToken: string) {
  if (offered) record(SERVICE, 'registerPushToken')
}

export function resetUserData() {
  if (offered) record(SERVICE, 'resetUser')
}

export function showConversations() {
  if (offered) record(SERVICE, 'showConversations')
}
