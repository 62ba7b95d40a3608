import { useEffect, useEffectEvent, useState } from 'react'

import { fetchPdf } from './fetchPdf'
import { PdfPage, type PdfPageProps } from './PdfPage'
import { temporaryPdf } from './temporaryPdf'

type Props = PdfPageProps & { headers: Record<string, string> }

/** A PDF that needs a token. It is for this user alone, so nothing of it stays on the device once it is closed. */
export function FetchedPdf({ uri, headers, ...page }: Props) {
  const [fetched, setFetched] = useState<string>()
  const read = useEffectEvent(() => fetchPdf(uri, headers))
  const fail = useEffectEvent(() => page.onError?.())

  useEffect(() => {
    let file: ReturnType<typeof temporaryPdf> | undefined
    let isShown = true
    read()
      .then((bytes) => {
        if (!isShown) return
        file = temporaryPdf(bytes)
        setFetched(file.uri)
      })
      .catch(() => isShown && fail())
    return () => {
      isShown = false
      file?.remove()
    }
  }, [uri])

  return fetched && <PdfPage {...page} uri={fetched} />
}
