import { type ApiEnvelopeV1, type ApiEnvelopeV2, getAPI, resultOf } from './http'
import type { Address, Id, Profile } from './records'
import { V1, V2 } from './url'

/** The signed-in user's profile as the server has it now. */
export const readProfile = () =>
  resultOf(getAPI<ApiEnvelopeV1<{ UserData: Profile }>>(`${V1}user/profile`), ({ UserData }) => UserData)

export type Addresses = ApiEnvelopeV2<Address[]>

export const addressesOf = (userId: Id) => `${V2}user/${encodeURIComponent(userId)}/address`

export const readAddresses = (userId: Id) =>
  resultOf(getAPI<Addresses>(addressesOf(userId)), (reply) => reply.responseData && reply)
