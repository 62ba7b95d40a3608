import { ActivityIndicator, View } from 'react-native'

import type { WebPageProps } from './WebPage'

export type PdfPageProps = Pick<WebPageProps, 'uri' | 'title' | 'testID' | 'onLoad' | 'onError'>

/** A PDF inside a screen, which Android's web view can't draw. */
export function PdfPage({ uri, title, testID, onLoad, onError }: PdfPageProps) {
  // Required with the first document, since few people open one.
  const Pdf = (require('react-native-pdf') as typeof import('react-native-pdf')).default
  return (
    <View testID={testID} accessibilityLabel={title} style={{ flex: 1 }}>
      <Pdf
        // Its cache never asks for a newer document, nor for a whole one in place of a broken one.
        source={{ uri, cache: false }}
        // By default the library accepts any certificate.
        trustAllCerts={false}
        // By default it writes "0.00%".
        renderActivityIndicator={() => <ActivityIndicator size="large" />}
        onLoadComplete={onLoad}
        onError={onError}
        style={{ flex: 1 }}
      />
    </View>
  )
}
