import { record } from './recorder'

export type ChatOptions = {
  teamMemberInfoVisible: boolean
  cameraCaptureEnabled: boolean
  gallerySelectionEnabled: boolean
  responseExpectationEnabled: boolean
  notificationBannerEnabled: boolean
}

export type ChatUser = {
  firstName: string
  lastName?: string
  email?: string
  phoneCountryCode: string
  phone: string
}

/** The chat with the support team. */
export const supportChat = {
  init: (options: ChatOptions) => record('supportChat', 'init', options),
  identifyUser: async (userId: string) => record('supportChat', 'identifyUser', userId),
  setUser: async (user: ChatUser) => record('supportChat', 'setUser', user),
  setUserProperties: async (properties: Record<string, string>) =>
    record('supportChat', 'setUserProperties', properties),
  notifyLocaleChange: () => record('supportChat', 'notifyLocaleChange'),
  registerPushToken: (_token: string) => record('supportChat', 'registerPushToken'),
  resetUser: () => record('supportChat', 'resetUser'),
  showConversations: () => record('supportChat', 'showConversations'),
}
