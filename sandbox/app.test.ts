/** @jest-environment node */
import { createMarketplace, ROUTES } from './app'
import { clientOf } from './client'
import { ENVELOPES, type Base, type Bases } from './http'
import type { User } from './records'
import { createTokens } from './sessions'
import type { State } from './state'

const NONSENSE = [undefined, '{', '{"responses":7,"amount":"x","sell_price":{},"mobileNumber":null}']

/** Every route that there is, as method and path. */
function everyRoute() {
  const found: { method: string; path: string }[] = []
  const recorder = (name: keyof Bases) => {
    const add = (method: string) => (path: string) =>
      found.push({ method, path: ENVELOPES[name].prefix + path })
    return { get: add('GET'), post: add('POST'), put: add('PUT'), delete: add('DELETE') } as unknown as Base
  }
  const [v1, v2, authz, dm, root] = (['v1', 'v2', 'authz', 'dm', 'root'] as const).map(recorder)
  ROUTES.forEach((add) => add({ v1, v2, authz, dm, root } as Bases))
  return found
}

/** Ids that exist, and one that doesn't, each put into every path. */
const IDS: Record<string, (state: State, me: User) => string | undefined> = {
  nothing: () => 'nonsense',
  me: (_, me) => me.id,
  listing: ({ products }, me) => products.find((product) => product.sellerId === me.id)?.id,
  'sold listing': ({ products }) => products.find(({ saleStatus }) => saleStatus === 'Sold')?.id,
  'bidding listing': ({ products }) => products.find(({ saleMethod }) => saleMethod === 'bidding')?.id,
  bid: ({ products }) => products.flatMap(({ bids }) => bids)[0]?.id,
  order: ({ orders }, me) => orders.find(({ sellerId }) => sellerId === me.id)?.id,
  parcel: ({ orders }, me) => orders.find(({ sellerId }) => sellerId === me.id)?.tracking.id,
  purchase: ({ orders }, me) => orders.find(({ buyerId }) => buyerId === me.id)?.id,
  model: ({ models }) => models[0]?.id,
  variant: ({ variants }) => variants[0]?.id,
  category: ({ categories }) => categories[0]?.id,
}

it.each(Object.keys(IDS))('answers nonsense about %s with JSON on every route', async (kind) => {
  const marketplace = createMarketplace()
  const { state } = marketplace
  const me = state.users.find(({ mobileNumber }) => mobileNumber === '0500000001')!
  const id = IDS[kind]?.(state, me)
  const log = jest.spyOn(console, 'error').mockImplementation()
  const broken: string[] = []
  for (const { method, path } of everyRoute()) {
    const asked = path.replace(/:\w+(\{.+?\})?/g, String(id))
    for (const body of method === 'GET' ? [undefined] : NONSENSE) {
      const reply = await marketplace.fetch(
        new Request(`http://localhost${asked}?page=-1&size=x&productId=${id}&variantId=${id}`, {
          method,
          body,
          headers: { token: createTokens(state, me).accessToken, 'content-type': 'application/json' },
        }),
      )
      const text = await reply.text()
      if (reply.status >= 500 || !text)
        broken.push(`${method} ${asked} ${body}: ${reply.status} ${text} ${log.mock.lastCall}`)
    }
  }
  log.mockRestore()
  expect(broken).toEqual([])
})

it.each([
  ['v1 user/profile', { code: 401, message: 'Please sign in first.' }],
  ['v2 user/preferences', { status: 'fail', code: 401, message: 'Please sign in first.' }],
  ['dm wallet/my-wallet', { statusCode: 401, message: 'Please sign in first.' }],
] as const)('asks guests to sign in for %s', async (path, refusal) => {
  expect(await clientOf(createMarketplace()).get(path)).toEqual(refusal)
})

it('speaks the language that a user last asked in where a call names none', async () => {
  const marketplace = createMarketplace()
  const silent = clientOf(marketplace, '0500000001', { lang: '' })
  for (const [lang, message] of [
    ['en', 'Enter your name.'],
    ['ar', 'أدخل اسمك.'],
  ] as const) {
    await clientOf(marketplace, '0500000001', { lang }).get('v1 user/profile')
    expect(await silent.put('v1 user/profile', {})).toEqual({ code: 400, message })
  }
})

it('lets a page of another address in, with the headers of the app', async () => {
  const asked = ['content-type', 'token', 'client-id', 'app-version', 'lang', 'fcm-token', 'x-velmo-country']
  const reply = await createMarketplace().fetch(
    new Request('http://localhost/api-v2/rest/api/v1/user/preferences', {
      method: 'OPTIONS',
      headers: { origin: 'http://localhost:8081', 'access-control-request-method': 'PUT' },
    }),
  )
  const allowed = reply.headers.get('access-control-allow-headers')?.toLowerCase().split(',')
  expect(allowed).toEqual(expect.arrayContaining(asked))
  expect(reply.headers.get('access-control-allow-methods')?.split(',')).toEqual(
    expect.arrayContaining(['GET', 'POST', 'PUT', 'DELETE']),
  )
})

describe('the controls', () => {
  it('fail, break and heal an endpoint', async () => {
    const app = clientOf(createMarketplace())
    await app.post('root controls/fault', { path: 'setting', status: 426, times: 1 })
    expect(await app.get('v2 setting')).toMatchObject({ code: 426 })
    expect(await app.get('v2 setting')).toMatchObject({ code: 200 })
    await app.post('root controls/fault', { path: 'setting', noReply: true })
    await expect(app.get('v2 setting')).rejects.toThrow('Network request failed')
    expect(await app.get('v2 category')).toMatchObject({ code: 200 })
    await app.post('root controls/clear-faults')
    expect(await app.get('v2 setting')).toMatchObject({ code: 200 })
  })

  it('send a message to the devices of one person', async () => {
    const marketplace = createMarketplace()
    const [mine, other] = ['mine', 'other']
    await clientOf(marketplace, '0500000001', { 'fcm-token': mine }).get('v1 user/profile')
    const app = clientOf(marketplace, '0500000011', { 'fcm-token': other })
    await app.get('v1 user/profile')
    const message = { notification: { title: 'Hello', body: 'There' }, data: { type: 'product', id: '7' } }
    const body = { mobileNumber: '0500000001', title: 'Hello', body: 'There', type: 'product', id: '7' }
    await app.post('root controls/push', body)
    expect(await app.get(`root controls/push?token=${mine}`)).toMatchObject([message])
    expect(await app.get(`root controls/push?token=${other}`)).toEqual([])
  })

  it('start again from the demo data', async () => {
    const marketplace = createMarketplace()
    await clientOf(marketplace, '0500000001').delete('v1 user/bank-account')
    await clientOf(marketplace).post('root controls/reset')
    const { UserData } = await clientOf(marketplace, '0500000001').get('v1 user/profile')
    expect(UserData).toHaveProperty('bankDetail')
  })
})
