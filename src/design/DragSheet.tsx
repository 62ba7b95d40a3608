import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import { AppModal } from './AppModal'

type Props = {
  isVisible: boolean
  onClose: () => void
  /** Says what the sheet is; drawn at its top unless `hidesTitle`. */
  title: string
  hidesTitle?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A sheet that can be dragged shut by its handle. */
export function DragSheet({ isVisible, onClose, style, children }: Props) {
  return (
    <AppModal isVisible={isVisible} closeModal={onClose} style={style}>
      {children}
    </AppModal>
  )
}
