import { useSetting } from '#/app/config/settings'
import type { Product } from '#/data/records'

type BuyingBar = 'reserve' | 'buy' | 'payBid' | 'bid' | 'ownBids'

type Sale = {
  item: Pick<Product, '_id' | 'isBiddingProduct' | 'bid_price' | 'sell_price'> | undefined
  isLoading: boolean
  isSellerProduct: boolean
  isReservable: boolean
}

/**
 * What stands at the foot of a product's page. The seller of a direct sale has nothing to do there, and nobody buys
 * without a price.
 */
export function buyingBarOf({ item, isLoading, isSellerProduct, isReservable }: Sale): BuyingBar | undefined {
  if (isLoading || !item?._id) return undefined
  if (isSellerProduct) return item.isBiddingProduct ? 'ownBids' : undefined
  // Only sent to the buyer whose bid the seller has accepted, until it is paid.
  if (item.bid_price) return 'payBid'
  if (item.sell_price === undefined) return undefined
  if (isReservable) return 'reserve'
  return item.isBiddingProduct ? 'bid' : 'buy'
}

/** The deposit that reserves a product; none where its category takes no reservations. */
export function useDeposit(item: Product | undefined) {
  const isOn = useSetting('enable_reservation')
  const categories = useSetting('categories_with_reservation')
  const reservation = categories.find(({ categoryId }) => categoryId === item?.category._id)
  return isOn && item ? reservation?.amount : undefined
}
