import { View } from 'react-native'

import type { WebPageProps } from './WebPage'

/** A PDF inside a screen, which Android's web view can't draw. */
export function PdfPage({ uri, title, testID }: WebPageProps) {
  // Loaded with the first document: few people open one.
  const Pdf = (require('react-native-pdf') as typeof import('react-native-pdf')).default
  return (
    <View testID={testID} accessibilityLabel={title} style={{ flex: 1 }}>
      <Pdf source={{ uri, cache: true }} style={{ flex: 1 }} />
    </View>
  )
}
