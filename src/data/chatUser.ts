import { addFreshChatUserInfo } from '#/platform/supportChat'

import type { User } from './records'

/** Tells the support team who will write to them. */
export const introduceToChat = ({ name, mobileNumber, countryCode, user_id, profilePic }: User) =>
  addFreshChatUserInfo({
    firstName: name,
    phone: mobileNumber,
    phoneCountryCode: countryCode,
    userId: user_id,
    userProperties: { profilePic },
  })
