import { list } from './complete'
import { completeAddress, completeProfile } from './defaults'
import { type ApiEnvelopeV1, type ApiEnvelopeV2, getAPI, resultOf } from './http'
import type { Address, Id, Profile } from './records'
import { readUser } from './storedUser'
import { V1, V2 } from './url'

/** The signed-in user's profile as the server has it now. One that doesn't say whose it is belongs to who has asked. */
export async function readProfile() {
  const user = await readUser()
  const profile = await resultOf(
    getAPI<ApiEnvelopeV1<{ UserData: Profile }>>(`${V1}user/profile`),
    ({ UserData }) => UserData && completeProfile(UserData),
  )
  return { ...profile, _id: profile._id || (user?._id ?? '') }
}

export type Addresses = Required<ApiEnvelopeV2<Address[]>>

export const addressesOf = (userId: Id) => `${V2}user/${encodeURIComponent(userId)}/address`

/** An address that doesn't name its owner belongs to who has asked for it. */
export const completeAddresses = (userId: Id, reply: Addresses): Addresses => ({
  ...reply,
  responseData: list(completeAddress)(reply.responseData).map((address) => ({
    ...address,
    user_id: address.user_id || userId,
  })),
})

export const readAddresses = (userId: Id) =>
  resultOf(getAPI<Addresses>(addressesOf(userId)), (reply) => completeAddresses(userId, reply))
