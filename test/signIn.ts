import { writeText } from '#/platform/storage'

import type { Marketplace } from '../sandbox/app'
import { createTokens } from '../sandbox/sessions'

/** Leaves the device as the sign-in of this person of the demo data does. */
export async function signIn({ state }: Marketplace, mobileNumber: string) {
  const user = state.users.find((person) => person.mobileNumber === mobileNumber)
  if (!user) throw new Error(`Nobody has the number ${mobileNumber}.`)
  const record = { _id: user.id, name: user.nameEn, mobileNumber, ...createTokens(state, user) }
  await writeText('USER', JSON.stringify(record))
  return user
}
