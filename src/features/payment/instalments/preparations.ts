import { PAYMENT_TYPE } from '#/constants/tables'
import type { ApiError } from '#/data/http'
import { keepPayment } from '#/data/openPayments'
import type { Id, InstalmentPurchase } from '#/data/records'
import { V2 } from '#/data/url'
import { showError } from '#/design/showError'
import { guaranteeDays } from '#/features/checkout/shared/guarantee'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { placeBid } from '../bids'
import type { Payable } from '../cards/purchase'
import { trackPlacedBid, trackPlacedOrder } from '../events'
import { askTabby, createOrder, openLenderCheckout } from './orders'
import { RETURN_URL } from './returns'

const { TABBY_PAY, TAMARA_PAY, TAMAM_PAY } = PAYMENT_TYPE

/** Opens the provider's page. None when there is no page to open, which the buyer was told. */
export type Opening = (() => void) | undefined

export const showIssue = ({ reason }: Partial<ApiError>) =>
  showError(reason || translate('paymentIssueFromVelmo'))

/** The fields that an order by Tabby and one by Tamara share. */
const sharedFieldsOf = ({ params, promoCodeId }: Payable) => ({
  actionType: 'buy' as const,
  productId: params.product._id,
  guaranteeInterval: guaranteeDays(params.guaranteeIntervalValue),
  promoCodeId,
  addOns: params.addOns,
})

/** The provider's page for an order. Its payment is on record before the page opens. */
async function openPage(orderId: Id, purchase: InstalmentPurchase, lender: 'TABBY' | 'TAMARA') {
  const checkout = await openLenderCheckout(orderId, purchase)
  const { paymentId, paymentNumber } = checkout
  const { productId } = purchase
  await keepPayment(paymentId, { kind: 'lender', lender, productId, orderId, paymentId, paymentNumber })
  return checkout
}

export async function prepareTabby(payable: Payable): Promise<Opening> {
  const { params, total, bidTotal, getPaymentId } = payable
  const { product, bidAmount, isActiveBid } = params
  const productId = product._id
  const paymentId = getPaymentId(TABBY_PAY)
  const sum = bidTotal ?? bidAmount ?? total

  const { isAllowed, message } = await askTabby(productId, sum)
  if (!isAllowed) {
    const isTabbysWord = message === 'Payment is not allowed from tabby'
    showError(translate(isTabbysWord ? 'paymentIssueFromTabby' : 'paymentIssueFromVelmo'))
    return undefined
  }

  if (isActiveBid) {
    const TabbyRes = await placeBid({ paymentOptionId: paymentId, productId, amount: bidAmount ?? total })
    if (!TabbyRes) return undefined
    trackPlacedBid(TABBY_PAY, product, sum)
    const bid = { kind: 'bid' as const, productId, bidId: TabbyRes.id, lender: TABBY_PAY }
    await keepPayment(TabbyRes.id, { ...bid, sellerId: product.seller_id })
    return () => {
      navigate('TabbyPayment', { TabbyRes, productId, isActiveBid })
      trackPlacedOrder(TABBY_PAY, params, total)
    }
  }

  const purchase: InstalmentPurchase = {
    ...sharedFieldsOf(payable),
    paymentProvider: 'tabby',
    paymentType: TABBY_PAY,
    paymentId,
  }
  const { orderId } = await createOrder(purchase)
  const TabbyRes = await openPage(orderId, purchase, TABBY_PAY)
  return () => {
    navigate('TabbyPayment', { TabbyRes, productId })
    trackPlacedOrder(TABBY_PAY, params, total)
  }
}

const RETURN_URLS = (['success', 'failure', 'cancel'] as const).map((urlType) => ({
  url: RETURN_URL,
  urlType,
}))

export async function prepareTamara(payable: Payable): Promise<Opening> {
  const { params, total, getPaymentId } = payable
  const { product, bidAmount, isActiveBid } = params
  const productId = product._id
  const paymentId = getPaymentId(TAMARA_PAY)

  if (isActiveBid) {
    const TamaraRes = await placeBid({ paymentOptionId: paymentId, productId, amount: bidAmount })
    if (!TamaraRes) return undefined
    await keepPayment(TamaraRes.id, { kind: 'bid', productId, bidId: TamaraRes.id, lender: TAMARA_PAY })
    return () => {
      navigate('TamaraPayment', { TamaraRes, productId, isActiveBid })
      trackPlacedOrder(TAMARA_PAY, params, total)
    }
  }

  const purchase: InstalmentPurchase = {
    ...sharedFieldsOf(payable),
    paymentProvider: 'tamara',
    paymentType: TAMARA_PAY,
    paymentId,
    returnUrls: [...RETURN_URLS, { url: `${V2}payment/tamara/webhook`, urlType: 'notification' }],
  }
  const order = await createOrder(purchase).catch(() => showIssue({}))
  if (!order) return undefined
  const TamaraRes = await openPage(order.orderId, purchase, TAMARA_PAY)
  return () => navigate('TamaraPayment', { TamaraRes, productId })
}

/** Tamam takes neither promo codes nor guarantees. */
export async function prepareTamam({ params, getPaymentId }: Payable, nationalId: string): Promise<Opening> {
  const { orderId, productId, paymentId, checkoutURL } = await createOrder({
    actionType: 'buy',
    paymentProvider: 'tamam',
    paymentProviderType: TAMAM_PAY,
    productId: params.product._id,
    paymentId: getPaymentId(TAMAM_PAY),
    nationalId,
    addOns: params.addOns,
  })
  if (!checkoutURL || !paymentId) throw new Error('The order has no page to pay it.')
  await keepPayment(paymentId, { kind: 'lender', lender: TAMAM_PAY, productId, orderId, paymentId })
  return () => navigate('TamamPayment', { paymentUrl: checkoutURL, paymentId, orderId, productId })
}
