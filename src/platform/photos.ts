import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker'

import type { LocalFile } from './filePart'
import { askFor } from './permissions'

const OPTIONS: ImagePickerOptions = { mediaTypes: 'images', quality: 0.8, exif: false }

export type Picked = { uri: string; width: number; height: number; name: string }

const nameOf = ({ fileName, uri }: ImagePickerAsset, index: number) =>
  fileName ?? (uri.startsWith('data:') ? `photo-${index + 1}.jpg` : (uri.split('/').pop() ?? 'photo.jpg'))

const pickedOf = ({ assets }: ImagePickerResult): Picked[] =>
  (assets ?? []).map((asset, index) => ({
    uri: asset.uri,
    width: asset.width,
    height: asset.height,
    name: nameOf(asset, index),
  }))

/** Photos of the device's library; none when the user thinks better of it, undefined without access. */
export async function choosePhotos(most: number) {
  const access = await askFor(getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync)
  if (access === 'refused') return undefined
  const isMultiple = most > 1
  const picked = await launchImageLibraryAsync({
    ...OPTIONS,
    allowsMultipleSelection: isMultiple,
    selectionLimit: most,
    orderedSelection: isMultiple,
  })
  return pickedOf(picked).slice(0, most)
}

export const askForCamera = () => askFor(getCameraPermissionsAsync, requestCameraPermissionsAsync)

/** A photo taken with the system's camera; none when the user takes none, undefined without access. */
export async function takePhoto() {
  if ((await askForCamera()) === 'refused') return undefined
  return pickedOf(await launchCameraAsync(OPTIONS))
}

/** Shrinks a photo to a JPEG that fits into a square of this size. A smaller one keeps its own. */
export async function shrinkPhoto({ uri, width, height, name }: Picked, side = 1000): Promise<LocalFile> {
  const photo = ImageManipulator.manipulate(uri)
  if (Math.max(width, height) > side) photo.resize(width > height ? { width: side } : { height: side })
  const image = await photo.renderAsync()
  const saved = await image.saveAsync({ compress: 1, format: SaveFormat.JPEG })
  return { uri: saved.uri, mime: 'image/jpeg', name: name.replace(/\.\w+$/, '') + '.jpg' }
}
