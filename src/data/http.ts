import { language } from '#/i18n/translate'
import { crash } from '#/platform/crash'
import { APP_VERSION, ClientId } from '#/platform/device'
import { filePart, type LocalFile } from '#/platform/filePart'
import { readPushToken } from '#/platform/push'

import { readCountryCode } from './country'
import { soon } from './soon'
import { readUser } from './storedUser'
import { askForUpdate } from './updatePrompt'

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

export const isRefusal = (reply: object): reply is ServiceErrorBody =>
  'statusCode' in reply && Number(reply.statusCode) >= 400

/** What a reply says. "noAnswer" is all that is neither a success nor a refusal, a gateway's error for example. */
export type Outcome = 'success' | 'refusal' | 'noAnswer'

/**
 * Tells the three apart. `hasResult` names what a success must have. A refusal has the form of one, and no code of
 * 500 or more.
 */
export function outcomeOf<Reply extends object>(reply: Reply, hasResult: (reply: Reply) => unknown): Outcome {
  const { code, statusCode, status, message } = reply as Record<string, unknown>
  const number = Number(statusCode ?? code ?? 0)
  if (number < 400 && status !== 'fail' && hasResult(reply)) return 'success'
  const isRefused = (number >= 400 && number < 500) || (status === 'fail' && number < 500)
  return isRefused && typeof message === 'string' ? 'refusal' : 'noAnswer'
}

/** For queries: a reply without its result fails the read, so that it doesn't replace what was loaded. */
export async function resultOf<Reply extends object, Result>(
  call: Promise<Reply>,
  read: (reply: Reply) => Result | null | undefined,
) {
  const reply = await call
  const result = read(reply)
  if (result === null || result === undefined) throw new ApiError('The reply has no result.')
  return result
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'
type Headers = Record<string, string>

/** A call that brought no usable answer. `code` is the HTTP status of a GET or POST, 0 without a response. */
export class ApiError extends Error {
  constructor(
    message: string,
    readonly code?: number,
  ) {
    super(message)
  }
}

const UPDATE_REQUIRED = 426
const FORM = 'multipart/form-data'

/** All four resolve with the parsed body whatever its status says, and reject with an `ApiError`. */
export const getAPI = <Reply>(url: string) => call<Reply>('GET', url)

export const postAPI = <Reply>(url: string, body?: unknown, headers: Headers = {}) =>
  call<Reply>('POST', url, body, headers)

export const putAPI = <Reply>(url: string, body?: unknown) => call<Reply>('PUT', url, body)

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

async function call<Reply>(method: Method, url: string, body?: unknown, given: Headers = {}) {
  const headers = await headersOf(method, given)
  const form = given['content-type'] === FORM
  // Only the transport knows the boundary that a form's content type has to name.
  if (form) delete headers['content-type']

  let status = 0
  try {
    const response = await fetch(url, {
      method,
      headers,
      body: form ? (body as FormData) : JSON.stringify(body),
    })
    status = response.status
    if (status === UPDATE_REQUIRED) {
      askForUpdate()
      throw new Error('This version of the app is no longer served.')
    }
    return (await response.json()) as Reply
  } catch (failure) {
    crash.recordError(failure)
    throw errorOf(method, failure, status)
  }
}

function errorOf(method: Method, failure: unknown, status: number) {
  if (method === 'GET') return new ApiError(`GET request error: ${failure}`, status)
  if (method === 'DELETE') return new ApiError(`delete request error. ${failure}`)
  return new ApiError('Server not responding!', method === 'POST' ? status : undefined)
}

/** Read anew for each call, so that a sign-in or a change of country counts from the next one. */
async function headersOf(method: Method, given: Headers) {
  const reads = method === 'GET'
  const writes = method === 'POST' || method === 'PUT'
  const [user, country, pushToken] = await Promise.all([
    readUser(),
    readCountryCode(),
    reads ? soon(readPushToken(), '') : '',
  ])
  return {
    ...(writes && { 'content-type': 'application/json' }),
    token: user?.accessToken || user?.token || '',
    'client-id': ClientId,
    'app-version': APP_VERSION,
    ...((reads || method === 'POST') && { lang: language() }),
    ...(reads && { 'fcm-token': pushToken }),
    ...given,
    ...(country && { 'X-Velmo-Country': country.toUpperCase() }),
  } as Headers
}
