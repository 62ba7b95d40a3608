import { useRef, useState } from 'react'

import { updateSelling } from '#/data/actions'
import { postProductStatus } from '#/data/drafts'
import { store, useParam } from '#/data/store'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'
import { crash } from '#/platform/crash'
import type { LocalFile } from '#/platform/filePart'
import { openAppSettings } from '#/platform/permissions'
import { askForCamera, choosePhotos, type Picked, shrinkPhoto, takePhoto } from '#/platform/photos'

import { addPhoto, type PhotoList, removePhoto, SLOTS } from './slots'

const NONE: PhotoList = []

const showNoAccess = (message: string) =>
  showAlert('', message, [
    { text: translate('cancel'), style: 'cancel' },
    { text: translate('openSettings'), onPress: () => void openAppSettings() },
  ])

/** For a camera or a library that failed. */
export function showFailure(error: unknown) {
  crash.recordError(error)
  openToast(error instanceof Error ? error.message : String(error))
}

const current = () => store.getState().params.selling
const keepPhotos = (photos: PhotoList) => void store.dispatch(updateSelling({ photos: [...photos] }))

/**
 * Shrinks photos for the open draft, also after the seller has gone back, until it is posted or another one is opened.
 * Resolves with those that it has taken.
 */
async function place(picked: readonly Picked[], side?: number, showAwaited = (_count: number) => {}) {
  const { key } = current()
  const placed: LocalFile[] = []
  for (const [index, photo] of picked.entries()) {
    showAwaited(picked.length - index)
    try {
      const shrunk = await shrinkPhoto(photo, side)
      const isPosted = ['loading', 'success'].includes(postProductStatus(store.getState().params))
      if (isPosted || current().key !== key) break
      keepPhotos(addPhoto(current().photos ?? NONE, shrunk))
      placed.push(shrunk)
    } catch (error) {
      crash.recordError(error)
      openToast(translate('photoUnreadable'), 'e')
    }
  }
  return placed
}

/** The photos of the draft, each shrunk on the device and shown as soon as it is. */
export function usePhotos() {
  const photos = useParam('selling').photos ?? NONE
  const [awaited, setAwaited] = useState(0)
  // Two batches at once would mix their photos.
  const isBusy = useRef(false)

  async function add(pick: () => Promise<Picked[] | undefined>, noAccess: string) {
    if (isBusy.current) return
    isBusy.current = true
    // How many there are shows once they are picked.
    setAwaited(1)
    try {
      const picked = await pick()
      if (picked) await place(picked, undefined, setAwaited)
      else showNoAccess(noAccess)
    } catch (error) {
      showFailure(error)
    }
    isBusy.current = false
    setAwaited(0)
  }

  return {
    photos,
    /** The number of photos on their way. */
    awaited,
    addFromLibrary: () =>
      add(() => choosePhotos(SLOTS - photos.length), translate('velmoNotHaveAccessToYourPhotos')),
    addFromCamera: () => add(takePhoto, translate('velmoNotHaveAccessToYourCamera')),
    /** For the in-app camera: whether the seller gives access to it. Who has refused reads where to change that. */
    async mayCapture() {
      const access = await askForCamera().catch(showFailure)
      if (access === 'refused') showNoAccess(translate('velmoNotHaveAccessToYourCamera'))
      return access === 'granted'
    },
    addCaptured: async (photo: Picked) => (await place([photo], 400))[0],
    remove: (photo: LocalFile) => keepPhotos(removePhoto(current().photos ?? NONE, photo)),
  }
}
