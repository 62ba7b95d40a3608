import { QueryClientProvider } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { ErrorBoundary } from 'react-error-boundary'
import { StyleSheet } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { ScreenError } from '#/app/components/ScreenBoundary'
import { SignInGate } from '#/app/components/SignInGate'
import { RegionConfigContextProvider } from '#/app/config/regionConfig'
import { requestSettings } from '#/data/actions'
import { queryClient } from '#/data/queryClient'
import { readUser } from '#/data/storedUser'
import { withTimeout } from '#/data/withTimeout'
import '#/design/fonts'
import { homeQuery } from '#/features/catalogue/home/useHomeQuery'
import { crash } from '#/platform/crash'
import { rootDirection } from '#/platform/direction'
import { doubleTapGuard } from '#/platform/doubleTap'
import { GestureRoot } from '#/platform/gestures'
import { KeyboardProvider } from '#/platform/keyboard'
import { readPushToken } from '#/platform/push'
import { restartApp } from '#/platform/restart'
import '#/platform/mouseDrag'
import { keepSplash } from '#/platform/splash'
import { windowMetrics } from '#/platform/window'

import { App } from './App'
import { type Launch, startUp } from './startUp'

keepSplash()

/** Renders nothing, under the splash screen, until the start-up has finished. */
export function Root() {
  const [launch, setLaunch] = useState<Launch>()
  useEffect(() => {
    void start().then(setLaunch)
  }, [])
  if (!launch) return null

  return (
    <GestureRoot {...rootDirection} {...doubleTapGuard} style={styles.screen}>
      <SafeAreaProvider initialMetrics={windowMetrics}>
        <ErrorBoundary onError={crash.recordError} fallback={<ScreenError onRetry={() => restartApp()} />}>
          <KeyboardProvider>
            <QueryClientProvider client={queryClient}>
              <Provider store={launch.store}>
                <RegionConfigContextProvider countryCode={launch.countryCode}>
                  <SignInGate>
                    <App isKnownUser={launch.isKnownUser} launchURL={launch.launchURL} />
                  </SignInGate>
                </RegionConfigContextProvider>
              </Provider>
            </QueryClientProvider>
          </KeyboardProvider>
        </ErrorBoundary>
      </SafeAreaProvider>
    </GestureRoot>
  )
}

/** Requests the settings first, since prices and images depend on them. */
async function start() {
  const launch = await startUp()
  launch?.store.dispatch(requestSettings())
  if (launch?.isKnownUser) void queryClient.prefetchQuery(homeQuery)
  // Each request reads the storage before it leaves, and would wait until the first screen is rendered.
  await withTimeout(Promise.all([readUser(), readPushToken()]), undefined)
  return launch
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
