import { mixpanel } from '#/platform/analytics'
import { setUserLogout } from '#/platform/engagement'
import { restartApp } from '#/platform/restart'
import { resetUserData } from '#/platform/supportChat'

import { removeUser } from './storedUser'

/** Signs the user out on this device. The restart rebuilds everything that still knew them. */
export async function endSession() {
  resetUserData()
  setUserLogout()
  mixpanel.reset()
  await removeUser()
  await restartApp()
}
