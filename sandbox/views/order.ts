/*
 * Turns a stored order into the replies for its buyer and seller: the full order, the money
 * details of one side, and the purchase, reservation and sold order entries. Each gathers the
 * linked records through partsOf, then takes dates and status from the order helpers. The amounts
 * charged and paid out are read from the order itself instead of being worked out again from the
 * listing.
 */
import type * as Reply from '#/data/records'

import { inLanguage, isoDate, pictureUrl, type Call } from '../http'
import { byId, known } from '../lookup'
import { cents, commissionAnalysis, priceSummary, promoRecord } from '../money'
import { guaranteeEnd, hoursLeft, paidAt, statusOf, stepsOf, updatedAt } from '../orders'
import type * as R from '../records'
import { attributesOf } from './catalogue'

/**
 * Chooses the amounts in orderDetail and also ends the name of each invoice file there.
 */
export type Side = 'buyer' | 'seller'

/**
 * Lets an order without a guarantee end pass through as undefined, which JSON leaves out of the
 * reply.
 */
const dateOf = (at: number | undefined) => (at ? isoDate(at) : undefined)

/** The records that an order names. */
function partsOf({ state }: Call, order: R.Order) {
  // Looked up first because the model, brand, category and variant are reached through the
  // product. The buyer and seller come from the order.
  const product = known(state.products, order.productId)
  return {
    product,
    model: known(state.models, product.modelId),
    brand: known(state.brands, product.brandId),
    category: known(state.categories, product.categoryId),
    variant: known(state.variants, product.variantId),
    buyer: known(state.users, order.buyerId),
    seller: known(state.users, order.sellerId),
  }
}

/**
 * Drops a single leading zero from the mobile number: 0551 becomes 551, 00551 becomes 0551, and
 * 551 stays as it is.
 */
const person = (call: Call, user: R.User) => ({
  name: inLanguage(call, user, 'name'),
  mobileNumber: user.mobileNumber.replace(/^0/, ''),
})

/**
 * Without an address the fields are still there as empty strings, so readers of the reply get the
 * same shape. Otherwise street and district are joined into one line.
 */
function addressReply(call: Call, address?: R.Address) {
  if (!address) return { address: '', city: '', postal_code: '' }
  return {
    address: `${inLanguage(call, address, 'street')}, ${inLanguage(call, address, 'district')}`,
    city: inLanguage(call, address, 'city'),
    postal_code: address.postalCode,
  }
}

/**
 * Undefined when no option has the order's payment type; the money helpers are handed that result
 * as it is.
 */
const optionOf = ({ state }: Call, order: R.Order) =>
  state.paymentOptions.find(({ paymentType }) => paymentType === order.paymentType)

/**
 * buy_amount is the price kept on the order, while product.sell_price is read from the listing, so
 * the two can differ if the listing's price changes. The dispute flag searches the whole history
 * and therefore stays Yes after the order moves on to another status. The buyer's address is the
 * one kept on the order; the seller's is the last in their list, or blank when the list is empty.
 */
export function orderReply(call: Call, order: R.Order): Reply.Order {
  const { state } = call
  const { product, model, category, variant, buyer, seller } = partsOf(call, order)
  const buyerPromo = byId(state.promoCodes, order.buyerPromoCodeId)
  const sellerPromo = byId(state.promoCodes, order.sellerPromoCodeId)
  return {
    _id: order.id,
    order_number: order.number,
    created_at: isoDate(paidAt(order)),
    updated_at: isoDate(updatedAt(order)),
    transaction_status: order.paymentStatus === 'Completed' ? 'Completed' : 'Pending',
    paymentType: order.paymentType,
    commissionAnalysis: commissionAnalysis(order.buyerAmounts, optionOf(call, order)),
    buy_amount: order.price,
    grand_total: order.buyerAmounts.total,
    commission: order.buyerAmounts.commission,
    vat: order.buyerAmounts.vat,
    shipping_charge: order.buyerAmounts.shipping,
    dispute: order.history.some(({ status }) => status === 'disputed') ? 'Yes' : 'No',
    warrantyEOD: dateOf(guaranteeEnd(order)),
    isReservation: order.isReservation,
    billingSettings: { extended_check_interval: order.guaranteeDays },
    promos: {
      buyerPromocodeId: buyerPromo?.id,
      buyerPromocode: buyerPromo && promoRecord(state, buyerPromo),
      sellerPromocodeId: sellerPromo?.id,
      sellerPromocode: sellerPromo && promoRecord(state, sellerPromo),
    },
    product: {
      _id: product.id,
      sell_price: product.price,
      description: inLanguage(call, product, 'description'),
      varient: variant.nameEn,
      varient_ar: variant.nameAr,
      product_images: product.photos.map((photo) => pictureUrl(call, photo)),
      createdDate: isoDate(product.listedAt),
      expiryDate: isoDate(product.expiresAt),
      model_id: { model_name: model.fullNameEn, model_name_ar: model.fullNameAr },
      category_id: { category_name: category.nameEn, category_name_ar: category.nameAr },
    },
    buyer: person(call, buyer),
    buyer_address: addressReply(call, order.address),
    seller: { ...person(call, seller), address: addressReply(call, seller.addresses.at(-1)) },
  }
}

