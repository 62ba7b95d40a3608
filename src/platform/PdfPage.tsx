import { View } from 'react-native'

import type { WebPageProps } from './WebPage'

type Props = Pick<WebPageProps, 'uri' | 'title' | 'testID' | 'onError'>

/** A PDF inside a screen, which Android's web view can't draw. */
export function PdfPage({ uri, title, testID, onError }: Props) {
  // Required with the first document, since few people open one.
  const Pdf = (require('react-native-pdf') as typeof import('react-native-pdf')).default
  return (
    <View testID={testID} accessibilityLabel={title} style={{ flex: 1 }}>
      {/* By default the library accepts any certificate. */}
      <Pdf source={{ uri, cache: true }} trustAllCerts={false} onError={onError} style={{ flex: 1 }} />
    </View>
  )
}
