import { restartApp } from '#/platform/restart'
import { removeKey } from '#/platform/storage'

/** Signs the user out on this device. The restart rebuilds everything that still knew them. */
export async function endSession() {
  await removeKey('USER')
  await restartApp()
}
