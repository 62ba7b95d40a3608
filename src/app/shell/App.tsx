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

/** Who logs out or deletes the account can do nothing else until the app restarts, unless they have to sign in for it. */
function Farewell() {
  const isLeaving = useParam('logoutLoading') ?? false
  const isAsked = useSyncExternalStore(watchRoutes, isSigningIn)
  return <VelmoLoader isVisible={isLeaving && !isAsked} />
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
