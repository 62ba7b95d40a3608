import { useSyncExternalStore } from 'react'
import { StatusBar } from 'react-native'

import { RemoteConfigContextProvider } from '#/app/config/remoteConfig'
import { isSigningIn } from '#/data/session'
import { useParam } from '#/data/store'
import { CustomToast, SnackbarHost } from '#/design/toast'
import { COLORS } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { navigationRef } from '#/navigation/navigate'

import { useIdentifiedUser, useLaunchTasks, useSettingsRetry } from './launchTasks'
import { useDynamicLinks } from './links'
import { MainStack } from './MainStack'

const watchRoutes = (notify: () => void) => navigationRef.addListener('state', notify)

/**
 * Covers the app while the user logs out or deletes the account, until it restarts. A lost session may need a sign-in for
 * that, which stays free.
 */
function Farewell() {
  const isLeaving = useParam('logoutLoading') ?? false
  const isSignInOpen = useSyncExternalStore(watchRoutes, isSigningIn)
  return <VelmoLoader isVisible={isLeaving && !isSignInOpen} />
}

type Props = { isKnownUser: boolean; launchURL: string | null }

export function App({ isKnownUser, launchURL }: Props) {
  useLaunchTasks()
  useSettingsRetry()
  useIdentifiedUser()
  useDynamicLinks()

  return (
    <>
      <RemoteConfigContextProvider>
        <StatusBar barStyle="dark-content" backgroundColor={COLORS.white} />
        <MainStack isKnownUser={isKnownUser} launchURL={launchURL} />
        <Farewell />
      </RemoteConfigContextProvider>
      <SnackbarHost />
      <CustomToast />
    </>
  )
}
