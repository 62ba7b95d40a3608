import { CameraView } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'

import type { CameraPreviewProps } from './CameraPreview'

export function CameraPreview({ ref, style }: CameraPreviewProps) {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(ref, () => ({
    async capture() {
      const photo = await camera.current?.takePictureAsync({ quality: 1, shutterSound: false })
      return photo && { uri: photo.uri, width: photo.width, height: photo.height, name: 'capture.jpg' }
    },
  }))
  return <CameraView ref={camera} facing="back" flash="off" style={style} />
}
