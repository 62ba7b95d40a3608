import { type Ref, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { WebView } from 'react-native-webview'

export type WebPageProps = {
  uri: string
  /** What the page is, for those who can't see it. */
  title: string
  testID?: string
  /** A text that the page posts to the app. */
  onMessage?: (message: string) => void
  /** Each address that the page moves to. One address may be reported more than once. */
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

/** A page of the web inside a screen. */
export function WebPage({ uri, title, testID, onMessage, onAddress, onLoad, onError, ref }: WebPageProps) {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stopLoading: () => view.current?.stopLoading(),
  }))

  return (
    <WebView
      ref={view}
      testID={testID}
      accessibilityLabel={title}
      source={{ uri }}
      // The lenders' pages would know the last buyer again, whoever has signed in since.
      incognito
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
