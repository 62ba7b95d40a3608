/*
 * Takes a purchase from the available payment options to a confirmed payment. readPurchase turns
 * the request into checked choices, createOrder makes the order from them, and payFor opens a
 * payment for it; later calls ask the provider how that payment went. The v1 purchase does the
 * first three in one request, while the v2 order leaves the payment to the checkout route, except
 * for TAMAM. Listing fees use payments too, but without an order.
 */
import type { PaymentOption } from '#/data/records'

import { numberOf, Refusal, ReplyWith, textOf, type Call, type Routes } from '../http'
import { isLive } from '../listings'
import { byId } from '../lookup'
import { depositOf, findPromo, settingOf } from '../money'
import { createOrder, type Choices } from '../orders'
import { askProvider, listingFee, openPayment } from '../payments'
import type { Country, Order, Payment, PaymentType, Product } from '../records'
import { BID_PAYMENTS } from './bids'
import { payPageUrl } from './pay'
import { addOnsFor, guaranteeDays } from './prices'
import { offeredProduct } from './product'

export const purchaseRoutes: Routes = ({ v1, v2, dm }) => {
  dm.get('payment/payment-option/available-options', availableOptions)

  v2.post('payment/prescore', (call) => {
    const { state, body } = call
    const product = offeredProduct(call, textOf(body.productId))
    const type = readPaymentType(call, body.paymentProviderType)
    // Here the amount comes from the request, which is enough for a forecast. The v2 order route
    // checks the limits again with the price that readPurchase looked up.
    const isOffered =
      isLive(state, product) && isWithinLimits(state, product.country, type, numberOf(body.amount))
    return { status: isOffered ? 'Completed' : 'Rejected' }
  })
  v2.post('payment/order/tabby/prescore', (call) => {
    const { state, me, body } = call
    me()
    const product = offeredProduct(call, textOf(body.productId))
    if (!isLive(state, product)) throw notAvailable()
    if (isWithinLimits(state, product.country, 'TABBY', numberOf(body.amount))) return { status: 'Completed' }
    return new ReplyWith({ message: 'Payment is not allowed from tabby' }, { status: 'Rejected' })
  })

  v1.post('product/purchase', (call) => {
    // The order has to exist first, because the payment takes its id, type and amount from it.
    const order = createOrder(call.state, readPurchase(call, call.body.paymentType))
    const { checkoutId } = payFor(call, order)
    return { checkout_id: checkoutId, order_id: order.id, checkoutId }
  })
  v1.post('order/transaction/save', (call) => {
    const order = ownOrder(call, textOf(call.body.order_id))
    const { paymentType } = order
    // Each checkout of an order opens a payment again, so the last one in the list is the one to
    // ask about.
    const payment = call.state.payments.findLast(({ orderId }) => orderId === order.id)
    // Asking may change the order, which is why its status is read only afterwards. A completed
    // order is not asked about again.
    if (payment && order.paymentStatus !== 'Completed') askProvider(call.state, payment)
    // Only "Unpaid" is refused; every other status is passed to the app as it stands.
    if (order.paymentStatus === 'Unpaid') throw notPaid(paymentType)
    return { paymentStatus: order.paymentStatus, paymentType }
  })
  v1.post('order/bid-transaction/save', ({ state, me, body }) => {
    const bidId = textOf(body.bid_id)
    // The payment must be for this bid and by this user. If there is none, the refusal goes out
    // without a payment type.
    const payment = state.payments.find((entry) => entry.bidId === bidId && entry.userId === me().id)
    if (!payment || askProvider(state, payment) !== 'Paid') throw notPaid(payment?.paymentType)
    return { paymentType: payment.paymentType }
  })

  v2.post('order', (call) => {
    const { body } = call
    // Requests name the payment method in one of three fields. With || an empty text moves on to
    // the next field, which ?? would not do.
    const choices = readPurchase(call, body.paymentType || body.paymentProviderType || body.paymentProvider)
    const { product, price } = choices
    // Compares the price of the device or the won bid, without fees and add-ons. It stands before
    // createOrder so that a refused amount leaves no order behind.
    if (!isWithinLimits(call.state, product.country, choices.paymentType, price))
      throw new Refusal('This amount cannot be paid in instalments.', 'لا يمكن تقسيط هذا المبلغ.')
    const order = createOrder(call.state, choices)
    const reply = { orderId: order.id, productId: product.id }
    // Other payment types get only the ids here and ask for their page at the checkout route.
    // TAMAM gets its payment and page at once.
    if (order.paymentType !== 'TAMAM') return reply
    const { id, checkoutId } = payFor(call, order)
    return { ...reply, paymentId: id, checkoutURL: payPageUrl(call, checkoutId) }
  })
  v2.post('payment/order/:orderId/checkout', (call) => {
    const order = ownOrder(call, call.param('orderId'))
    // An unpaid order may come here again after a failed attempt; once its status has changed, no
    // further payment is opened.
    if (order.paymentStatus !== 'Unpaid')
      throw new Refusal('This order is already paid.', 'تم دفع هذا الطلب من قبل.')
    const { id, number, checkoutId } = payFor(call, order)
    return {
      paymentUrl: payPageUrl(call, checkoutId),
      paymentNumber: number,
      paymentId: id,
      orderId: order.id,
    }
  })
  v2.put('payment/order/acknowledgement', (call) => {
    const payment = ownPayment(call)
    const outcome = askProvider(call.state, payment)
    // The app is told "Authorised" for a paid TABBY payment and "Completed" for the others.
    // Whatever is neither Paid nor Pending becomes "Failed".
    const paid = payment.paymentType === 'TABBY' ? 'Authorised' : 'Completed'
    return { paymentStatus: outcome === 'Paid' ? paid : outcome === 'Pending' ? 'Pending' : 'Failed' }
  })
  v2.post('payment/tamara/webhook', () => ({}))

  v2.post('payment/checkout/listing-fees', (call) => {
    const { state, me, body } = call
    // This payment has no order id, and its amount comes from the fee of the user's country, not
    // from the request.
    const { id, checkoutId, number } = openPayment(state, {
      userId: me().id,
      paymentType: readPaymentType(call, body.paymentType),
      amount: listingFee(state, me().country),
    })
    return { checkoutId, paymentId: id, paymentNumber: number }
  })
  v2.put('payment/acknowledgement/listing-fees', (call) => {
    const isPaid = askProvider(call.state, ownPayment(call)) === 'Paid'
    return { paymentStatus: isPaid ? 'Completed' : 'Pending' }
  })
}

