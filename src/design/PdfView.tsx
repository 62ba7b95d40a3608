import { type ComponentProps, useState } from 'react'

import { PdfPage } from '#/platform/PdfPage'

import { ListEmptyComponent } from './ListEmptyComponent'

type Props = Omit<ComponentProps<typeof PdfPage>, 'onError'>

/** A PDF inside a screen. One that doesn't load says so, and is asked for again at a press. */
export function PdfView(props: Props) {
  const [hasFailed, setFailed] = useState(false)
  if (hasFailed) return <ListEmptyComponent noAnswer onPress={() => setFailed(false)} />
  return <PdfPage {...props} onError={() => setFailed(true)} />
}
