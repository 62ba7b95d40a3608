import { PAYMENT_TYPE } from '#/constants/tables'
import { ApiError } from '#/data/http'
import type { PaidThing } from '#/data/paymentState'
import type { Id, InstalmentCheckout, InstalmentPurchase } from '#/data/records'
import { V2 } from '#/data/url'
import { guaranteeDays } from '#/features/checkout/shared/guarantee'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { placeBid } from '../bids'
import type { Payable } from '../cards/purchase'
import { trackPlacedBid, trackPlacedOrder } from '../events'
import { askTabby, createOrder, openLenderCheckout } from './orders'
import { RETURN_URL } from './returns'

const { TABBY_PAY, TAMARA_PAY, TAMAM_PAY } = PAYMENT_TYPE

/** What a provider's page pays, and how it opens. */
export type LenderCheckout = { id: Id; thing: PaidThing; open: () => void }
type Preparation = Promise<LenderCheckout>

/** The fields that an order by Tabby and one by Tamara share. */
const sharedFieldsOf = ({ params, promoCodeId }: Payable) => ({
  actionType: 'buy' as const,
  productId: params.product._id,
  guaranteeInterval: guaranteeDays(params.guaranteeIntervalValue),
  promoCodeId,
  addOns: params.addOns,
})

/** The provider's page for an order. */
async function openOrder(
  orderId: Id,
  purchase: InstalmentPurchase,
  lender: 'TABBY' | 'TAMARA',
  open: (checkout: InstalmentCheckout) => void,
): Promise<LenderCheckout> {
  const checkout = await openLenderCheckout(orderId, purchase)
  const { paymentId, paymentNumber } = checkout
  const { productId } = purchase
  return {
    id: paymentId,
    thing: { kind: 'lender', lender, productId, orderId, paymentId, paymentNumber },
    open: () => open(checkout),
  }
}

export async function prepareTabby(payable: Payable): Preparation {
  const { params, total, bidTotal, getPaymentId } = payable
  const { product, bidAmount, isActiveBid } = params
  const productId = product._id
  const paymentId = getPaymentId(TABBY_PAY)
  const sum = bidTotal ?? bidAmount ?? total

  const { isAllowed, message } = await askTabby(productId, sum)
  if (!isAllowed) {
    const isTabbysWord = message === 'Payment is not allowed from tabby'
    const reason = translate(isTabbysWord ? 'paymentIssueFromTabby' : 'paymentIssueFromVelmo')
    throw new ApiError(message, undefined, reason)
  }

  if (isActiveBid) {
    const TabbyRes = await placeBid({ paymentOptionId: paymentId, productId, amount: bidAmount ?? total })
    const { id } = TabbyRes
    return {
      id,
      thing: { kind: 'bid', productId, bidId: id, lender: TABBY_PAY, sellerId: product.seller_id },
      open() {
        trackPlacedBid(TABBY_PAY, product, sum)
        navigate('TabbyPayment', { TabbyRes, productId, isActiveBid })
        trackPlacedOrder(TABBY_PAY, params, total)
      },
    }
  }

  const purchase: InstalmentPurchase = {
    ...sharedFieldsOf(payable),
    paymentProvider: 'tabby',
    paymentType: TABBY_PAY,
    paymentId,
  }
  const { orderId } = await createOrder(purchase)
  return openOrder(orderId, purchase, TABBY_PAY, (TabbyRes) => {
    navigate('TabbyPayment', { TabbyRes, productId })
    trackPlacedOrder(TABBY_PAY, params, total)
  })
}

const RETURN_URLS = (['success', 'failure', 'cancel'] as const).map((urlType) => ({
  url: RETURN_URL,
  urlType,
}))

export async function prepareTamara(payable: Payable): Preparation {
  const { params, total, getPaymentId } = payable
  const { product, bidAmount, isActiveBid } = params
  const productId = product._id
  const paymentId = getPaymentId(TAMARA_PAY)

  if (isActiveBid) {
    const TamaraRes = await placeBid({ paymentOptionId: paymentId, productId, amount: bidAmount })
    const { id } = TamaraRes
    return {
      id,
      thing: { kind: 'bid', productId, bidId: id, lender: TAMARA_PAY },
      open() {
        navigate('TamaraPayment', { TamaraRes, productId, isActiveBid })
        trackPlacedOrder(TAMARA_PAY, params, total)
      },
    }
  }

  const purchase: InstalmentPurchase = {
    ...sharedFieldsOf(payable),
    paymentProvider: 'tamara',
    paymentType: TAMARA_PAY,
    paymentId,
    returnUrls: [...RETURN_URLS, { url: `${V2}payment/tamara/webhook`, urlType: 'notification' }],
  }
  const { orderId } = await createOrder(purchase).catch(({ message, code }: ApiError) => {
    throw new ApiError(message, code)
  })
  return openOrder(orderId, purchase, TAMARA_PAY, (TamaraRes) =>
    navigate('TamaraPayment', { TamaraRes, productId }),
  )
}

/** Tamam takes neither promo codes nor guarantees. */
export async function prepareTamam({ params, getPaymentId }: Payable, nationalId: string): Preparation {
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
  return {
    id: paymentId,
    thing: { kind: 'lender', lender: TAMAM_PAY, productId, orderId, paymentId },
    open: () => navigate('TamamPayment', { paymentUrl: checkoutURL, paymentId, orderId, productId }),
  }
}
