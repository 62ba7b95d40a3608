import { Refusal } from './http'
import type { State } from './state'

const CODE = '123456'
const MINUTE = 60_000
const LIFETIME = 5 * MINUTE
const CODES_PER_MINUTE = 3

/** The codes asked for by one number. */
export type Codes = {
  requestedAt: number[]
  valid?: { checkCode: string; since: number }
  /** Set by a test: always or never too many. */
  limit?: boolean
}

export function codesOf(state: State, mobileNumber: string): Codes {
  const codes = state.codes.get(mobileNumber) ?? { requestedAt: [] }
  state.codes.set(mobileNumber, codes)
  return codes
}

/** A new code; the one before it is void. Refused requests don't count. */
export function sendCode(state: State, mobileNumber: string) {
  if (!/^05\d{8}$/.test(mobileNumber))
    throw new Refusal('Enter a mobile number that begins with 05.', 'أدخل رقم جوال يبدأ بـ 05.')
  const codes = codesOf(state, mobileNumber)
  codes.requestedAt = codes.requestedAt.filter((at) => at > state.now() - MINUTE)
  if (codes.limit ?? codes.requestedAt.length >= CODES_PER_MINUTE)
    throw new Refusal(
      'Too many codes. Please wait a minute.',
      'طلبات كثيرة. يرجى الانتظار دقيقة.',
      { violations: [{ code: 429 }] },
      429,
    )
  codes.requestedAt.push(state.now())
  codes.valid = { checkCode: state.newId(), since: state.now() }
  return codes.valid.checkCode
}

/** A code works once, for the number and the request that it was made for. */
export function useCode(state: State, mobileNumber: string, code: string, checkCode: string) {
  const codes = codesOf(state, mobileNumber)
  const { valid } = codes
  const isRight = code === CODE && checkCode === valid?.checkCode && state.now() < valid.since + LIFETIME
  if (!isRight) throw new Refusal('INVALID_OTP')
  codes.valid = undefined
}
