import { createHmac, randomUUID } from 'node:crypto'

import type { User } from './records'
import type { State } from './state'

const YEAR = 365 * 24 * 3_600_000

type Claims = { sub: string; session: string; use: 'access' | 'refresh'; exp: number; serial: number }

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')
const sign = (text: string) => createHmac('sha256', 'sandbox').update(text).digest('base64url')

function createToken(claims: Claims) {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`
  return `${text}.${sign(text)}`
}

export function createTokens(state: State, user: User, session: string = randomUUID()) {
  const exp = Math.floor((state.now() + YEAR) / 1000)
  const claims = { sub: user.id, session, exp, serial: ++state.lastToken }
  return {
    accessToken: createToken({ ...claims, use: 'access' }),
    refreshToken: createToken({ ...claims, use: 'refresh', exp: exp + YEAR / 1000 }),
  }
}

/** Tokens explain themselves, so a restart of the server keeps everybody signed in. */
export function readToken(state: State, token: string, use: Claims['use']): Claims | undefined {
  const [head, payload, signature] = token.split('.')
  if (!payload || signature !== sign(`${head}.${payload}`)) return undefined
  const claims = JSON.parse(Buffer.from(payload, 'base64url').toString()) as Claims
  const holds =
    claims.use === use &&
    claims.exp * 1000 > state.now() &&
    !state.endedSessions.has(claims.session) &&
    !(claims.serial <= (state.endedTokens.get(claims.sub)?.[use] ?? 0))
  return holds ? claims : undefined
}

export function userOfToken(state: State, token: string, use: Claims['use'] = 'access') {
  const claims = readToken(state, token, use)
  return claims && state.users.find(({ id, mobileNumber }) => id === claims.sub && mobileNumber)
}

/** Ends the tokens that a person has by now; without their refresh tokens they can have new ones. */
export function endTokens(state: State, { id }: User, { isSession }: { isSession: boolean }) {
  const refresh = isSession ? state.lastToken : (state.endedTokens.get(id)?.refresh ?? 0)
  state.endedTokens.set(id, { access: state.lastToken, refresh })
}
