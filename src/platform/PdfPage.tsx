import { View } from 'react-native'

import type { WebPageProps } from './WebPage'

export type PdfPageProps = Pick<WebPageProps, 'uri' | 'title' | 'testID' | 'onLoad' | 'onError'> & {
  headers?: Record<string, string>
}

/** A PDF inside a screen, which Android's web view can't draw. */
export function PdfPage({ uri, headers, title, testID, onLoad, onError }: PdfPageProps) {
  // Required with the first document, since few people open one.
  const Pdf = (require('react-native-pdf') as typeof import('react-native-pdf')).default
  return (
    <View testID={testID} accessibilityLabel={title} style={{ flex: 1 }}>
      <Pdf
        // A document that needs a token is for this user alone, and isn't kept.
        source={{ uri, headers, cache: !headers }}
        // By default the library accepts any certificate.
        trustAllCerts={false}
        onLoadComplete={onLoad}
        onError={onError}
        style={{ flex: 1 }}
      />
    </View>
  )
}
