import { mixpanel } from '#/platform/analytics'
import { setUserLogout } from '#/platform/engagement'
import { restartApp } from '#/platform/restart'
import { asyncRead, asyncWrite, removeKey } from '#/platform/storage'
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

const IS_LOST = 'isSessionLost'

/** For a session that the server has ended. Its owner didn't ask to leave, so the restarted app opens the sign-in. */
export async function loseSession() {
  await asyncWrite(IS_LOST, true)
  await endSession()
}

/** True once after a session was lost. */
export async function takeLostSession() {
  const isLost = await asyncRead(IS_LOST, false)
  if (isLost) await removeKey(IS_LOST)
  return isLost
}
