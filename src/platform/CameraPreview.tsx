import type { ComponentType, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import type { Picked } from './photos'

export type CameraRef = { capture: () => Promise<Picked | undefined> }
export type CameraPreviewProps = { ref: Ref<CameraRef>; style: StyleProp<ViewStyle> }

/** What the back camera sees. Android and browsers take photos with the system's own camera instead. */
export const CameraPreview: ComponentType<CameraPreviewProps> | undefined = undefined
