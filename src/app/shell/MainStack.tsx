import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useLayoutEffect, useRef } from 'react'

import { withBoundary } from '#/app/components/ScreenBoundary'
import { askToSignInAgain } from '#/data/session'
import { registerNext } from '#/data/workers/signin'
import { COLORS } from '#/design/tokens'
import { goBack, navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'
import { onBackPress } from '#/platform/backButton'
import { isRTL } from '#/platform/direction'
import { ignoreSecondTap } from '#/platform/doubleTap'

import { stateOfLaunch, useDynamicShareLink, useOpenPayments, usePathLinks } from './links'
import { usePushMessages } from './notifications'
import { type Route, ROUTES } from './routes'

const Stack = createNativeStackNavigator<RootParams>()

const THEME = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: COLORS.white } }

type Props = { isKnownUser: boolean; launchURL: string | null }

/** Every screen of the app. A first run begins with the welcome screens, unless a link leads elsewhere. */
export function MainStack({ isKnownUser, launchURL }: Props) {
  useBackSteps()
  usePathLinks(launchURL)
  useDynamicShareLink(launchURL)
  useOpenPayments(launchURL)
  usePushMessages()
  const openRoute = useRef<string>(undefined)

  function onStateChange() {
    const route = navigationRef.getCurrentRoute()?.key
    if (route !== openRoute.current) ignoreSecondTap()
    openRoute.current = route
  }

  function onReady() {
    askToSignInAgain()
    void registerNext()
  }

  const names = Object.keys(ROUTES) as (keyof RootParams)[]
  return (
    <NavigationContainer
      ref={navigationRef}
      direction={isRTL ? 'rtl' : 'ltr'}
      theme={THEME}
      documentTitle={{ enabled: false }}
      onReady={onReady}
      onStateChange={onStateChange}
      initialState={stateOfLaunch(launchURL)}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }} screenLayout={withBoundary}>
        {names
          .filter((name) => name !== 'Welcome' || !isKnownUser)
          .map((name) => (
            <Stack.Screen key={name} name={name} {...(ROUTES[name] as Route<typeof name>)} />
          ))}
      </Stack.Navigator>
    </NavigationContainer>
  )
}

/** Registered in a layout effect, before the screens' handlers, and so called after them. */
function useBackSteps() {
  useLayoutEffect(
    () =>
      onBackPress(() => {
        if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
        goBack()
        return true
      }),
    [],
  )
}
