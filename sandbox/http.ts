import type { Hono } from 'hono'

import type { Country, User } from './records'
import { userOfToken } from './sessions'
import type { State } from './state'

type Language = 'ar' | 'en'

/** The domain of the links that open the app. */
export const WEB_DOMAIN = process.env.WEB_DOMAIN ?? 'velmo.example'

/** One request as the handlers see it. */
export type Call = {
  state: State
  request: Request
  /** Scheme and host that the caller used: pictures and pages are addressed by it. */
  origin: string
  language: Language
  country: Country
  /** The signed-in user; undefined for a guest. */
  viewer: User | undefined
  /** The signed-in user; guests are refused. */
  me: () => User
  /** The JSON body; empty where none came. */
  body: Record<string, unknown>
  param: (name: string) => string
  /** A query value, "" when missing. */
  query: (name: string) => string
}

/** Returns the reply's data, which the base wraps, or a `Response` of its own. Refuses by throwing. */
export type Handler = (call: Call) => unknown

type Method = 'get' | 'post' | 'put' | 'delete'
export type Base = Record<Method, (path: string, handler: Handler) => void>
export type Bases = { v1: Base; v2: Base; authz: Base; dm: Base; root: Base }
export type Routes = (bases: Bases) => void

/** A refusal with its message in both languages. `extra` goes into the body beside the message. */
export class Refusal extends Error {
  constructor(
    readonly en: string,
    readonly ar = en,
    readonly extra: Record<string, unknown> = {},
    readonly code = 400,
  ) {
    super(en)
  }
}

/** A reply with entries beside its data, such as a pagination or a message of its own. */
export class ReplyWith {
  constructor(
    readonly beside: Record<string, unknown>,
    readonly data: unknown,
  ) {}
}

type Envelope = {
  prefix: string
  /** What guests may call, by the beginning of the path; everything else needs a user. */
  guests: string[]
  accept: (data: unknown, message: string, call: Call) => unknown
  refuse: (code: number, message: string) => Record<string, unknown>
}

const bare = {
  accept: (data: unknown) => data,
  refuse: (statusCode: number, message: string) => ({ statusCode, message }),
}

export const ENVELOPES: Record<keyof Bases, Envelope> = {
  v1: {
    prefix: '/api-v1/api/v1/',
    guests: [
      'brand/',
      'model/',
      'capacity/',
      'condition/',
      'product/detail/',
      'product/calculate',
      'promo/validate',
    ],
    accept: (data, message) => ({ code: 200, message, ...(data as object) }),
    refuse: (code, message) => ({ code, message }),
  },
  v2: {
    prefix: '/api-v2/rest/api/v1/',
    guests: [
      'Authentication/logout',
      'setting',
      'user/signup-wait-list',
      'category',
      'brand/',
      'model/',
      'variant/',
      'feed/',
      'product/filter/',
      'product/get-mpp-products/',
      'product/:productId/preview',
      'product/:productId/ask-seller',
      'product/report/',
      'product/user/',
      'product/calculate',
      'response/filter/',
      'user/:sellerId/merchant',
      'addon',
      'payment/prescore',
      'payment/tamara/webhook',
    ],
    accept: (responseData, message) => ({ status: 'success', code: 200, message, responseData }),
    refuse: (code, message) => ({ status: 'fail', code, message }),
  },
  authz: {
    prefix: '/dm/authz/',
    guests: [''],
    accept: (data, _message, { state }) => ({
      status: 'success',
      timestamp: isoDate(state.now()),
      ...(data as object),
    }),
    refuse: (code, message) => ({ status: 'fail', code, message }),
  },
  dm: {
    prefix: '/dm/',
    guests: [
      'category/',
      'commission/',
      'product/settings/',
      'review/user',
      'review/rate/user',
      'bid/bid-settings',
      'bid/by-product/',
      'bid/:productId/highest',
    ],
    ...bare,
  },
  root: { prefix: '/', guests: [''], ...bare },
}

