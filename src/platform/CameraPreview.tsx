import type { ComponentType, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import type { Picked } from './photos'

export type CameraRef = { capture: () => Promise<Picked | undefined> }
export type CameraPreviewProps = {
  ref: Ref<CameraRef>
  /** The camera didn't start, or stopped. */
  onMountError: (error: Error) => void
  style: StyleProp<ViewStyle>
}

/**
 * What the back camera sees: nothing before the user has given access to it. Android and browsers take photos with the
 * system's own camera instead.
 */
export const CameraPreview: ComponentType<CameraPreviewProps> | undefined = undefined
