/** The package comes without types; these are the parts that the app uses. */
declare module 'react-native-freshchat-sdk' {
  // The methods that take this return nothing, so a `catch` on them can't replace it.
  type OnError = (error: { module: string; errorMessage: string }) => void

  export class FreshchatConfig {
    /**
     * The other settings aren't arguments here: they are set on the object before `init` gets it.
     */
    constructor(appId: string, appKey: string)
    domain: string | null
    teamMemberInfoVisible: boolean
    cameraCaptureEnabled: boolean
    gallerySelectionEnabled: boolean
    responseExpectationEnabled: boolean
    showNotificationBanner: boolean
  }

  export class FreshchatUser {
    firstName: string | null
    lastName: string | null
    email: string | null
    phone: string | null
    phoneCountryCode: string | null
  }

  export const Freshchat: {
    init: (config: FreshchatConfig) => void
    /**
     * The restore id is Freshchat's own and brings back earlier conversations; null stands for a
     * user without one.
     */
    identifyUser: (externalId: string, restoreId: string | null, onError: OnError) => void
    setUser: (user: FreshchatUser, onError: OnError) => void
    /**
     * Values are strings only, so a number or a boolean has to be converted first.
     */
    setUserProperties: (properties: Record<string, string>, onError: OnError) => void
    notifyAppLocaleChange: () => void
    setPushRegistrationToken: (token: string) => void
    resetUser: () => void
    showConversations: () => void
  }
}