export function openBase(app: Hono, envelope: Envelope, currentState: () => State): Base {
  const { prefix, guests, accept, refuse } = envelope
  const on = (method: Method) => (path: string, handler: Handler) => {
    const isOpen = guests.some((start) => path.startsWith(start))
    app[method](prefix + path, async (c) => {
      const call = readCall(currentState(), c.req.raw, (name) => c.req.param(name) ?? '')
      try {
        if (!isOpen) call.me()
        call.body = await readBody(c.req.raw)
        const result = (await handler(call)) ?? {}
        if (result instanceof Response) return result
        const { beside, data } = result instanceof ReplyWith ? result : new ReplyWith({}, result)
        const body = accept(data, call.language === 'ar' ? 'تم بنجاح' : 'Success', call)
        return Response.json(Array.isArray(body) ? body : { ...(body as object), ...beside })
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        const body = { ...refuse(error.code, error[call.language]), ...error.extra }
        return Response.json(body, { status: error.code })
      }
    })
  }
  return { get: on('get'), post: on('post'), put: on('put'), delete: on('delete') }
}

function readCall(state: State, request: Request, param: Call['param']): Call {
  const { origin, searchParams } = new URL(request.url)
  const viewer = userOfToken(state, request.headers.get('token') ?? '')

  const lang = request.headers.get('lang')
  const sent = lang === 'ar' || lang === 'en' ? lang : undefined
  if (viewer && sent) state.languages.set(viewer.id, sent)

  const pushToken = request.headers.get('fcm-token')
  if (pushToken && viewer) state.pushTokens.set(pushToken, viewer.id)
  else if (pushToken) state.pushTokens.delete(pushToken)

  return {
    state,
    request,
    origin,
    language: sent ?? languageOf(state, viewer?.id),
    country: request.headers.get('X-Velmo-Country')?.toUpperCase() === 'AE' ? 'AE' : 'SA',
    viewer,
    me() {
      if (viewer) return viewer
      throw new Refusal('Please sign in first.', 'يرجى تسجيل الدخول أولاً.', {}, 401)
    },
    body: {},
    param,
    query: (name) => searchParams.get(name) ?? '',
  }
}

/** Some writes announce JSON and send nothing. */
async function readBody(request: Request): Promise<Record<string, unknown>> {
  if (request.method === 'GET' || request.headers.get('content-type')?.startsWith('multipart/')) return {}
  const text = await request.text()
  if (!text.trim()) return {}
  try {
    const body = JSON.parse(text)
    return body && typeof body === 'object' ? body : {}
  } catch {
    throw new Refusal('The request could not be read.', 'تعذرت قراءة الطلب.')
  }
}

export function languageOf(state: State, userId: string | undefined): Language {
  return (userId && state.languages.get(userId)) || 'ar'
}

export const isoDate = (at: number) => new Date(at).toISOString()

/** The address of a picture; the demo data and uploads keep paths. */
export const pictureUrl = (call: Pick<Call, 'origin'>, path: string) => `${call.origin}/${path}`

export type InBoth<Field extends string> = Record<`${Field}En` | `${Field}Ar`, string>

/** The text of `…En` or `…Ar`, by the caller's language. */
export function inLanguage<Field extends string>(
  { language }: Pick<Call, 'language'>,
  record: Record<keyof InBoth<Field>, string | null>,
  field: Field,
) {
  const key: keyof InBoth<Field> = language === 'ar' ? `${field}Ar` : `${field}En`
  return record[key] ?? ''
}

/** A text from outside: trimmed, and "" for whatever is no text or number. */
export function textOf(value: unknown) {
  return typeof value === 'string' || typeof value === 'number' ? String(value).trim() : ''
}

/** A number from outside, which may come as text; NaN when it is none. */
export function numberOf(value: unknown) {
  const text = textOf(value)
  return text ? Number(text) : NaN
}

/** One page of a list by the query's `page` (from 1) and `size`. */
export function pageOf<Item>(call: Call, list: Item[], usualSize = 10) {
  const page = Math.max(1, Math.floor(numberOf(call.query('page'))) || 1)
  const size = Math.max(1, Math.floor(numberOf(call.query('size'))) || usualSize)
  return {
    items: list.slice((page - 1) * size, page * size),
    page,
    pages: Math.ceil(list.length / size),
    total: list.length,
    hasNextPage: page * size < list.length,
  }
}

/** The part of a list that the query's `offset` and `limit` ask for; everything without them. */
export function sliceOf<Item>(call: Call, list: Item[]) {
  const offset = Math.max(0, numberOf(call.query('offset')) || 0)
  return list.slice(offset, offset + (numberOf(call.query('limit')) || list.length))
}
