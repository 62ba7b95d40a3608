import { WebView } from 'react-native-webview'

export type WebPageProps = {
  uri: string
  /** What the page is, for those who can't see it. */
  title: string
  testID?: string
}

/** A page of the web inside a screen. */
export function WebPage({ uri, title, testID }: WebPageProps) {
  return <WebView testID={testID} accessibilityLabel={title} source={{ uri }} />
}
