import type { SignedInUser } from '#/data/records'

import { sendCode, useCode } from '../codes'
import { Refusal, textOf, type Call, type Routes } from '../http'
import type { User } from '../records'
import { createTokens, readToken, userOfToken } from '../sessions'
import { saveProfile } from './account'
import { userReply } from '../views/user'

export const signInRoutes: Routes = ({ v1, v2, authz }) => {
  const send = ({ state, body }: Call) => ({
    data: { checkCode: sendCode(state, textOf(body.mobileNumber)) },
  })
  authz.post('sign-in', send)
  authz.post('resend-code', send)

  authz.post('otp-verify', (call) => {
    const { state, body } = call
    const mobileNumber = textOf(body.mobileNumber)
    useCode(state, mobileNumber, textOf(body.otp), textOf(body.checkCode))
    const user = state.users.find((u) => u.mobileNumber === mobileNumber) ?? createUser(call, mobileNumber)
    const UserData: SignedInUser = { ...userReply(call, user), ...createTokens(state, user) }
    return { UserData }
  })

  authz.post('refresh', ({ state, request }) => {
    const token = request.headers.get('token') ?? ''
    const user = userOfToken(state, token, 'refresh')
    if (!user) throw new Refusal('Please sign in again.', 'يرجى تسجيل الدخول مرة أخرى.', {}, 401)
    return { data: createTokens(state, user, readToken(state, token, 'refresh')?.session) }
  })

  v1.post('auth/complete-registration', (call) => {
    const user = saveProfile(call)
    user.isNew = false
    const { _id, name, countryCode, mobileNumber } = userReply(call, user)
    return { userData: { _id, name, countryCode, mobileNumber } }
  })

  v2.get('Authentication/logout', ({ state, request }) => {
    const claims = readToken(state, request.headers.get('token') ?? '', 'access')
    if (claims) state.endedSessions.add(claims.session)
  })
}

function createUser({ state, country }: Call, mobileNumber: string): User {
  const user: User = {
    id: state.newId(),
    number: String(Math.max(...state.users.map(({ number }) => Number(number))) + 1),
    country,
    mobileNumber,
    countryCode: state.countries.find(({ code }) => code === country)?.callingCode ?? '',
    kind: 'buyer',
    nameEn: '',
    nameAr: '',
    email: null,
    isNew: true,
    avatar: null,
    memberSince: state.now(),
    isMerchant: false,
    isKeySeller: false,
    earlierSales: { completed: 0, cancelled: 0 },
    notice: null,
    referralCode: null,
    addresses: [],
    bankAccount: null,
    reviews: [],
    favouriteProductIds: [],
    viewedProductIds: [],
  }
  state.users.push(user)
  return user
}
