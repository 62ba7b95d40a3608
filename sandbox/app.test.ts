/** @jest-environment node */
import { createMarketplace, ROUTES } from './app'
import { ENVELOPES, type Base, type Bases } from './http'
import type { User } from './records'
import { createTokens } from './sessions'
import type { State } from './state'

const NONSENSE = [undefined, '{', '[]', '{"responses":7,"amount":"x","sell_price":{},"mobileNumber":null}']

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
