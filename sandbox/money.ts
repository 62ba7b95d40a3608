import type { CommissionAnalysis, PriceCalculation, PriceLabel, PriceSummary, Promo } from '#/data/records'

import { byId, known } from './lookup'
import type * as R from './records'
import type { State } from './state'

/** What fees depend on: a listing, or one that is only being thought about. */
type Item = Pick<R.Product, 'country' | 'categoryId' | 'variantId' | 'grade'>

/** Two decimals, halves up, undisturbed by binary fractions (1.005 is 1.01). */
export const cents = (amount: number) => Math.round(Number((amount * 100).toFixed(6))) / 100
const part = (amount: number, percent: number) => cents((amount * percent) / 100)

export const settingOf = (state: State, country: R.Country, name: string) =>
  state.settings[country].find((setting) => setting.name === name)?.value
const rate = (state: State, country: R.Country, name: string) => Number(settingOf(state, country, name) ?? 0)

/** Catalogue prices are kept in riyals; other countries see them in their own currency, in whole units. */
export const localPrice = (state: State, country: R.Country, riyals: number) =>
  Math.round(riyals * (state.countries.find(({ code }) => code === country)?.priceFactor ?? 1))

const LABELS: PriceLabel[] = ['Excellent', 'Fair', 'FairExpensive', 'Above', 'Expensive']

/** How a price compares with the market; "Fair" where the variant has no price range. */
export function priceLabel(state: State, item: Item, price: number): PriceLabel {
  const variant = state.variants.find(({ id }) => id === item.variantId)
  const bands = item.grade && variant?.pricing?.[item.grade].bands
  if (!bands) return 'Fair'
  return LABELS[bands.findIndex((band) => price <= localPrice(state, item.country, band))] ?? 'Expensive'
}

const sellerTypeOf = (seller: Pick<R.User, 'isKeySeller' | 'isMerchant'>): R.SellerType =>
  seller.isKeySeller ? 'KeySeller' : seller.isMerchant ? 'MerchantSeller' : 'IndividualSeller'

export function commissionOf(state: State, type: R.SellerType) {
  const commission = state.commissions.find(({ sellerType }) => sellerType === type)
  if (!commission) throw new Error(`No commission for ${type}`)
  return commission
}

/** The valid code of one side, by its text or its id. */
export function findPromo(state: State, side: R.PromoCode['side'], code: string | null | undefined) {
  const wanted = code?.trim().toUpperCase()
  if (!wanted) return undefined
  return state.promoCodes.find(
    (promo) =>
      promo.side === side &&
      promo.expiresAt > state.now() &&
      (promo.code === wanted || promo.id.toUpperCase() === wanted),
  )
}
export const defaultPromo = (state: State) =>
  state.promoCodes.find(
    ({ isDefault, side, expiresAt }) => isDefault && side === 'Buyer' && expiresAt > state.now(),
  )

function discountOf(promo: R.PromoCode | undefined, price: number) {
  if (!promo) return 0
  return promo.type === 'Fixed' ? promo.amount : Math.min(promo.amount, part(price, promo.percentage))
}

/** The price of the chosen guarantee; a day (the app also says 24 hours) is free. */
function guaranteePrice(state: State, country: R.Country, days: number) {
  const option = state.guaranteeOptions.find(({ interval }) => interval === days)
  return option ? localPrice(state, country, option.price) : 0
}

export function addOnsSummary(state: State, country: R.Country, addOns: Pick<R.AddOn, 'price'>[]) {
  const addOnsTotal = addOns.reduce((sum, addOn) => sum + localPrice(state, country, addOn.price), 0)
  const addOnsVat = part(addOnsTotal, rate(state, country, 'vat_percentage'))
  return { addOnsTotal, addOnsVat, addOnsGrandTotal: cents(addOnsTotal + addOnsVat) }
}

type Extras = { guaranteeDays?: number; addOns?: Pick<R.AddOn, 'price'>[]; promo?: R.PromoCode }

/** What a buyer pays for an item, directly or by a bid of `price`. */
export function buyerAmounts(state: State, item: Item, price: number, extras: Extras = {}): R.BuyerAmounts {
  const { country } = item
  const category = state.categories.find(({ id }) => id === item.categoryId)
  const percent = (own: number | null | undefined, setting: string) => own ?? rate(state, country, setting)

  const commission = part(price, percent(category?.buyerCommissionPercentage, 'buyer_commission_percentage'))
  const vat = part(commission, rate(state, country, 'vat_percentage'))
  const shipping = part(price, percent(category?.shippingPercentage, 'shipping_charge_percentage'))
  const tax = part(price, category?.taxPercentage ?? 0)
  const guarantee = guaranteePrice(state, country, extras.guaranteeDays ?? 1)
  const { addOnsTotal, addOnsVat } = addOnsSummary(state, country, extras.addOns ?? [])
  const full = cents(price + commission + vat + shipping + tax + guarantee + addOnsTotal + addOnsVat)
  const discount = Math.min(discountOf(extras.promo, price), full)
  return {
    commission,
    vat,
    shipping,
    tax,
    guarantee,
    addOns: addOnsTotal,
    addOnsVat,
    discount,
    total: cents(full - discount),
  }
}

