import { crash } from '#/platform/crash'
import { readSecret, removeSecret, writeSecret } from '#/platform/secrets'
import { asyncRead, asyncWrite, removeKey } from '#/platform/storage'

import type { ISODate, SignedInUser, User } from './records'

/** The signed-in user as the device keeps it: the tokens in the secure store, the rest under "USER". */
export type UserData = SignedInUser & {
  token?: string // of older records, in place of `accessToken`
  lastTokenCreationDate?: ISODate | null
  lastTokenRefreshDate?: ISODate | null
  /** The registration opens as the app starts. */
  registersNext?: boolean
}

const USER = 'USER'
const TOKENS = 'tokens'

let last: Promise<unknown> = Promise.resolve()
let reading: Promise<UserData | null> | undefined

let known: User | undefined
const watchers = new Set<() => void>()

/** The user as the last read or write found them. Unlike the record itself it is there for the first render. */
export const knownUser = () => known

/** For `useSyncExternalStore`. */
export function watchKnownUser(notify: () => void) {
  watchers.add(notify)
  void readUser()
  return () => void watchers.delete(notify)
}

function setKnownUser(user: UserData | null) {
  const next = user ? withoutTokens(user) : undefined
  if (JSON.stringify(next) !== JSON.stringify(known)) {
    known = next
    watchers.forEach((notify) => notify())
  }
  return user
}

/** One after the other, so that no record is written from what was replaced or removed in the meantime. */
function inTurn<Result>(work: () => Promise<Result>) {
  const result = last.then(work)
  last = result.catch(() => {})
  return result
}

/** Null for a guest. Requests that start together share one read. */
export function readUser() {
  reading ??= inTurn(read).finally(() => (reading = undefined))
  return reading
}

/** Says whether the device kept the record. */
export const saveUser = (user: UserData) => inTurn(() => write(user))

/**
 * Lays the changes over the record, and says whether the device kept them. A guest stays a guest, and a record for
 * which the condition doesn't hold (any more) stays as it is.
 */
export const updateUser = (changes: Partial<UserData>, holds: (user: UserData) => boolean = () => true) =>
  inTurn(async () => {
    const user = await read()
    return user !== null && holds(user) && write({ ...user, ...changes })
  })

/** Without either of the two nobody is signed in. */
export const removeUser = () =>
  inTurn(async () => {
    await removeKey(USER).catch(crash.recordError)
    await removeSecret(TOKENS).catch(crash.recordError)
  })

export function withoutTokens({ accessToken, refreshToken, token, ...user }: UserData) {
  return user
}

async function read(): Promise<UserData | null> {
  const user = await asyncRead<UserData | null>(USER, null)
  if (!user) return setKnownUser(null)
  if (user.accessToken || user.token) {
    await write(user) // by an older version, which kept the tokens here too
    return setKnownUser(user)
  }
  try {
    // None when the record came from a backup: then the user signs in again.
    const tokens = await readSecret(TOKENS)
    return setKnownUser(tokens ? { ...user, ...JSON.parse(tokens) } : null)
  } catch (error) {
    crash.recordError(error)
    return null
  }
}

async function write(user: UserData) {
  const { accessToken, refreshToken, token } = user
  try {
    await writeSecret(TOKENS, JSON.stringify({ accessToken, refreshToken, token }))
  } catch (error) {
    crash.recordError(error)
    return false
  }
  const isKept = await asyncWrite(USER, withoutTokens(user))
  if (isKept) setKnownUser(user)
  return isKept
}
