import { restartApp } from '#/platform/restart'

import { removeUser } from './storedUser'

/** Signs the user out on this device. The restart rebuilds everything that still knew them. */
export async function endSession() {
  await removeUser()
  await restartApp()
}
