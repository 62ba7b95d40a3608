import { floor2 } from '#/app/helpers/prices'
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
    const isActiveBid = product.billingSettings.activate_bidding
    const bidAmount = isActiveBid ? checkout.bidAmount : null
    return { ...buying, bidAmount, isActiveBid, isBidding: true, addOns }
  }
  if (status === PAYMENT_STATUS.COMPLETE_BIDDING)
    return { product, bidId: product.bid_id, actionType: 'bid', addOns }
  return { ...buying, ...choice }
}