/** What a seller gets for an item that goes for `price`. */
export function sellerAmounts(
  state: State,
  item: Item,
  seller: Pick<R.User, 'isKeySeller' | 'isMerchant'>,
  price: number,
  promo?: R.PromoCode,
): R.SellerAmounts {
  const rates = commissionOf(state, sellerTypeOf(seller))
  const label = priceLabel(state, item, price)
  const addition =
    label === 'Excellent'
      ? rates.excellentPercentage
      : label === 'Expensive'
        ? rates.expensivePercentage
        : rates.fairPercentage
  const commission = cents(part(price, rates.percentage + addition) + rates.fixed)
  const vat = part(commission, rate(state, item.country, 'vat_percentage'))
  const discount = Math.min(discountOf(promo, price), cents(commission + vat))
  return { commission, vat, discount, payout: cents(price - commission - vat + discount) }
}

/** What the seller of a listing gets if it goes for `price`. */
export const payoutOf = (state: State, product: R.Product, price: number) =>
  sellerAmounts(
    state,
    product,
    known(state.users, product.sellerId),
    price,
    byId(state.promoCodes, product.sellerPromoCodeId),
  )

/** The deposit that reserves an item of this category; 0 where things are sold outright. */
export function depositOf(state: State, { country, categoryId }: Item) {
  if (settingOf(state, country, 'enable_reservation') !== true) return 0
  const categories: { categoryId: string; amount: number }[] = JSON.parse(
    String(settingOf(state, country, 'categories_with_reservation') ?? '[]'),
  )
  return categories.find((category) => category.categoryId === categoryId)?.amount ?? 0
}

/** Who gets the service fee: the marketplace, and the payment provider its share of it. */
export function commissionAnalysis(
  amounts: Pick<R.BuyerAmounts, 'commission' | 'vat' | 'tax'>,
  option?: Pick<R.PaymentOption, 'providerShare'>,
): CommissionAnalysis {
  const fee = cents(amounts.commission + amounts.vat)
  const paymentCommissionWithVat = part(fee, option?.providerShare ?? 0)
  return {
    nonPaymentCommissionWithVat: cents(fee - paymentCommissionWithVat),
    paymentCommissionWithVat,
    realEstateVat: amounts.tax,
  }
}

export function priceSummary(
  price: number,
  amounts: R.BuyerAmounts,
  deposit = 0,
  option?: R.PaymentOption,
): PriceSummary {
  return {
    itemSellPrice: price,
    commission: amounts.commission,
    vat: amounts.vat,
    shipping: amounts.shipping,
    extendedCheckAmount: amounts.guarantee,
    grandTotal: amounts.total,
    reservation: {
      reservationAmount: deposit,
      reservationRemainingAmount: deposit && cents(amounts.total - deposit),
    },
    commissionAnalysis: commissionAnalysis(amounts, option),
  }
}

export function promoRecord(state: State, promo: R.PromoCode): Promo {
  return {
    _id: promo.id,
    id: promo.id,
    code: promo.code,
    promoType: promo.type,
    discount: promo.amount,
    percentage: promo.percentage,
    availablePayments: state.paymentOptions
      .filter(({ paymentType }) => promo.paymentTypes.includes(paymentType))
      .map(({ provider, paymentType }) => ({ paymentProvider: provider, paymentProviderType: paymentType })),
  }
}

type Quote = { guaranteeDays?: number; promo?: R.PromoCode; option?: R.PaymentOption; isBid?: boolean }

/** A buyer's price before and after a promo code. A bid is paid whole, never by a deposit. */
export function quote(
  state: State,
  item: Item,
  price: number,
  { guaranteeDays, promo, option, isBid }: Quote = {},
): PriceCalculation {
  const deposit = isBid ? 0 : depositOf(state, item)
  const full = buyerAmounts(state, item, price, { guaranteeDays })
  const productPriceSummary = priceSummary(price, full, deposit, option)
  if (!promo) return { productPriceSummary }
  const reduced = buyerAmounts(state, item, price, { guaranteeDays, promo })
  return {
    productPriceSummary,
    productPriceDiscountSummary: {
      ...priceSummary(price, reduced, deposit, option),
      totalDiscount: reduced.discount,
    },
    promoCode: promoRecord(state, promo),
  }
}

/** The seller's side of a price in the same form: `grandTotal` is the payout. */
export function payoutQuote(state: State, product: R.Product, price: number): PriceCalculation {
  const { commission, vat, payout } = payoutOf(state, product, price)
  const nothing = { shipping: 0, tax: 0, guarantee: 0, addOns: 0, addOnsVat: 0, discount: 0 }
  return { productPriceSummary: priceSummary(price, { ...nothing, commission, vat, total: payout }) }
}
