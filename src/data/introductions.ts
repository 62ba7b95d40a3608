import { setSystemAttributes, setUserId } from '#/platform/engagement'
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

export type Person = Pick<User, '_id' | 'name' | 'countryCode' | 'mobileNumber'>

/** Tells the engagement service whom it may reach, and how. */
export function introduceToCampaigns(person: Person) {
  const { _id, name } = person
  setUserId(_id)
  setSystemAttributes({
    name,
    phone: phoneOf(person),
    pushOptIn: true,
    smsOptIn: true,
    whatsappOptIn: true,
  })
}

export const phoneOf = ({ countryCode, mobileNumber }: Person) => `+${countryCode}${mobileNumber}`
