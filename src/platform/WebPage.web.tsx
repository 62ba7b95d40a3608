import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'

import type { WebPageProps } from './WebPage'

export function WebPage({ uri, title, testID, onMessage, onAddress, onLoad, onError, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  // A frame's page belongs to somebody else: nobody may move it from here.
  useImperativeHandle(ref, () => ({ goBack: () => {}, stopLoading: () => {} }))

  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source !== frame.current?.contentWindow) return
    if (typeof data === 'string') onMessage?.(data)
    // A frame doesn't tell where its page moves to, so the marketplace's pages send their address.
    else if (typeof data?.address === 'string') onAddress?.(data.address)
  })
  useEffect(() => {
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [])

  const fail = useEffectEvent(() => onError?.())
  useEffect(() => {
    const asked = new AbortController()
    // A frame loads whatever comes, an error too. Of other sites only a broken connection can be told.
    fetch(uri, { mode: 'no-cors', signal: asked.signal }).then(
      ({ ok, type }) => (ok || type === 'opaque' ? undefined : fail()),
      () => asked.signal.aborted || fail(),
    )
    return () => asked.abort()
  }, [uri])

  return (
    <iframe
      ref={frame}
      data-testid={testID}
      title={title}
      src={uri}
      onLoad={onLoad}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  )
}
