import type { Country, Product } from './records'
import type { State } from './state'

const isExpired = (state: State, product: Product) => product.expiresAt <= state.now()

/** Buyers can find and buy it. */
export const isLive = (state: State, product: Product) =>
  product.saleStatus === 'Available' && product.reviewStatus === 'Approved' && !isExpired(state, product)

/** What buyers see on home, in feeds and in their own lists: sold devices stay there, marked as such. */
export const isOnDisplay = (state: State, country: Country, product: Product) =>
  product.country === country && (isLive(state, product) || product.saleStatus === 'Sold')

export const liveListings = (state: State, country: Country) =>
  state.products.filter((product) => product.country === country && isLive(state, product))

/** The best bid that is open and paid, after the sale the accepted one; 0 without one. */
export function highestBid({ bids, saleStatus }: Product) {
  const standing = saleStatus === 'Sold' ? 'accepted' : 'open'
  return Math.max(0, ...bids.filter((bid) => bid.status === standing && bid.isPaid).map((bid) => bid.amount))
}

const isOfSeller = (product: Product, sellerId: string) =>
  product.sellerId === sellerId && ['Draft', 'Available', 'Reserved'].includes(product.saleStatus)

/** The seller's own lists, newest first. */
export const activeListings = (state: State, sellerId: string) =>
  newestFirst(state.products.filter((p) => isOfSeller(p, sellerId) && !isExpired(state, p)))
export const expiredListings = (state: State, sellerId: string) =>
  newestFirst(state.products.filter((p) => isOfSeller(p, sellerId) && isExpired(state, p)))

export const newestFirst = (products: Product[]) => products.toSorted((a, b) => b.listedAt - a.listedAt)
