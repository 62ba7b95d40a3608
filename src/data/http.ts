import { language, translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { APP_VERSION, ClientId } from '#/platform/device'
import { filePart, type LocalFile } from '#/platform/filePart'
import { inTime, TimeoutError } from '#/platform/inTime'
import { readPushToken } from '#/platform/push'

import { readCountryCode } from './country'
import type { ISODate, SignedInUser } from './records'
import { isForgotten, signInAgain, tellRenewed } from './session'
import { readUser, updateUser, type UserData } from './storedUser'
import { isDue } from './token'
import { askForUpdate } from './updatePrompt'
import { DM } from './url'
import { withTimeout } from './withTimeout'

/** What the first generation (`V1`) answers: `code` 200 or 400, and the result under keys of its own. */
export type ApiEnvelopeV1<Keys = object> = { code: number; message: string } & Partial<Keys>

/** What the second generation (`V2`) answers. A refusal has no `responseData`. */
export type ApiEnvelopeV2<Data = unknown> = {
  status: 'success' | 'fail'
  code: number
  message: string
  responseData?: Data
}

/** A refusal of the service at `DM`, whose successes are bare records. */
export type ServiceErrorBody = { statusCode: number; message: string }

type Signs = {
  code?: unknown
  statusCode?: unknown
  status?: unknown
  message?: unknown
  responseData?: unknown
}

/** The code that a reply names; 0 without one. A few calls of `V2` refuse by a code inside `responseData`. */
export function codeOf({ code, statusCode, responseData }: Signs) {
  const inner = (responseData as Signs | null | undefined)?.code
  return typeof inner === 'number' && inner >= 400 ? inner : Number(statusCode ?? code) || 0
}

/** For `DM`, where a refusal stands in place of the record. */
export const isRefusal = (reply: object): reply is ServiceErrorBody =>
  'statusCode' in reply && outcomeOf(reply) === 'refusal'

/** For `DM`, whose successes are bare records: any of their fields may be missing, but only errors have a message. */
export const recordIn = <Reply extends object>(reply: Reply) => ('message' in reply ? null : reply)

/** What a reply says. "noAnswer" is all that is neither a success nor a refusal, a gateway's error for example. */
export type Outcome = 'success' | 'refusal' | 'noAnswer'

/**
 * Tells the three apart. `hasResult` names what a success must have; without it the envelope alone is one. A refusal
 * has the form of one, and no code of 500 or more.
 */
export function outcomeOf<Reply extends object>(
  reply: Reply,
  hasResult: (reply: Reply) => unknown = isAcknowledgement,
): Outcome {
  const { status }: Signs = reply
  const code = codeOf(reply)
  if (code < 400 && status !== 'fail' && hasResult(reply)) return 'success'
  const isRefused = code >= 400 || status === 'fail'
  return isRefused && code < 500 ? 'refusal' : 'noAnswer'
}

/** Whether a refusal is about who asks, or how often, and so leaves open what was asked for. */
export const decidesNothing = (code?: number) =>
  code === UNAUTHORISED || code === FORBIDDEN || code === TOO_MANY

/** What a request is answered that asks for nothing: an envelope without a result, or an empty record of `DM`. */
function isAcknowledgement(reply: object) {
  const { status, code }: Signs = reply
  return status === 'success' || Number(code) === 200 || Object.keys(reply).length === 0
}

/** Why the server has refused, for its user to read. Not every refusal says so. */
const reasonOf = ({ message }: Signs) =>
  typeof message === 'string' && message ? message : translate('refusedForNow')

/**
 * The reply when it is a success or a refusal, which always has a message here. Anything else rejects, as a call without
 * an answer does.
 */
export async function answerOf<Reply extends object>(
  call: Promise<Reply>,
  hasResult?: (reply: Reply) => unknown,
) {
  const reply = await call
  const outcome = outcomeOf(reply, hasResult)
  if (outcome === 'noAnswer') throw new ApiError('The reply is no answer.')
  return outcome === 'refusal' ? { ...reply, message: reasonOf(reply) } : reply
}

/** For who takes a refusal for a fact, "no such product" for example: one that decides on nothing rejects as well. */
export async function decisionOf<Reply extends object>(
  call: Promise<Reply>,
  hasResult?: (reply: Reply) => unknown,
) {
  const reply = await answerOf(call, hasResult)
  const code = codeOf(reply)
  if (decidesNothing(code)) throw new ApiError('The refusal decides on nothing.', code)
  return reply
}

/**
 * For queries, and for writes outside of the store: what `read` finds in the reply of a success, or without it the
 * whole reply. Anything else rejects, so that it doesn't replace what was loaded; a refusal gives its `reason`.
 */
export function resultOf<Reply extends object>(call: Promise<Reply>): Promise<Reply>
export function resultOf<Reply extends object, Result>(
  call: Promise<Reply>,
  read: (reply: Reply) => Result | null | undefined,
): Promise<Result>
export async function resultOf(call: Promise<object>, read?: (reply: never) => unknown) {
  const reply: Signs = await call
  const result = read ? read(reply as never) : isAcknowledgement(reply) ? reply : null
  const outcome = outcomeOf(reply, () => result !== null && result !== undefined)
  if (outcome === 'success') return result
  if (outcome === 'noAnswer') throw new ApiError('The reply has no result.')
  const reason = reasonOf(reply)
  throw new ApiError(reason, codeOf(reply), reason)
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
type Headers = Record<string, string>

/** A call that brought no usable answer. `code` is the HTTP status of a GET or POST, 0 without a response. */
export class ApiError extends Error {
  constructor(
    message: string,
    readonly code?: number,
    /** What a refusing server told the user. */
    readonly reason?: string,
    /** The time limit passed without an answer. */
    readonly isLate = false,
  ) {
    super(message)
  }
}

/**
 * Whether a query repeats a read that failed. Only one without an answer is repeated: a refusal would be the same again,
 * that of an outdated app too, and whoever has waited for the time limit is told.
 */
export function retryRead(failures: number, error: Error) {
  if (failures >= 3) return false
  return !(error instanceof ApiError) || !(error.reason || error.isLate || error.code === UPDATE_REQUIRED)
}

/** Repeats a call that may arrive twice, after 1, 2 and 4 seconds, as queries repeat a read. */
export async function repeated<Result>(send: () => Promise<Result>) {
  for (let failures = 0; ; failures++) {
    try {
      return await send()
    } catch (error) {
      if (!retryRead(failures, error as Error)) throw error
      await new Promise((resolve) => setTimeout(resolve, 1000 * 2 ** failures))
    }
  }
}

const UPDATE_REQUIRED = 426
const UPLOAD_TIME_LIMIT = 180_000
const FORM = 'multipart/form-data'

export type CallOptions = {
  /** False for what nobody waits for, and for the sign-in's own calls: an ended session refuses them at once. */
  opensSignIn?: boolean
  /** In milliseconds; 30 seconds unless given. */
  timeLimit?: number
}

/** All four resolve with the parsed body whatever the HTTP status is, and reject with an `ApiError`. */
export const getAPI = <Reply>(url: string, headers?: Headers, options?: CallOptions) =>
  call<Reply>('GET', url, undefined, headers, options)

export const postAPI = <Reply>(url: string, body?: unknown, headers?: Headers, options?: CallOptions) =>
  call<Reply>('POST', url, body, headers, options)

export const putAPI = <Reply>(url: string, body?: unknown, options?: CallOptions) =>
  call<Reply>('PUT', url, body, undefined, options)

export const deleteAPI = <Reply>(url: string) => call<Reply>('DELETE', url)

/** The files come first, each under `partName`, then the fields in their order, empty where they have no value. */
export async function createFormDataWithImages(
  files: LocalFile[] | undefined,
  partName: string,
  fields: Record<string, string | number | boolean | undefined>,
) {
  const form = new FormData()
  for (const file of files ?? []) form.append(partName, await filePart(file), file.name)
  for (const [name, value] of Object.entries(fields)) form.append(name, String(value ?? ''))
  return form
}

export const UNAUTHORISED = 401
const FORBIDDEN = 403
const TOO_MANY = 429
/** How long calls wait for a new token before they go out with the old one, which still reads what is open to guests. */
const RENEWAL_WAIT = 1000
/** How long a token counts as new. None ends this soon. */
const NEW_FOR = 10_000

/**
 * A call of a user whose token has ended is repeated with a new one: the server did nothing for it. When the whole session
 * has ended, it waits for its user to sign in again. A call with a token of its own is sent as it is.
 */
async function call<Reply>(
  method: Method,
  url: string,
  body?: unknown,
  given: Headers = {},
  { opensSignIn = true, timeLimit }: CallOptions = {},
) {
  const startedAt = Date.now()
  const held = given.token ? null : await readUser()
  if (held && hasEnded(held.accessToken)) await renewTokens(held, 'soon')

  const { reply, status, user } = await send<Reply>(method, url, body, given, timeLimit)
  if (given.token || !user) return reply
  const isRefused = status === UNAUTHORISED
  if (!isRefused) refusals.delete(url)
  else if (isJustRenewed(user.accessToken)) {
    readAgainLater(url, user)
    return reply
  }
  const isForGuests = method === 'GET' && hasEnded(user.accessToken)
  if (isRefused || isForGuests) endedToken = user.accessToken
  if (!isRefused && !(isForGuests && isNewer(await readUser(), user))) return reply

  const session = await renewTokens(user)
  if (session === 'ended') {
    if (!opensSignIn) return reply
    await signInAgain()
    // A read that is refused ends what was to follow it, a transfer for example.
    if (isForgotten(startedAt)) return { ...reply, message: translate('pressedLongAgo') }
  }
  if (session !== 'unknown') return (await send<Reply>(method, url, body, given, timeLimit)).reply
  // Who is still signed in isn't told to sign in: the renewal had no answer, so neither has the call.
  if ((await readUser())?._id === user._id) throw errorOf(method, 'The session was not renewed.', 0)
  return reply
}

let renewal: { done: Promise<Session>; soon: Promise<Session> } | undefined
/** The token of the last renewal. By a clock that is wrong it may seem due at once, and is left to the server. */
let newestToken: string | undefined
let renewedAt = 0
/** The last token that had ended when it was used. What the server has answered with it was meant for guests. */
let endedToken: string | undefined

const hasEnded = (token: string | undefined) =>
  Boolean(token) && (token === endedToken || (token !== newestToken && isDue(token)))

const isJustRenewed = (token: string | undefined) =>
  token === newestToken && Math.abs(Date.now() - renewedAt) < NEW_FOR

/** The first new token that an address has refused, until it accepts one. */
const refusals = new Map<string, string>()
let nextReading: ReturnType<typeof setTimeout> | undefined

/**
 * For an address that refuses a new token. Its service may not know the token yet, and have answered other reads as it
 * answers guests: so everything is read again, after a second and when the token isn't new any more. An address that has
 * refused an earlier one as well refuses every token, and would be asked without end.
 */
function readAgainLater(url: string, { _id, accessToken }: UserData) {
  const first = refusals.get(url) ?? accessToken
  refusals.set(url, first)
  if (first !== accessToken) return
  const age = Date.now() - renewedAt
  const read = () => {
    nextReading = undefined
    tellRenewed(_id)
  }
  nextReading ??= setTimeout(read, (age < 1000 ? 1000 : NEW_FOR) - age)
}

/** "ended" until the user signs in again, "unknown" without an answer, or when somebody else is signed in. */
type Session = 'renewed' | 'ended' | 'unknown'

/** Sees to it that this user has newer tokens. All calls that wait for them share one request. */
async function renewTokens(stale: UserData, by: 'done' | 'soon' = 'done'): Promise<Session> {
  const user = await readUser()
  if (user?._id !== stale._id) return 'unknown'
  if (isNewer(user, stale)) return 'renewed'
  if (!user.refreshToken) return 'ended'
  renewal ??= startRenewal(user)
  return renewal[by]
}

const isNewer = (user: UserData | null, stale: UserData) =>
  user?._id === stale._id && Boolean(user.accessToken) && user.accessToken !== stale.accessToken

function startRenewal(user: UserData) {
  const done = requestTokens(user).finally(() => (renewal = undefined))
  return { done, soon: withTimeout<Session>(done, 'unknown', RENEWAL_WAIT) }
}

type Renewed = {
  data?: Pick<SignedInUser, 'accessToken' | 'refreshToken'>
  timestamp?: ISODate
  violations?: { code: number }[]
}

export const SIGN_IN_SERVICE = `${DM}authz/`

/** Whether the sign-in service refuses because it was asked too often. */
export const isTooMany = (reply: Signs & Pick<Renewed, 'violations'>) =>
  codeOf(reply) === TOO_MANY || reply.violations?.[0]?.code === TOO_MANY

/** Only a server that calls the session invalid ends it: a busy or broken one signs nobody out. */
async function requestTokens(user: UserData): Promise<Session> {
  const isCurrent = (held: UserData) => held.refreshToken === user.refreshToken
  try {
    const { reply, status } = await send<Renewed>(
      'POST',
      `${SIGN_IN_SERVICE}refresh`,
      {},
      { token: user.refreshToken ?? '' },
    )
    const outcome = outcomeOf(reply, ({ data }) => data?.accessToken && data.refreshToken)
    newestToken = reply.data?.accessToken
    if (outcome === 'success') {
      renewedAt = Date.now()
      const changes = { ...reply.data, lastTokenRefreshDate: reply.timestamp ?? null }
      if (!(await updateUser(changes, isCurrent))) return 'unknown'
      if (endedToken === user.accessToken) tellRenewed(user._id)
      return 'renewed'
    }

    const isBusy = status === TOO_MANY || isTooMany(reply)
    const noTokens = { accessToken: '', refreshToken: '', token: '' }
    if (outcome === 'refusal' && !isBusy && (await updateUser(noTokens, isCurrent))) return 'ended'
  } catch (error) {
    crash.recordError(error)
  }
  return 'unknown'
}

async function send<Reply>(method: Method, url: string, body: unknown, given: Headers, timeLimit?: number) {
  const { headers, user } = await headersOf(method, given)
  const form = given['content-type'] === FORM
  // Only the transport knows the boundary that a form's content type has to name.
  if (form) delete headers['content-type']

  let status = 0
  try {
    const request = { method, headers, body: form ? (body as FormData) : JSON.stringify(body) }
    const answer = async (signal: AbortSignal) => {
      const response = await fetch(url, { ...request, signal })
      status = response.status
      if (status === UPDATE_REQUIRED) {
        askForUpdate()
        throw new Error('This version of the app is no longer served.')
      }
      return readReply<Reply>(response, url)
    }
    return { reply: await inTime(answer, form ? UPLOAD_TIME_LIMIT : timeLimit), status, user }
  } catch (failure) {
    crash.recordError(failure)
    throw errorOf(method, failure, failure instanceof TimeoutError ? 0 : status)
  }
}

/** Reads the body. An error that names no code gets the one that says what it is: a refusal, or no answer. */
async function readReply<Reply>(response: Response, url: string): Promise<Reply & {}> {
  const { ok, status } = response
  const isSignIn = url.startsWith(SIGN_IN_SERVICE)
  // An ended session may be refused without a word.
  const isRefused = status === UNAUTHORISED
  const body = isRefused ? (await response.json().catch(() => null)) || {} : await response.json()
  // Some successes are empty lists, and those of `DM` empty records too, but none comes with the status of an error.
  const canBeEmpty = isRefused || isSignIn || (ok && (Array.isArray(body) || url.startsWith(DM)))
  if (!body || !(canBeEmpty || Object.keys(body).length)) throw new Error('The reply is empty.')

  const saysWhy = codeOf(body) || (isSignIn && body.violations)
  // Any other error without a code is that of a gateway before the marketplace, which decides on nothing.
  const isRefusal = isRefused || isSignIn || body.status === 'fail'
  const reply = ok || saysWhy ? body : { ...body, statusCode: isRefusal ? status : 500 }
  if (!isSignIn || body.status === 'success' || body.UserData) return reply
  // This service refuses by all that isn't a success, unless it is broken, or a gateway before it.
  return { ...reply, ...(status < 500 ? { status: 'fail' } : { statusCode: status }) }
}

function errorOf(method: Method, failure: unknown, status: number) {
  const isLate = failure instanceof TimeoutError
  if (method === 'GET') return new ApiError(`GET request error: ${failure}`, status, undefined, isLate)
  if (method === 'DELETE') return new ApiError(`delete request error. ${failure}`)
  return new ApiError('Server not responding!', method === 'POST' ? status : undefined, undefined, isLate)
}

/** Read anew for each call, so that a sign-in or a change of country counts from the next one. */
async function headersOf(method: Method, given: Headers) {
  const reads = method === 'GET'
  const writes = method === 'POST' || method === 'PUT'
  const [user, country, pushToken] = await Promise.all([
    readUser(),
    readCountryCode(),
    reads ? withTimeout(readPushToken(), '') : '',
  ])
  const headers = {
    ...(writes && { 'content-type': 'application/json' }),
    token: user?.accessToken || user?.token || '',
    'client-id': ClientId,
    'app-version': APP_VERSION,
    ...((reads || method === 'POST') && { lang: language() }),
    ...(reads && { 'fcm-token': pushToken }),
    ...given,
    ...(country && { 'X-Velmo-Country': country.toUpperCase() }),
  } as Headers
  return { headers, user }
}
