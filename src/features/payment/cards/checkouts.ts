import { PAYMENT_TYPE } from '#/constants/tables'

import { placeBid, showBid } from '../bids'
import { trackPlacedBid } from '../events'
import type { AwaitedOrders } from './awaitedOrders'
import { type CardPaymentType, openOrder, type Payable, purchaseOf, sendBid } from './purchase'
import { checkListingFeeStatus, payListingFees } from '../shared/listingFee'

/** Something that the card module can charge for. */
export type Checkout = {
  kind: 'order' | 'fee' | 'bid'
  checkoutId: string
  /** The sum that Apple's sheet asks the buyer to authorise. */
  amount: number
  /** Learns from the marketplace whether it is paid, and opens the page that says so. */
  askOutcome: () => unknown
}

export type Screen = {
  orders: AwaitedOrders
  /** The screen waits for a fee until this is told false. */
  awaitFee: (isAwaited: boolean) => void
}

/** Opens what is to be paid, anew for each press. Answers nothing when it was refused, which the buyer was told. */
export async function openCheckout(payable: Payable, paymentType: CardPaymentType, screen: Screen) {
  const { actionType, isBidding, isReserveProduct } = payable.params
  if (actionType === 'buyWithBid') return sendBid(payable, paymentType)
  if (actionType === 'sell') return openFee(payable, paymentType, screen)
  const isBid = actionType === 'buy' && isBidding && !isReserveProduct
  if (isBid && paymentType === PAYMENT_TYPE.APPLE_PAY) return openBid(payable)
  return openPurchase(payable, paymentType, screen)
}

async function openPurchase(
  payable: Payable,
  paymentType: CardPaymentType,
  { orders }: Screen,
): Promise<Checkout | undefined> {
  const { params, total, reservationAmount } = payable
  const purchase = purchaseOf(payable, paymentType)
  const order = await openOrder(purchase)
  if (!order) return undefined
  const { checkoutId } = order
  orders.add({ ...order, productId: purchase.productId, paymentId: purchase.paymentId })
  return {
    kind: 'order',
    checkoutId,
    amount: params.isReserveProduct ? reservationAmount : total,
    askOutcome: () => orders.finish(checkoutId),
  }
}

async function openFee(
  { params }: Payable,
  paymentType: CardPaymentType,
  { awaitFee }: Screen,
): Promise<Checkout | undefined> {
  const { product, isListingFeeEnabled = false, productAmout = 0 } = params
  const checkout = await payListingFees(paymentType)
  if (!checkout) return undefined
  const amount = Number(productAmout)
  return {
    kind: 'fee',
    checkoutId: checkout.checkoutId,
    amount,
    askOutcome() {
      awaitFee(true)
      checkListingFeeStatus(checkout, { productId: product._id, amount, isListingFeeEnabled }, () =>
        awaitFee(false),
      )
    },
  }
}

async function openBid({ params, total, getPaymentId }: Payable): Promise<Checkout | undefined> {
  const { product, bidAmount } = params
  const bid = await placeBid({
    paymentOptionId: getPaymentId(PAYMENT_TYPE.APPLE_PAY),
    productId: product._id,
    amount: bidAmount,
  })
  if (!bid) return undefined
  trackPlacedBid(PAYMENT_TYPE.APPLE_PAY, product, bidAmount ?? total)
  return {
    kind: 'bid',
    checkoutId: bid.checkoutId,
    amount: bid.grandTotal,
    askOutcome: () =>
      showBid(
        { id: bid.id, productId: product._id },
        ({ isAuthorizedTransaction }) => isAuthorizedTransaction,
      ),
  }
}
