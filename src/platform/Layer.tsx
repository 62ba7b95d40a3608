import type { ReactNode } from 'react'
import { Modal } from 'react-native'

export type LayerProps = {
  onBack?: () => void
  /** What a browser calls the layer. Phones read the first element in it. */
  accessibilityLabel?: string
  children: ReactNode
}

/** A modal window, above the screens and the layers that opened before it. */
export const Layer = ({ onBack, children }: LayerProps) => (
  <Modal visible transparent statusBarTranslucent navigationBarTranslucent onRequestClose={() => onBack?.()}>
    {children}
  </Modal>
)
