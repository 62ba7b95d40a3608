import { type GateInputs, listingGate, postsAtOnce } from './gate'

const SELLER: GateInputs = {
  isKeySeller: false,
  isListingFeeEnabled: false,
  isDelayedPublishingEnabled: false,
  chargesRepeatOffenders: false,
  hasWallet: false,
  transactions: 0,
  cancellationRate: 0,
  feeStatus: 'Not Set',
}
const FEE = { isListingFeeEnabled: true, hasWallet: true }
const REPEAT = { ...FEE, chargesRepeatOffenders: true }
const RISKY = { ...REPEAT, transactions: 0, cancellationRate: 100 }

test.each<[Partial<GateInputs>, ReturnType<typeof listingGate>]>([
  [{ ...RISKY, isKeySeller: true }, 'PreApprovedListingMessage'],
  [FEE, 'ListingSecurityMessage'],
  [{ ...FEE, feeStatus: 'OnHold' }, 'PreApprovedListingMessage'],
  [{ ...FEE, feeStatus: 'Available' }, 'PreApprovedListingMessage'],
  [{ ...FEE, feeStatus: 'Penalized' }, 'ListingSecurityMessage'],
  [{ ...FEE, feeStatus: undefined }, 'noAnswer'],
  [{ ...FEE, isKeySeller: undefined }, 'noAnswer'],
  [{ ...FEE, feeStatus: undefined, isKeySeller: true }, 'PreApprovedListingMessage'],
  [{ ...FEE, transactions: 0, cancellationRate: 100 }, 'ListingSecurityMessage'],
  [{ ...REPEAT, transactions: 2, cancellationRate: 50 }, 'PreApprovedListingMessage'],
  [{ ...REPEAT, transactions: 2, cancellationRate: 51 }, 'UnfulfillmentSecurityFeePage'],
  [{ ...REPEAT, transactions: 3, cancellationRate: 65 }, 'PreApprovedListingMessage'],
  [{ ...REPEAT, transactions: 3, cancellationRate: 66 }, 'UnfulfillmentSecurityFeePage'],
  [{ ...RISKY, feeStatus: 'OnHold' }, 'PreApprovedListingMessage'],
  [{ ...RISKY, feeStatus: 'Available' }, 'PreApprovedListingMessage'],
  [{ ...RISKY, feeStatus: 'Penalized' }, 'UnfulfillmentSecurityFeePage'],
  [{ ...RISKY, feeStatus: 'Not Set' }, 'UnfulfillmentSecurityFeePage'],
  [{ ...RISKY, feeStatus: undefined }, 'noAnswer'],
  [{ ...REPEAT, feeStatus: undefined }, 'PreApprovedListingMessage'],
  [{ hasWallet: true }, 'PreApprovedListingMessage'],
  [{}, 'post'],
  [{ isDelayedPublishingEnabled: true }, 'PreApprovedListingMessage'],
  [{ isDelayedPublishingEnabled: undefined }, 'SellerPaymentMessage'],
  [{ isListingFeeEnabled: undefined, isDelayedPublishingEnabled: true }, 'SellerPaymentMessage'],
  [{ isListingFeeEnabled: undefined, hasWallet: true }, 'PreApprovedListingMessage'],
])('a seller with %j goes to %s', (seller, decision) => {
  expect(listingGate({ ...SELLER, ...seller })).toBe(decision)
})

test.each([
  [false, false, false, true, true],
  [true, false, true, false, true],
  [true, false, true, true, false],
  [true, false, false, false, false],
  [false, true, true, false, false],
  [undefined, false, true, false, false],
  [true, undefined, true, false, false],
])('fee %s, delay %s, key seller %s, key sellers pay %s: posts at once %s', (fee, delay, key, pay, posts) => {
  const flags = { isListingFeeEnabled: fee, isDelayedPublishingEnabled: delay }
  expect(postsAtOnce(flags, key, pay)).toBe(posts)
})
