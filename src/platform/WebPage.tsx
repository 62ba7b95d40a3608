import { type Ref, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { WebView } from 'react-native-webview'

import { RETURN_SCHEME } from './config'
import { crash } from './crash'
import { openURL } from './linking'
import { quietly } from './quietly'

export type WebPageProps = {
  uri: string
  /** What the page is, for those who can't see it. */
  title: string
  testID?: string
  /** A text that the page posts to the app. */
  onMessage?: (message: string) => void
  /** Each address that the page moves to, and the one by which it leads back to the app. One address may be reported more than once. */
  onAddress?: (address: string) => void
  onLoad?: () => void
  /** The page didn't come. */
  onError?: () => void
  ref?: Ref<WebPageHandle>
}

export type WebPageHandle = {
  /** To the page before, if there is one. */
  goBack: () => void
  stopLoading: () => void
}

/** What a page loads itself. All else is for another app, or for this one. */
const LOADABLE = /^(https?|about|blob|data):/i

/** A page of the web inside a screen. */
export function WebPage({ uri, title, testID, onMessage, onAddress, onLoad, onError, ref }: WebPageProps) {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stopLoading: () => view.current?.stopLoading(),
  }))

  function leave(url: string) {
    if (url.startsWith(`${RETURN_SCHEME}:`)) onAddress?.(url)
    else void quietly(() => openURL(url), crash.recordError)
  }

  return (
    <WebView
      ref={view}
      testID={testID}
      accessibilityLabel={title}
      source={{ uri }}
      // The lenders' pages would know the last buyer again, whoever has signed in since.
      incognito
      // Otherwise the package asks the system for every other address, which iPhones refuse for most.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        if (LOADABLE.test(url)) return true
        leave(url)
        return false
      }}
      // Without this, a link for a new window takes the page's place on iPhones.
      onOpenWindow={({ nativeEvent }) => leave(nativeEvent.targetUrl)}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onNavigationStateChange={({ url }) => onAddress?.(url)}
      onLoad={onLoad}
      onError={onError}
      onHttpError={({ nativeEvent }) => {
        // A provider may send the buyer on to an address that has no page.
        if (nativeEvent.url === uri) onError?.()
      }}
      // Its own text is technical, and English.
      renderError={() => <View />}
    />
  )
}