/** An order as one side of it sees the money. */
export function orderDetail(call: Call, order: R.Order, side: Side): Reply.OrderDetail {
  // Both sets of amounts are fixed on the order. The breakdown uses the buyer's for either side,
  // and the top-level commission and VAT use the seller's.
  const { buyerAmounts, sellerAmounts } = order
  const { addOns, addOnsVat } = buyerAmounts
  // For the buyer, grand_total is the total to pay and add-ons are listed; for the seller it is
  // the payout, with no add-ons. The seller's analysis gets a tax of 0 and no payment option.
  // Invoice URLs start at the host, without a scheme, and name order, format, version and side, so
  // version 2 for a seller ends in "-2-seller.pdf".
  const isBuyer = side === 'buyer'
  return {
    order_number: order.number,
    order_date: isoDate(paidAt(order)),
    sell_price: order.price,
    original_break_down: {
      sell_price: order.price,
      commission: buyerAmounts.commission,
      vat: buyerAmounts.vat,
    },
    commission: sellerAmounts.commission,
    vat: sellerAmounts.vat,
    addOnsSummary: isBuyer
      ? { addOnsTotal: addOns, addOnsVat, addOnsGrandTotal: cents(addOns + addOnsVat) }
      : undefined,
    commissionAnalysis: isBuyer
      ? commissionAnalysis(buyerAmounts, optionOf(call, order))
      : commissionAnalysis({ ...sellerAmounts, tax: 0 }),
    paymentType: order.paymentType,
    totalDiscount: isBuyer ? buyerAmounts.discount : sellerAmounts.discount,
    grand_total: isBuyer ? buyerAmounts.total : sellerAmounts.payout,
    reservation: order.isReservation ? { reservationAmount: order.depositPaid } : undefined,
    product: { tags: partsOf(call, order).product.tag },
    invoice_urls: order.invoices.map(({ format, version }) => ({
      url: `${new URL(call.origin).host}/invoices/${order.id}-${format}-${version}-${side}.pdf`,
      version,
      invoice_format: format,
    })),
  }
}

/**
 * Uses the model's short name beside the brand, where reservations and sold orders send the full
 * name alone.
 */
export function purchaseReply(call: Call, order: R.Order): Reply.Purchase {
  const { product, model, brand, seller } = partsOf(call, order)
  return {
    productId: product.id,
    sellerId: seller.id,
    sellerName: inLanguage(call, seller, 'name'),
    isMerchant: seller.isMerchant,
    model: { enName: model.nameEn, arName: model.nameAr },
    brand: { enName: brand.nameEn, arName: brand.nameAr },
    order: {
      id: order.id,
      date: isoDate(paidAt(order)),
      dmStatus: { name: statusOf(order) },
      warrantyInterval: order.guaranteeDays,
      warrantyEOD: dateOf(guaranteeEnd(order)),
    },
  }
}

/**
 * Shows the listing's first photo, or the model's icon when there are none. The price summary is
 * based on the order's own price, amounts and deposit.
 */
export function reservationReply(call: Call, order: R.Order): Reply.Reservation {
  const { product, model } = partsOf(call, order)
  return {
    orderId: order.id,
    productName: model.fullNameEn,
    productNameAr: model.fullNameAr,
    imageUrl: pictureUrl(call, product.photos[0] ?? model.icon),
    reservationNumber: order.number,
    reservationDate: isoDate(paidAt(order)),
    productPriceSummary: priceSummary(
      order.price,
      order.buyerAmounts,
      order.depositPaid,
      optionOf(call, order),
    ),
  }
}

/**
 * dmOrderId is the id of the order's tracking record and orderId that of the order itself; they
 * aren't interchangeable. soldOrderDetail spreads this reply, so a field added here appears there
 * too.
 */
export function soldOrder(call: Call, order: R.Order): Reply.SoldOrder {
  const { product, model, variant } = partsOf(call, order)
  return {
    dmOrderId: order.tracking.id,
    orderId: order.id,
    product_id: product.id,
    statusName: statusOf(order),
    timeLeft: hoursLeft(call.state, order),
    modelName: model.fullNameEn,
    modelNameAr: model.fullNameAr,
    attributes: attributesOf(call.state, variant.id),
    listingImages: product.photos.map((photo) => pictureUrl(call, photo)),
    createdAt: isoDate(paidAt(order)),
  }
}

export function soldOrderDetail(call: Call, order: R.Order): Reply.SoldOrderDetail {
  // Each step is a time, or null when it hasn't been reached. Both arrays below come from this one
  // list, so their positions match: two times followed by null give the flags true, true, false
  // and two dates followed by null. The casts are needed because map returns a plain array type,
  // and they check nothing at run time, so the number of steps must keep fitting the reply type.
  const steps = stepsOf(order)
  return {
    ...soldOrder(call, order),
    orderNumber: order.number,
    updatedAt: isoDate(updatedAt(order)),
    trackingNumber: order.tracking.waybill ?? undefined,
    trackingStepsFlag: steps.map((at) => at !== null) as Reply.SoldOrderDetail['trackingStepsFlag'],
    trackingSteps: steps.map((at) => at && isoDate(at)) as Reply.SoldOrderDetail['trackingSteps'],
    shouldShowWallet: order.status === 'transferred',
  }
}
