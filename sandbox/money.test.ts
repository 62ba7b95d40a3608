/** @jest-environment node */
import { buyerAmounts, cents, findPromo, priceLabel, quote, sellerAmounts } from './money'
import { createState } from './state'

/**
 * All tests share this state, so none of them may change it; the money functions they call only
 * read from it.
 */
const state = createState()
const find = <T extends { id: string }>(list: T[], id: string | null) => list.find((entry) => entry.id === id)
/**
 * Narrows away undefined and fails at once with a clear error, instead of letting a missing record
 * turn into odd amounts later.
 */
const must = <T>(value: T | undefined) => {
  if (value === undefined) throw new Error('missing record')
  return value
}
const listing = must(state.products.find(({ number }) => number === '414567'))
const seller = must(find(state.users, listing.sellerId))

// 1.005 * 100 is slightly below 100.5 in binary; cutting it to six decimals first gives 100.5,
// which rounds to 101, so 1.01.
it('rounds halves up to two decimals', () => {
  expect([1.005, 1.004999, 18.675, 0.1 + 0.2].map(cents)).toEqual([1.01, 1, 18.68, 0.3])
})

// VAT is taken on the commission, not on the price: 125 at 15% is 18.75, and 2500 + 125 + 18.75 +
// 25 makes 2668.75. The label is checked too because it picks the percentage added to the seller's
// commission.
it.each([
  [
    2500,
    'FairExpensive',
    { commission: 125, vat: 18.75, shipping: 25, total: 2668.75 },
    [135, 20.25, 2344.75],
  ],
  [2000, 'Excellent', { commission: 100, vat: 15, shipping: 20, total: 2135 }, [90, 13.5, 1896.5]],
])('charges both sides of a sale for %d', (price, label, buyer, [commission, vat, payout]) => {
  expect(priceLabel(state, listing, price)).toBe(label)
  expect(buyerAmounts(state, listing, price)).toMatchObject(buyer)
  expect(sellerAmounts(state, listing, seller, price)).toEqual({ commission, vat, discount: 0, payout })
})

it('takes a promo code off the total and keeps the other figures', () => {
  const promo = findPromo(state, 'Buyer', 'save10')
  const calculation = quote(state, listing, 2500, { guaranteeDays: 7, promo })
  // The seven-day guarantee adds 39 to the 2668.75 of the plain sale.
  expect(calculation.productPriceSummary.grandTotal).toBe(2707.75)
  // Commission and VAT are still worked out on the full price; only the total drops, 2707.75 -
  // 150.
  expect(calculation.productPriceDiscountSummary).toEqual({
    ...calculation.productPriceSummary,
    grandTotal: 2557.75,
    totalDiscount: 150,
  })
  expect(findPromo(state, 'Buyer', 'SUMMER')).toBeUndefined()
  expect(findPromo(state, 'Buyer', 'SELL30')).toBeUndefined()
})

// The fee is commission plus VAT, 125 + 18.75 = 143.75. The provider's part is rounded first and
// the rest is the difference, so both always add up to the fee.
it('splits the service fee with the provider and leaves the total alone', () => {
  const [plain, shared] = ['mada', 'tamara'].map(
    (card) =>
      quote(state, listing, 2500, { option: state.paymentOptions.find(({ cardType }) => cardType === card) })
        .productPriceSummary,
  )
  expect(shared?.grandTotal).toBe(plain?.grandTotal)
  expect(plain?.commissionAnalysis).toMatchObject({
    nonPaymentCommissionWithVat: 143.75,
    paymentCommissionWithVat: 0,
  })
  expect(shared?.commissionAnalysis).toMatchObject({
    nonPaymentCommissionWithVat: 86.25,
    paymentCommissionWithVat: 57.5,
  })
})

it('asks for a deposit where a category is reserved, except for a bid', () => {
  // The product is chosen by its category's own amount, while the deposit is read from the
  // country's settings, so the two must agree.
  const car = must(
    state.products.find(
      ({ country, categoryId }) =>
        country === 'SA' && find(state.categories, categoryId)?.reservationAmount === 500,
    ),
  )
  const { grandTotal, reservation } = quote(state, car, car.price).productPriceSummary
  expect(reservation).toEqual({ reservationAmount: 500, reservationRemainingAmount: cents(grandTotal - 500) })
  expect(
    quote(state, car, car.price, { isBid: true }).productPriceSummary.reservation.reservationAmount,
  ).toBe(0)
})

it('agrees with every order of the demo data', () => {
  const differing = state.orders.filter((order) => {
    const product = must(find(state.products, order.productId))
    const buyer = buyerAmounts(state, product, order.price, {
      guaranteeDays: order.guaranteeDays,
      addOns: order.addOnIds.map((id) => must(find(state.addOns, id))),
      promo: find(state.promoCodes, order.buyerPromoCodeId),
    })
    // Looked up by id without the expiry check of `findPromo`, so an order keeps its discount
    // after the code has run out.
    const promo = find(state.promoCodes, order.sellerPromoCodeId)
    const payout = sellerAmounts(state, product, must(find(state.users, order.sellerId)), order.price, promo)
    return JSON.stringify([buyer, payout]) !== JSON.stringify([order.buyerAmounts, order.sellerAmounts])
  })
  // Without orders the comparison below would pass having checked nothing.
  expect(state.orders.length).toBeGreaterThan(100)
  expect(differing.map(({ number }) => number)).toEqual([])
})
