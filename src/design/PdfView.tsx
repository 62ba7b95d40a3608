import { type ComponentProps, useState } from 'react'
import Animated, { FadeIn } from 'react-native-reanimated'

import { PdfPage } from '#/platform/PdfPage'

import { ListEmptyComponent } from './ListEmptyComponent'

/** A PDF inside a screen. One that doesn't load says so, and is asked for again at a press. */
export function PdfView({ onError, ...props }: ComponentProps<typeof PdfPage>) {
  const [hasFailed, setFailed] = useState(false)

  function fail() {
    setFailed(true)
    onError?.()
  }

  if (hasFailed) return <ListEmptyComponent noAnswer onPress={() => setFailed(false)} />
  return (
    <Animated.View entering={FadeIn.duration(250)} style={{ flex: 1 }}>
      <PdfPage {...props} onError={fail} />
    </Animated.View>
  )
}
