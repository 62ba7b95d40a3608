import { PAYMENT_TYPE } from '#/constants/tables'
import type { PaidThing } from '#/data/paymentState'
import type { Id } from '#/data/records'

import { placeBid } from '../bids'
import { trackPlacedBid } from '../events'
import { type CardPaymentType, placeOrder, type Payable, purchaseOf, sendBid } from './purchase'
import { payListingFees } from '../shared/listingFee'

/** Something that the card module can charge for. */
export type Checkout = {
  checkoutId: string
  /** Of the payment on record. */
  id: Id
  thing: PaidThing
  /** The sum that Apple's sheet asks the buyer to authorise. */
  amount: number
}

/** Opens what is to be paid, anew for each press. Answers nothing when there is nothing to charge. */
export async function openCardCheckout(
  payable: Payable,
  paymentType: CardPaymentType,
): Promise<Checkout | undefined> {
  const { actionType, isActiveBid, isReserveProduct } = payable.params
  if (actionType === 'buyWithBid') return void sendBid(payable, paymentType)
  if (actionType === 'sell') return openFee(payable, paymentType)
  const isBid = actionType === 'buy' && isActiveBid && !isReserveProduct
  if (isBid && paymentType === PAYMENT_TYPE.APPLE_PAY) return openBid(payable)
  return openPurchase(payable, paymentType)
}

async function openPurchase(payable: Payable, paymentType: CardPaymentType): Promise<Checkout> {
  const { params, total, reservationAmount } = payable
  const purchase = purchaseOf(payable, paymentType)
  const { checkoutId, orderId } = await placeOrder(purchase)
  const { productId, paymentId: optionId } = purchase
  const isReservation = params.isReserveProduct
  return {
    checkoutId,
    id: checkoutId,
    thing: { kind: 'card', productId, orderId, optionId, isReservation },
    amount: isReservation ? reservationAmount : total,
  }
}

async function openFee(
  { params, total: amount }: Payable,
  paymentType: CardPaymentType,
): Promise<Checkout | undefined> {
  const { product, isListingFeeEnabled = false } = params
  const checkout = await payListingFees(paymentType)
  if (!checkout) return undefined
  const { checkoutId, paymentId, paymentNumber } = checkout
  const fee = { kind: 'fee' as const, productId: product._id, amount, isListingFeeEnabled }
  return { checkoutId, id: checkoutId, thing: { ...fee, paymentId, paymentNumber }, amount }
}

async function openBid({ params, total, getPaymentId }: Payable): Promise<Checkout> {
  const { product, bidAmount } = params
  const wanted = {
    paymentOptionId: getPaymentId(PAYMENT_TYPE.APPLE_PAY),
    productId: product._id,
    amount: bidAmount,
  }
  const bid = await placeBid(wanted, 'checkoutId')
  trackPlacedBid(PAYMENT_TYPE.APPLE_PAY, product, bidAmount ?? total)
  const { checkoutId, id, grandTotal } = bid
  return {
    checkoutId,
    id,
    thing: { kind: 'bid', productId: product._id, bidId: id },
    amount: grandTotal ?? total,
  }
}
