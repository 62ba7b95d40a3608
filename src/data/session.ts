import { closeScreens, navigate, navigationRef } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { setUserLogout } from '#/platform/engagement'
import { restartApp } from '#/platform/restart'
import { resetUserData } from '#/platform/supportChat'

import { removeUser, updateUser } from './storedUser'

/** Signs the user out on this device. */
export async function endSession() {
  await removeUser()
  await startAnew()
}

/** The restart rebuilds everything that still knew the last user. */
export async function startAnew() {
  resetUserData()
  setUserLogout()
  mixpanel.reset()
  goOn = undefined
  await restartApp()
}

/** Set while the server has ended the session, and its owner isn't back yet. */
let goOn: (() => void) | undefined

/**
 * For a session that the server has ended. Its owner didn't ask to leave: every screen stays as it is below the
 * sign-in. Resolves once they are back. For a guest, or somebody else, the app starts anew.
 */
export async function loseSession() {
  await updateUser({ accessToken: '', refreshToken: '', token: '' })
  const isBack = new Promise<void>((resolve) => (goOn = resolve))
  askToSignInAgain()
  return isBack
}

/** Whoever took this long to sign in again no longer expects what they had pressed before to be paid or sent. */
export const isForgotten = (pressedAt: number) => Date.now() - pressedAt > 10 * 60_000

/** Whether the sign-in is in front. */
export function isSigningIn() {
  const front = navigationRef.isReady() && navigationRef.getCurrentRoute()?.name
  return front === 'PhoneNumberScreen' || front === 'PhoneVerification'
}

/** Opens the sign-in for a lost session, above what a link may have opened since. */
export function askToSignInAgain() {
  if (!goOn || isSigningIn()) return
  closeSignIn()
  navigate('PhoneNumberScreen', { routeName: 'productStack', isSessionOver: true })
}

export const closeSignIn = () => closeScreens('PhoneNumberScreen', 'PhoneVerification')

/** Lets the calls go on that have waited for the sign-in. */
export function resumeSession() {
  goOn?.()
  goOn = undefined
}
