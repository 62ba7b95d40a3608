import { useEffect, useEffectEvent, useState } from 'react'

import { fetchPdf } from './fetchPdf'
import type { PdfPageProps } from './PdfPage'
import { WebPage } from './WebPage'

/** Browsers render a PDF like any page. */
export function PdfPage({ headers, ...page }: PdfPageProps) {
  return headers ? <FetchedPdf {...page} headers={headers} /> : <WebPage {...page} />
}

/** A frame can't send headers, so the document is fetched for it. */
function FetchedPdf({ uri, headers, ...page }: PdfPageProps) {
  const [fetched, setFetched] = useState<string>()
  const fail = useEffectEvent(() => page.onError?.())
  const read = useEffectEvent(() => fetchPdf(uri, headers))

  useEffect(() => {
    let address: string | undefined
    let isShown = true
    read().then(
      (bytes) => {
        if (!isShown) return
        address = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }))
        setFetched(address)
      },
      () => isShown && fail(),
    )
    return () => {
      isShown = false
      if (address) URL.revokeObjectURL(address)
    }
  }, [uri])

  return fetched && <WebPage {...page} uri={fetched} />
}
