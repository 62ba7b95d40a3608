import type { Search } from '#/data/records'

import { createMarketplace, type Marketplace } from '../sandbox/app'
import { buyerAmounts, depositOf } from '../sandbox/money'
import { createOrder, payOrder } from '../sandbox/orders'
import { listingFee } from '../sandbox/payments'
import type { Product } from '../sandbox/records'

export { clientOf } from '../sandbox/client'
export { notify } from '../sandbox/notify'

/** Answers the app's requests from a marketplace of this test's own, in this process. */
export function startMarketplace(options?: Parameters<typeof createMarketplace>[0]): Marketplace {
  const marketplace = createMarketplace(options)
  global.fetch = (input, init) => {
    const request = new Request(input, init)
    const abort = new Promise<never>((_, reject) => {
      request.signal.addEventListener('abort', () => reject(request.signal.reason))
    })
    return Promise.race([marketplace.fetch(request), abort])
  }
  return marketplace
}

/** Holds back the answers from these addresses until the test calls what it returns. */
export function holdAnswers(path: string) {
  const answer = global.fetch
  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))
  global.fetch = async (input, init) => {
    if (String(input instanceof Request ? input.url : input).includes(path)) await released
    return answer(input, init)
  }
  return release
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
