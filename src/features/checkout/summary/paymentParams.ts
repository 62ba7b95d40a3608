import { PAYMENT_STATUS } from '#/constants/tables'
import type { AddressBody } from '#/data/actions'
import type { Product } from '#/data/records'
import type { Choice, PaymentParams } from '#/navigation/params'

type Checkout = {
  product: Product
  status?: string
  isReservation: boolean
  isBiddingProduct: boolean
  bidAmount: number
  /** The total before any discount. */
  grandTotal: number | undefined
  userAdress: AddressBody
  choice: Choice
}

/** Rounded down to two decimals, undisturbed by binary fractions: 1.15 stays 1.15. */
export const floor2 = (amount: number) => Math.floor(Number((amount * 100).toFixed(6))) / 100

/** What the payment screen has to know about a reservation, a bid, an accepted bid or a purchase. */
export function paymentParams({ product, status, userAdress, choice, ...checkout }: Checkout): PaymentParams {
  const buying = {
    product,
    bidId: null,
    actionType: 'buy',
    routeName: 'guestRoute',
    tabbyPrice: floor2(checkout.grandTotal ?? 0),
    userAdress,
  } as const

  if (checkout.isReservation) return { ...buying, isReserveProduct: true }
  const { addOns } = choice
  if (checkout.isBiddingProduct) {
    const isActiveBid = Boolean(product.billingSettings?.activate_bidding)
    const bidAmount = isActiveBid ? checkout.bidAmount : null
    return { ...buying, bidAmount, isActiveBid, isBidding: true, addOns }
  }
  if (status === PAYMENT_STATUS.COMPLETE_BIDDING)
    return { product, bidId: product.bid_id, actionType: 'bid', addOns }
  return { ...buying, ...choice }
}