const notAvailable = () => new Refusal('This product is no longer available.', 'هذا المنتج لم يعد متاحاً.')
const notPaid = (paymentType?: PaymentType) =>
  new Refusal('The payment was not completed.', 'لم تكتمل عملية الدفع.', { paymentType })

const RESERVATION_PAYMENTS = ['mada', 'visa', 'applepay']
/**
 * Names the card types that a module accepts. A module that is not listed here has no restriction.
 */
const PAYMENTS_FOR: Partial<Record<string, string[]>> = {
  bid: BID_PAYMENTS,
  reservation: RESERVATION_PAYMENTS,
}

/**
 * An option whose limits do not fit stays in the list as disabled, so the app can still show it;
 * only tamam is taken out altogether.
 */
function availableOptions({ state, me, query }: Call): PaymentOption[] {
  const buyer = me()
  // The limits are those of the product's country, or of the buyer's when no product is found.
  const { country } = byId(state.products, query('productId')) ?? buyer
  const offered = PAYMENTS_FOR[query('moduleName')]
  return state.paymentOptions
    .filter(({ cardType }) => !offered || offered.includes(cardType))
    .map(({ id, cardType, paymentType }) => ({
      id,
      paymentCardType: cardType,
      isEnabled: isWithinLimits(state, country, paymentType, numberOf(query('amount'))),
    }))
    .filter(({ paymentCardType, isEnabled }) => paymentCardType !== 'tamam' || isEnabled)
}

/** Instalment providers take amounts between limits, which are the country's. */
function isWithinLimits(state: Call['state'], country: Country, paymentType: PaymentType, amount: number) {
  // A missing setting counts as 0, so without an upper limit set no positive amount passes. Limits
  // are inclusive: with 100 and 5000 for TAMARA, both of these pass while 99 and 5001 do not.
  // TABBY has an upper limit only.
  const limit = (name: string) => Number(settingOf(state, country, name) ?? 0)
  if (paymentType === 'TABBY') return amount <= limit('tabby_limit')
  if (paymentType === 'TAMARA')
    return amount >= limit('tamara_limit_min') && amount <= limit('tamara_limit_max')
  // Payment types other than these three take any amount.
  if (paymentType !== 'TAMAM') return true
  // Compared with true itself, so a missing setting or the text "true" leaves TAMAM off.
  const isEnabled = settingOf(state, country, 'tamam_enabled') === true
  return isEnabled && amount >= limit('tamam_limit_min') && amount <= limit('tamam_limit_max')
}

function readPaymentType({ state }: Call, value: unknown): PaymentType {
  // Upper case makes "tabby" and "TABBY" the same. The type must also be among the payment
  // options, and the value returned is the option's, which has the right type without a cast.
  const name = textOf(value).toUpperCase()
  const option = state.paymentOptions.find(({ paymentType }) => paymentType === name)
  if (!option) throw new Refusal('Choose a payment method.', 'اختر طريقة الدفع.')
  return option.paymentType
}

