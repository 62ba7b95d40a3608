import { closeScreens, navigate, navigationRef } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { setUserLogout } from '#/platform/engagement'
import { restartApp } from '#/platform/restart'
import { resetUserData } from '#/platform/supportChat'

import type { Id } from './records'
import { removeUser } from './storedUser'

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

let isBack: Promise<void> | undefined
/** Set while something that the user has asked for waits for them to sign in again. */
let goOn: (() => void) | undefined

/**
 * For a session that the server has ended. Its owner didn't ask to leave: every screen stays as it is below the
 * sign-in. Resolves once they are back. For a guest, or somebody else, the app starts anew.
 */
export async function signInAgain() {
  if (!goOn) isBack = new Promise((resolve) => (goOn = resolve))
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

/** Opens the sign-in for those who wait for it, above what a link may have opened since. */
export function askToSignInAgain() {
  if (!goOn || isSigningIn()) return
  closeSignIn()
  navigate('PhoneNumberScreen', { routeName: 'productStack', isSessionOver: true })
}

export const closeSignIn = () => closeScreens('PhoneNumberScreen', 'PhoneVerification')

/** After a sign-in: lets the calls go on that have waited for it. */
export function resumeSession(userId: Id) {
  goOn?.()
  goOn = undefined
  // What is refused after a long absence is read again, so its refusal comes first.
  setTimeout(tellRenewed, 0, userId)
}

const listeners = new Set<(userId: Id) => unknown>()

/**
 * Calls the listener after each sign-in, also of the same user into an ended session, and when a new token has taken the
 * place of one that had ended: answers for guests are outdated then. Calls it again when a service refuses the new one.
 * Answers how to stop listening.
 */
export function onSessionRenewed(listener: (userId: Id) => unknown) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const tellRenewed = (userId: Id) => listeners.forEach((listener) => listener(userId))
