import { StatusBar } from 'react-native'

import { RemoteConfigContextProvider } from '#/app/config/remoteConfig'
import { CustomToast, SnackbarHost } from '#/design/toast'
import { COLORS } from '#/design/tokens'

import { useIdentifiedUser, useLaunchTasks, useSettingsRetry } from './launchTasks'
import { useDynamicLinks } from './links'
import { MainStack } from './MainStack'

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
      </RemoteConfigContextProvider>
      <SnackbarHost />
      <CustomToast />
    </>
  )
}
