import { useEffect, useId, useRef } from 'react'
import { Modal } from 'react-native'

import type { LayerProps } from './Layer'

/** A layer without a label of its own is named by its first heading. */
export function Layer({ onBack, accessibilityLabel, children }: LayerProps) {
  const dialog = useRef<HTMLElement>(null)
  const id = useId()

  useEffect(() => {
    const heading = dialog.current?.querySelector('[role="heading"]')
    if (accessibilityLabel || !heading) return
    if (!heading.id) heading.id = id
    dialog.current?.setAttribute('aria-labelledby', heading.id)
  })

  return (
    <Modal
      ref={dialog as never}
      visible
      transparent
      aria-label={accessibilityLabel}
      onRequestClose={() => onBack?.()}
    >
      {children}
    </Modal>
  )
}
