import { readSetting } from '#/app/config/settings'
import { PAYMENT_STATUS } from '#/constants/tables'
import { isOfEarlierStart } from '#/data/openPayments'
import { isUnpaid, type OpenPayment, type Standing, subjectOf } from '#/data/paymentState'
import { store } from '#/data/store'
import { closeWhere, navigate, navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'

import type { Answer } from './askMarketplace'
import { splitFee } from './feeSplit'
import { endLines, openNews } from './lines'
import { BUYING, isThanks, PAYING, productOf } from './pages'

const { SUCCESS, PENDING, FAILED, BIDDING } = PAYMENT_STATUS

/**
 * Opens the page that says how a payment stands, for a user who is at what was paid for. Anywhere else it would cover or
 * close what they have gone on to: there a line says so.
 */
export function tellOutcome(payment: OpenPayment, answer: Answer, isAwaited: boolean) {
  const isPaid = answer.status === 'paid'
  // A failure that nobody expects would pass for that of another try.
  const isExpected = (isAwaited || (payment.told === 'pending' && payment.word)) && !payment.otherwise
  // There is no page for a fee that is on its way, nor for a second one.
  const hasPage =
    payment.kind === 'fee' ? isPaid && payment.otherwise !== 'paid' : !isUnpaid(answer.status) || isExpected
  if (hasPage && isInPlace(payment, answer, isAwaited)) {
    endLines(subjectOf(payment))
    navigate(...(pageOf(payment, answer) as Page['OrderStatusScreen']))
  } else openNews(payment, answer.status)
  // Back must not lead to a page that would take the money again.
  if (isPaid) closeWhere((route) => PAYING.includes(route.name) && productOf(route) === payment.productId)
}

/** Whether the user is at what a payment is for, or waits for it at home, where nothing would be covered. */
function isInPlace(payment: OpenPayment, { status }: Answer, isAwaited: boolean) {
  const front = navigationRef.getCurrentRoute()
  // The thanks for a second payment would look like those for the first one.
  if (!front || isThanks(front)) return false
  if (BUYING.includes(front.name)) return productOf(front) === payment.productId
  if (payment.kind === 'fee') return isAwaited
  // Whoever has started the app anew since finds themselves at home, whatever they were at.
  return HOME.includes(front.name) && ((isAwaited && !isUnpaid(status)) || isOfEarlierStart(payment.id))
}

const HOME = ['Home', 'ProductsScreen', 'MyPurchases']

type Page = {
  [Name in 'OrderStatusScreen' | 'BidStatusScreen' | 'SellerPaymentStatus']: [Name, RootParams[Name]]
}

/** The page that says how a payment stands. */
export function pageOf(payment: OpenPayment, { status, paymentType }: Answer): Page[keyof Page] {
  const { productId } = payment
  if (payment.kind === 'fee') return ['SellerPaymentStatus', feeResult(payment, status)]
  const isGone = status === 'gone'
  const name = { paid: SUCCESS, pending: PENDING, refused: FAILED, gone: FAILED }[status]
  if (payment.kind !== 'bid') {
    const isReservation = payment.kind === 'card' && payment.isReservation
    const { orderId } = payment
    const result = { status: name, orderId, productId, paymentType, isBidding: false, isReservation, isGone }
    return ['OrderStatusScreen', result]
  }
  const { bidId } = payment
  if (status === 'paid')
    return ['BidStatusScreen', { status: BIDDING, orderId: null, productId, isBidding: true, bidId }]
  if (status === 'pending') return ['OrderStatusScreen', { status: name, productId, isBidding: true }]
  return ['OrderStatusScreen', { status: name, productId, isGone, isBidRefused: true }]
}

function feeResult(payment: OpenPayment & { kind: 'fee' }, status: Standing) {
  const { productId, isListingFeeEnabled, amount: fee } = payment
  const result = { productId, isListingFeeEnabled, productAmount: fee }
  if (status !== 'paid') return { status: FAILED, ...result }
  const { user, settings } = store.getState().params
  const parts = splitFee(fee, readSetting(settings, 'vat_percentage'))
  return { status: SUCCESS, ...result, sellerId: user?._id, ...parts, fee }
}
