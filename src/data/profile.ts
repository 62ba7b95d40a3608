import { type ApiEnvelopeV1, getAPI, resultOf } from './http'
import type { Profile } from './records'
import { V1 } from './url'

/** The signed-in user's profile as the server has it now. */
export const readProfile = () =>
  resultOf(getAPI<ApiEnvelopeV1<{ UserData: Profile }>>(`${V1}user/profile`), ({ UserData }) => UserData)
