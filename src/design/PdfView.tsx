import { useState } from 'react'
import Animated, { FadeIn } from 'react-native-reanimated'

import { FetchedPdf } from '#/platform/FetchedPdf'
import { PdfPage, type PdfPageProps } from '#/platform/PdfPage'

import { ListEmptyComponent } from './ListEmptyComponent'

type Props = PdfPageProps & {
  /** For a document that needs a token. */
  headers?: Record<string, string>
}

/** A PDF inside a screen. One that doesn't load says so, and is asked for again at a press. */
export function PdfView({ headers, onError, ...props }: Props) {
  const [hasFailed, setFailed] = useState(false)

  function fail() {
    setFailed(true)
    onError?.()
  }

  if (hasFailed) return <ListEmptyComponent noAnswer onPress={() => setFailed(false)} />
  return (
    <Animated.View entering={FadeIn.duration(250)} style={{ flex: 1 }}>
      {headers ? (
        <FetchedPdf {...props} headers={headers} onError={fail} />
      ) : (
        <PdfPage {...props} onError={fail} />
      )}
    </Animated.View>
  )
}
