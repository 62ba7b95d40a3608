/*
 * Tests `costsOf` in two ways. Prices fetched from a test marketplace show that the lines add up
 * to the total for each payment option, and a fixed summary, small enough to follow by hand, shows
 * which total is chosen and how the service fee is split.
 */
import { round2 } from '#/app/helpers/prices'
import type { Id, PriceCalculation, PriceSummary } from '#/data/records'

import { costsOf } from './costs'
import { clientOf, startMarketplace } from '../../../../../test/marketplace'

const marketplace = startMarketplace()
const { state } = marketplace
const client = clientOf(marketplace, '0500000011')
/**
 * The index counts all products, not only those of the one country, as both conditions are tested
 * in the same pass.
 */
const sample = state.products.filter(({ country }, index) => country === 'SA' && index % 9 === 0)
/**
 * 49 and 7.35 make 56.35. The sum test relies on this, since `costsOf` puts the first two into
 * separate lines but the third into the total.
 */
const ADD_ONS = { addOnsTotal: 49, addOnsVat: 7.35, addOnsGrandTotal: 56.35 }

type Prices = Record<string, PriceCalculation>

async function pricesOf(id: Id, { code, bidAmount }: { code?: string; bidAmount?: number }): Promise<Prices> {
  // Bids have an endpoint of their own; either way the answer is keyed by payment option.
  if (bidAmount) {
    const body = { bidAmount, allPayments: true }
    return (await client.post(`dm bid/bid-calculation/${id}`, body)).commissionSummaries
  }
  const query = `productId=${id}&guaranteeInterval=7&applyDefaultPromo=false`
  const reply = await client.get(`v2 product/commissions?${query}${code ? `&promoCode=${code}` : ''}`)
  return reply.responseData
}

test.each([{}, { code: 'SAVE10' }, { code: 'WELCOME50' }, { bidAmount: 1234.56 }])(
  'for every payment option the lines add up to the total, with %j',
  async (sale) => {
    // An empty sample would let the loops below pass without checking anything.
    expect(sample.length).toBeGreaterThan(5)
    for (const { id } of sample) {
      const prices = await pricesOf(id, sale)
      for (const option of state.paymentOptions) {
        const price = prices[option.id]!
        // What isn't named here lands in `lines` and is summed, so a new field of `Costs` counts
        // as a line unless it is taken out.
        const { discount, isReduced, total, deposit, ...lines } = costsOf({
          price,
          isPromoApplied: true,
          addOns: ADD_ONS,
          deposit: price.productPriceSummary.reservation.reservationAmount,
          isBid: 'bidAmount' in sale,
          paymentProviderType: option.paymentType,
        })!
        expect(round2(Object.values(lines).reduce((sum, line) => sum + line, -discount))).toBe(total)
        // Reservations take no codes.
        expect(isReduced).toBe('code' in sale && !deposit)
        // Without a code there is no reduced summary, and the full one stands in.
        const { productPriceSummary: full, productPriceDiscountSummary: reduced = full } = price
        const { grandTotal } = deposit ? full : reduced
        expect(total).toBe(round2(grandTotal + ADD_ONS.addOnsGrandTotal))
      }
    }
  },
)

/**
 * The commission of 40 and the VAT of 6 make 46, which is also 16 and 30 from the analysis; with
 * the price of 950 that gives 996.
 */
const SUMMARY: PriceSummary = {
  itemSellPrice: 950,
  commission: 40,
  vat: 6,
  shipping: 0,
  extendedCheckAmount: 0,
  grandTotal: 996,
  reservation: { reservationAmount: 0, reservationRemainingAmount: 0 },
  commissionAnalysis: { nonPaymentCommissionWithVat: 16, paymentCommissionWithVat: 30, realEstateVat: 0 },
}
const REDUCED = { ...SUMMARY, grandTotal: 946, totalDiscount: 50 }

test.each([
  ['no promo code', { isPromoApplied: false }, { discount: 0, total: 996, serviceFee: 46 }],
  ['a promo code', { isPromoApplied: true }, { discount: 50, total: 946 }],
  ['a bid, which takes none', { isPromoApplied: true, isBid: true }, { discount: 0, total: 996 }],
  ['instalments', { paymentProviderType: 'TAMARA' }, { serviceFee: 16, instalmentFee: 30 }],
  ['another provider', { paymentProviderType: 'TABBY' }, { serviceFee: 46, instalmentFee: 0 }],
])('with %s', (_, sale, costs) => {
  const price = { productPriceSummary: SUMMARY, productPriceDiscountSummary: REDUCED }
  expect(costsOf({ price, ...sale })).toMatchObject(costs)
})

// The 7 of add-on VAT doesn't make a fee by itself.
test('without a commission or its VAT there is no service fee, and without a calculation there are no costs', () => {
  const price = { productPriceSummary: { ...SUMMARY, vat: 0 } }
  expect(costsOf({ price, addOns: { addOnsVat: 7 } })).toMatchObject({ serviceFee: 0 })
  expect(costsOf({ price: undefined })).toBeUndefined()
})
