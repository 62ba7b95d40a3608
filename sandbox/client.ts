/*
 * Turns short paths into full requests for the marketplace's own `fetch`. The word before the
 * first space picks the base: "v2 setting" becomes "/api-v2/rest/api/v1/setting". The token is
 * made once, when the client is created, and sent with each request.
 */
import type { Marketplace } from './app'
import { createTokens } from './sessions'

const BASES = { v1: 'api-v1/api/v1/', v2: 'api-v2/rest/api/v1/', dm: 'dm/', root: '' }
type Path = `${keyof typeof BASES} ${string}`

/** Calls a marketplace as one person's app does and reads the bodies; a guest's without a mobile number. */
export function clientOf(
  marketplace: Marketplace,
  mobileNumber?: string,
  headers: Record<string, string> = {},
) {
  const { state } = marketplace
  // A number that nobody has gives a guest too, with an empty token and id.
  const user = state.users.find((person) => mobileNumber && person.mobileNumber === mobileNumber)
  const token = user ? createTokens(state, user).accessToken : ''

  const send = (method: string) => async (path: Path, body?: object) => {
    const [base, rest] = path.split(/ (.*)/s) as [keyof typeof BASES, string]
    // A form gets no content type here, so that `Request` sets it with the boundary that separates
    // the parts.
    const isForm = body instanceof FormData
    const type = isForm ? undefined : { 'content-type': 'application/json' }
    const reply = await marketplace.fetch(
      new Request(`http://localhost/${BASES[base]}${rest}`, {
        method,
        headers: { ...type, token, lang: 'en', ...headers },
        body: isForm ? body : body && JSON.stringify(body),
      }),
    )
    return reply.json()
  }
  return {
    id: user?.id ?? '',
    get: send('GET'),
    post: send('POST'),
    put: send('PUT'),
    delete: send('DELETE'),
  }
}
