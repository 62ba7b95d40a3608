import { StatusBar } from 'react-native'

import { RemoteConfigContextProvider } from '#/app/config/remoteConfig'
import { useParam } from '#/data/store'
import { CustomToast, SnackbarHost } from '#/design/toast'
import { COLORS } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'

import { useIdentifiedUser, useLaunchTasks, useSettingsRetry } from './launchTasks'
import { useDynamicLinks } from './links'
import { MainStack } from './MainStack'

/** Who logs out or deletes the account can do nothing else until the app restarts. */
const Farewell = () => <VelmoLoader isVisible={useParam('logoutLoading') ?? false} />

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