/** Everything a purchase names is looked up here: prices and devices are never taken from the request. */
function readPurchase(call: Call, paymentMethod: unknown): Choices {
  const { state, me, body } = call
  const buyer = me()
  const product = offeredProduct(call, textOf(body.productId))
  if (!isLive(state, product)) throw notAvailable()
  if (product.sellerId === buyer.id)
    throw new Refusal('You cannot buy your own product.', 'لا يمكنك شراء منتجك.')
  const paymentType = readPaymentType(call, paymentMethod)
  // An address id that is missing or unknown does not stop the purchase; the last address of the
  // buyer is taken instead.
  const address = byId(buyer.addresses, textOf(body.address_id)) ?? buyer.addresses.at(-1)
  if (!address) throw new Refusal('Add an address first.', 'أضف عنواناً أولاً.')

  // A bid counts only when the request asks to buy with it, and wonBid throws if it is not an
  // accepted bid of this buyer. With a listed price of 1000 and an accepted bid of 850, the order
  // costs 850; without the bid it costs 1000.
  const bid = body.actionType === 'buyWithBid' ? wonBid(product, buyer.id, textOf(body.bidId)) : undefined
  // Products on bidding for which depositOf gives an amount skip this rule and can be bought
  // without a won bid, at the listed price.
  const isSoldByBids = product.saleMethod === 'bidding' && !depositOf(state, product)
  if (isSoldByBids && !bid) throw new Refusal('This product is sold by bids.', 'هذا المنتج معروض للمزايدة.')
  return {
    product,
    buyer,
    price: bid?.amount ?? product.price,
    paymentType,
    address,
    bidId: bid?.id,
    guaranteeDays: guaranteeDays(call, product, body.guaranteeInterval),
    addOns: readAddOns(call, product),
    promo: readPromo(call, paymentType),
  }
}

function wonBid(product: Product, buyerId: string, bidId: string) {
  const bid = byId(product.oldBids, bidId)
  if (bid?.status === 'accepted' && bid.bidderId === buyerId) return bid
  throw new Refusal('This bid was not accepted.', 'لم يتم قبول هذه المزايدة.')
}

function readAddOns(call: Call, product: Product) {
  // The body is not typed, so its shape is tested step by step: missing add-ons become an empty
  // object, and anything but an array becomes an empty list. The purchase then goes on without
  // add-ons.
  const { selectedAddOns } = (call.body.addOns ?? {}) as { selectedAddOns?: unknown }
  const ids = Array.isArray(selectedAddOns) ? selectedAddOns.map((addOn) => textOf(addOn?.id)) : []
  const offered = addOnsFor(call, product)
  // Looks only among the add-ons for the product's category and returns the stored ones, so the
  // prices are ours. A single id that does not fit refuses the whole purchase.
  return ids.map((id) => {
    const addOn = byId(offered, id)
    if (addOn) return addOn
    throw new Refusal('This add-on is not available.', 'هذه الإضافة غير متاحة.')
  })
}

function readPromo({ state, body }: Call, paymentType: PaymentType) {
  const code = textOf(body.buyerPromocodeId ?? body.promoCodeId)
  // The text "null" means the same as no code at all.
  if (!code || code === 'null') return undefined
  const promo = findPromo(state, 'Buyer', code)
  // A code that exists but does not cover the chosen payment type is refused like an unknown one,
  // so the buyer is not charged a full price unawares.
  if (promo?.paymentTypes.includes(paymentType)) return promo
  throw new Refusal('This promo code is not valid.', 'رمز الخصم غير صالح.')
}

function ownOrder({ state, me }: Call, id: string): Order {
  const order = byId(state.orders, id)
  if (order?.buyerId === me().id) return order
  throw new Refusal('This order does not exist.', 'هذا الطلب غير موجود.')
}

/**
 * The amount is read from the stored order. A reservation opens a payment for its deposit alone:
 * with a deposit of 100 on a total of 2000, the checkout asks for 100.
 */
const payFor = ({ state }: Call, order: Order) =>
  openPayment(state, {
    userId: order.buyerId,
    orderId: order.id,
    paymentType: order.paymentType,
    amount: order.isReservation ? order.depositPaid : order.buyerAmounts.total,
  })

/** By both of a payment's names; one provider knows only the id. */
function ownPayment({ state, me, body }: Call): Payment {
  const payment = byId(state.payments, textOf(body.paymentId))
  const number = textOf(body.paymentNumber)
  // For TAMAM the id is enough, while other types must also send the matching number. The check on
  // the user holds for both.
  const isKnown = payment?.paymentType === 'TAMAM' || payment?.number === number
  if (payment && isKnown && payment.userId === me().id) return payment
  throw new Refusal('This payment does not exist.', 'عملية الدفع غير موجودة.')
}
