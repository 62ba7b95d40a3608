import { readSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS } from '#/constants/tables'
import { isOfEarlierStart } from '#/data/openPayments'
import { isUnpaid, type OpenPayment, type Standing } from '#/data/paymentState'
import type { Id } from '#/data/records'
import { store } from '#/data/store'
import { LONG_STAY, openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { closeWhere, navigate, navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { setUserId, setUserLogout, trackEvent } from '#/platform/engagement'

import type { Answer } from './askMarketplace'
import { splitFee } from './feeSplit'
import { LENDERS } from './lenders'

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
  if (hasPage && isInPlace(payment, answer, isAwaited)) showPage(payment, answer)
  else openNews(payment, answer.status)
  if (payment.kind === 'fee' && isUnpaid(answer.status))
    mixpanel.track(MixpanelParams.Listing_fee_payment, { status: FAILED, ...resultOf(payment) })
  // Back must not lead to a page that would take the money again.
  if (isPaid) closeWhere((route) => PAYING.includes(route.name) && productOf(route) === payment.productId)
}

/** A line about money stays long enough to be read by who is at something else. */
export const openLine = (text: string, kind: 's' | 'w') => openToast(text, kind, '', undefined, LONG_STAY)

/** The line that says how a payment stands. */
export const openNews = (payment: OpenPayment, status: Standing) =>
  openLine(translate(lineOf(payment, status)), status === 'paid' ? 's' : 'w')

function lineOf(payment: OpenPayment, status: Standing) {
  if (status === 'paid') {
    if (payment.kind === 'fee') return 'feeHasArrived'
    return payment.kind === 'card' && payment.isReservation ? 'depositHasArrived' : 'earlierPaymentHasArrived'
  }
  if (status === 'pending') return payment.kind === 'fee' ? 'paymentPending' : 'earlierPaymentPending'
  if (payment.kind === 'fee') return 'feeHasNotArrived'
  return payment.otherwise === 'paid' ? 'paidOtherwise' : 'earlierPaymentHasFailed'
}

/** Leaves a product that can't be had any more: what its pages lead to would be refused. */
export const leaveProduct = (productId: Id) =>
  closeWhere((route) => BUYING.includes(route.name) && productOf(route) === productId)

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

const isThanks = ({ params }: { params?: object }) =>
  [SUCCESS, BIDDING].some((status) => status === (params as { status?: string } | undefined)?.status)

/** The product that a screen shows. */
function productOf({ params }: { params?: object }) {
  const { product, productId, id } = (params ?? {}) as { product?: { _id?: Id }; productId?: Id; id?: Id }
  return product?._id ?? productId ?? id
}

const HOME = ['Home', 'ProductsScreen', 'MyPurchases']
const PAYING = ['OrderSummary', 'Payment', ...LENDERS]
const BUYING = [
  'ProductDetailsScreen',
  'ProductDetailsWrapper',
  ...PAYING,
  'OrderStatusScreen',
  'BidStatusScreen',
  'SellerPaymentStatus',
]

function showPage(payment: OpenPayment, { status, paymentType }: Answer) {
  if (payment.kind === 'fee') showPaidFee(payment)
  else if (payment.kind === 'bid') showBid(payment, status)
  else {
    const { orderId, productId } = payment
    const name = { paid: SUCCESS, pending: PENDING, refused: FAILED, gone: FAILED }[status]
    const isReservation = payment.kind === 'card' && payment.isReservation
    const result = { status: name, orderId, productId, paymentType, isBidding: false }
    navigate('OrderStatusScreen', { ...result, isReservation, isGone: status === 'gone' })
  }
}

function showBid(
  { bidId, productId, lender, sellerId }: OpenPayment & { kind: 'bid' },
  status: Answer['status'],
) {
  if (status === 'pending')
    return navigate('OrderStatusScreen', { status: PENDING, productId, isBidding: true })
  if (status !== 'paid')
    return navigate('OrderStatusScreen', {
      status: FAILED,
      productId,
      isGone: status === 'gone',
      isBidRefused: true,
    })
  navigate('BidStatusScreen', { status: BIDDING, orderId: null, productId, isBidding: true, bidId })

  const buyerId = store.getState().params.user?._id
  if (lender !== 'TABBY' || !sellerId || !buyerId) return
  // Both hear of the bid, each on their own profile.
  setUserId(sellerId)
  trackEvent('Seller - Bid Placed', { 'Bid ID': bidId, 'Product ID': productId })
  setUserLogout()
  setUserId(buyerId)
  trackEvent('Buyer - Successfully Placed Bid', { 'Seller ID': sellerId })
}

const resultOf = ({ productId, amount, isListingFeeEnabled }: OpenPayment & { kind: 'fee' }) => ({
  productId,
  isListingFeeEnabled,
  productAmount: amount,
})

function showPaidFee(payment: OpenPayment & { kind: 'fee' }) {
  const { user, settings } = store.getState().params
  const result: RootParams['SellerPaymentStatus'] = {
    status: SUCCESS,
    ...resultOf(payment),
    sellerId: user?._id,
    ...splitFee(payment.amount, readSetting(settings, 'vat_percentage')),
    fee: payment.amount,
  }
  navigate('SellerPaymentStatus', result)
  mixpanel.track(MixpanelParams.Listing_fee_payment, result)
}
