import type { Search } from '#/data/records'

import { createMarketplace, type Marketplace } from '../sandbox/app'
import { buyerAmounts, depositOf } from '../sandbox/money'
import { createOrder, payOrder } from '../sandbox/orders'
import { listingFee } from '../sandbox/payments'
import type { Product } from '../sandbox/records'

export { clientOf } from '../sandbox/client'
export { notify } from '../sandbox/notify'

let holds: { path: string; left: number; released: Promise<void> }[] = []

/** Answers the app's requests from a marketplace of this test's own, in this process. */
export function startMarketplace(options?: Parameters<typeof createMarketplace>[0]): Marketplace {
  const marketplace = createMarketplace(options)
  holds = []
  global.fetch = (input, init) => {
    const request = new Request(input, init)
    const hold = holds.find(({ path, left }) => left && request.url.includes(path))
    if (hold) hold.left--
    const answer = hold ? hold.released.then(() => marketplace.fetch(request)) : marketplace.fetch(request)
    const abort = new Promise<never>((_, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason))
    })
    return Promise.race([answer, abort])
  }
  return marketplace
}

/** Has the requests to these addresses, or the next `count` of them, wait until the test calls what it returns. */
export function holdAnswers(path: string, count = Infinity) {
  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))
  const hold = { path, left: count, released }
  holds.push(hold)
  return () => {
    hold.left = 0
    release()
  }
}

/** What the search engine is asked from now on, oldest first. */
export function recordSearches() {
  const searches: Search[] = []
  const answer = global.fetch
  global.fetch = async (input, init) => {
    if (input instanceof Request && input.url.includes('multi_search')) {
      searches.push(...(await input.clone().json()).searches)
    }
    return answer(input, init)
  }
  return searches
}

/** What is charged for a product, or for a bid of `price` on it; without a product the fee for a listing. */
export function sumDue({ state }: Marketplace, product?: Product, price = product?.price ?? 0) {
  if (!product) return listingFee(state, 'SA')
  return depositOf(state, product) || buyerAmounts(state, product, price).total
}

/** Has somebody buy or reserve a product without this app. */
export function buyElsewhere({ state }: Marketplace, product: Product, mobileNumber: string) {
  const buyer = state.users.find((user) => user.mobileNumber === mobileNumber)!
  const { price } = product
  const choices = { product, buyer, price, address: buyer.addresses.at(-1)!, guaranteeDays: 1, addOns: [] }
  const order = createOrder(state, { ...choices, paymentType: 'MADA' })
  payOrder(state, order, 'Completed')
  return order
}

/** Turns one of the marketplace's test controls, "fault" or "clock" for instance. */
export async function control(marketplace: Marketplace, name: string, body: object = {}) {
  const reply = await marketplace.fetch(
    new Request(`http://localhost/controls/${name}`, { method: 'POST', body: JSON.stringify(body) }),
  )
  return reply.json()
}
