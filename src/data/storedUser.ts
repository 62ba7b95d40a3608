import { asyncRead, asyncWrite } from '#/platform/storage'

import type { ISODate, SignedInUser } from './records'

/** The signed-in user as the device keeps it under "USER". */
export type UserData = SignedInUser & {
  token?: string // of older records, in place of `accessToken`
  lastTokenCreationDate?: ISODate | null
  lastTokenRefreshDate?: ISODate | null
}

/** Null for a guest. */
export const readUser = () => asyncRead<UserData | null>('USER', null)

/** Says whether the device kept the record. */
export const saveUser = (user: UserData) => asyncWrite('USER', user)
