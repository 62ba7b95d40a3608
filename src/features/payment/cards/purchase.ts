import { readSetting } from '#/app/config/settings'
import { biddingProduct, requestBuyProduct } from '#/data/actions'
import { ApiError } from '#/data/http'
import type { CardPurchase, Id } from '#/data/records'
import { store } from '#/data/store'
import { guaranteeDays } from '#/features/checkout/shared/guarantee'
import { translate } from '#/i18n/translate'
import type { PaymentParams } from '#/navigation/params'

export type CardPaymentType = CardPurchase['paymentType']

/** What the payment screen knows of the thing that is paid for. */
export type Payable = {
  params: PaymentParams
  /** The sum that the screen shows for the selected method. */
  total: number
  /** The deposit that the screen shows for a reservation. */
  reservationAmount: number
  /** The total of the bid that the cost summary calculated. */
  bidTotal?: number
  addressId?: Id | 'null'
  /** Of the promo code, where it holds for the selected method. */
  promoCodeId: Id | null
  /** The id of the payment option that stands for a method. */
  getPaymentId: (method: string) => Id
  /** Asks whether the sum still stands, and tells the buyer when it doesn't. Answers nothing when they have left. */
  confirm?: () => Promise<boolean | undefined>
}

export const purchaseOf = (
  { params, addressId, promoCodeId, getPaymentId }: Payable,
  paymentType: CardPaymentType,
): CardPurchase => ({
  productId: params.product._id,
  buyerPromocodeId: promoCodeId,
  bidId: params.bidId ?? null,
  actionType: params.actionType === 'bid' ? 'buyWithBid' : 'buy',
  paymentType,
  address_id: addressId,
  guaranteeInterval: guaranteeDays(params.guaranteeIntervalValue),
  paymentId: getPaymentId(paymentType),
  addOns: params.addOns,
})

/** Asks the marketplace for an order and the checkout that pays it. Fails with what the buyer is to read. */
export const placeOrder = (purchase: CardPurchase) =>
  new Promise<{ checkoutId: string; orderId: Id }>((resolve, reject) =>
    store.dispatch(
      requestBuyProduct(
        purchase,
        ({ checkout_id: checkoutId, order_id: orderId }) => resolve({ checkoutId, orderId }),
        (refusal) =>
          reject(
            refusal
              ? new ApiError('No order.', undefined, refusal.message)
              : new ApiError('No order.', 0, translate('noAnswer')),
          ),
      ),
    ),
  )

/** A bid of the first generation, whose price the seller hears of before anything is paid. */
export function sendBid({ params, total, bidTotal }: Payable, paymentType: CardPaymentType) {
  const { productBidCalculated, settings } = store.getState().params
  const { vat = 0, commission = 0 } = productBidCalculated.sellData ?? {}
  store.dispatch(
    biddingProduct({
      product_id: params.product._id,
      bid_price: params.bid_price ?? 0,
      payment_type: paymentType,
      grand_total: total,
      vat,
      commission,
      shipping_charge: readSetting(settings, 'shipping_charge_percentage'),
      bidding_amount: bidTotal,
    }),
  )
}
