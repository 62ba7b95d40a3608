import { CameraView } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'

import type { CameraPreviewProps } from './CameraPreview'

export function CameraPreview({ ref, onMountError, style }: CameraPreviewProps) {
  const camera = useRef<CameraView>(null)
  const isReady = useRef(false)
  useImperativeHandle(ref, () => ({
    async capture() {
      // The package takes no photo before its session runs.
      if (!isReady.current) return undefined
      const photo = await camera.current?.takePictureAsync({ quality: 1, shutterSound: false })
      return photo && { uri: photo.uri, width: photo.width, height: photo.height, name: 'capture.jpg' }
    },
  }))
  return (
    <CameraView
      ref={camera}
      facing="back"
      flash="off"
      onCameraReady={() => (isReady.current = true)}
      onMountError={({ message }) => onMountError(new Error(message))}
      style={style}
    />
  )
}
