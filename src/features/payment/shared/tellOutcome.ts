import { readSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS } from '#/constants/tables'
import { updateSelling } from '#/data/actions'
import type { OpenPayment } from '#/data/openPayments'
import type { Id } from '#/data/records'
import { store } from '#/data/store'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { navigate, navigationRef } from '#/navigation/navigate'
import type { RootParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { setUserId, setUserLogout, trackEvent } from '#/platform/engagement'

import type { Answer } from './askMarketplace'
import { splitFee } from './feeSplit'
import { closeLenderPages, LENDERS } from './lenderPages'

const { SUCCESS, PENDING, FAILED, BIDDING } = PAYMENT_STATUS

/**
 * Opens the page that says how a payment has ended, for a user who is at what was paid for. Anywhere else it would cover
 * or close what they have gone on to: there, a payment that has arrived is told in a line, and anything else not at all.
 */
export function tellOutcome(payment: OpenPayment, answer: Answer, isAwaited: boolean, isLaunch = false) {
  const { status } = answer
  if (payment.kind === 'fee' && status === 'paid') takeIntoDraft(payment)
  const isDue = status === 'paid' || (isAwaited && !payment.isReplaced)
  if (isDue && isInPlace(payment, status, isAwaited, isLaunch)) showPage(payment, answer)
  else if (status === 'paid')
    openToast(translate(payment.kind === 'fee' ? 'feeHasArrived' : 'earlierPaymentHasArrived'), 's')
}

/** Whether the user is at what a payment is for, or at nothing that its page could be taken for news of. */
function isInPlace(payment: OpenPayment, status: Answer['status'], isAwaited: boolean, isLaunch: boolean) {
  const { name, productId } = readFront()
  if (BUYING.includes(name)) return productId === payment.productId
  if (payment.kind === 'fee') return isAwaited
  return HOME.includes(name) && (status !== 'refused' || isLaunch)
}

/** The screen in front, and the product that it shows. */
function readFront() {
  const { name = '', params } = navigationRef.getCurrentRoute() ?? {}
  const { product, productId, id } = (params ?? {}) as { product?: { _id?: Id }; productId?: Id; id?: Id }
  return { name, productId: product?._id ?? productId ?? id }
}

const HOME = ['Home', 'ProductsScreen', 'MyPurchases']
const BUYING = [
  'ProductDetailsScreen',
  'ProductDetailsWrapper',
  'OrderSummary',
  'Payment',
  ...LENDERS,
  'OrderStatusScreen',
  'BidStatusScreen',
]

function takeIntoDraft({ id, paymentId, paymentNumber }: OpenPayment & { kind: 'fee' }) {
  store.dispatch(updateSelling({ checkoutId: id, paymentId, paymentNumber }))
}

function showPage(payment: OpenPayment, { status, paymentType }: Answer) {
  const { productId } = payment
  if (payment.kind === 'fee') showFee(payment, status)
  else if (payment.kind === 'bid') showBid(payment, status)
  else {
    const { orderId } = payment
    const name = { paid: SUCCESS, pending: PENDING, refused: FAILED }[status]
    navigate('OrderStatusScreen', { status: name, orderId, productId, paymentType, isBidding: false })
  }
  // From a failure one step leads back to the payment screen.
  closeLenderPages(productId)
}

function showBid(
  { bidId, productId, lender, sellerId }: OpenPayment & { kind: 'bid' },
  status: Answer['status'],
) {
  if (status === 'pending')
    return navigate('OrderStatusScreen', { status: PENDING, productId, isBidding: true })
  if (status === 'refused') return navigate('OrderStatusScreen', { status: FAILED, productId })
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

/** The screen that pays a fee says by itself that it is pending. */
function showFee(
  { productId, amount, isListingFeeEnabled }: OpenPayment & { kind: 'fee' },
  status: Answer['status'],
) {
  if (status === 'pending') return
  const isPaid = status === 'paid'
  const { user, settings } = store.getState().params
  const result: RootParams['SellerPaymentStatus'] = {
    status: isPaid ? SUCCESS : FAILED,
    productId,
    isListingFeeEnabled,
    productAmount: amount,
    ...(isPaid && {
      sellerId: user?._id,
      ...splitFee(amount, readSetting(settings, 'vat_percentage')),
      fee: amount,
    }),
  }
  navigate('SellerPaymentStatus', result)
  mixpanel.track(MixpanelParams.Listing_fee_payment, result)
}
