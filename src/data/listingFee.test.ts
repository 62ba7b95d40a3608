import type { Draft, ListingFee } from './drafts'
import { needsFee, unusedFees } from './listingFee'

const fee = (checkoutId: string): ListingFee => ({ checkoutId, paymentId: '', paymentNumber: '' })
const draft = (key: string, answer: Draft['answer'], paidBy = 'a'): Draft => ({
  ...{ sent: { key }, revision: 1, deletions: 0 },
  ...{ fee: fee(paidBy), answer },
})
const refused = draft('refused', { refusal: 'No.' })

test.each([
  ['Pay the listing fee first.', [], true],
  ['The photos are blurred.', [draft('listed', { product_id: 'p' }, 'b'), draft('lost', {})], false],
  ['No valid fee.', [draft('listed', { product_id: 'p' })], true],
])('a draft that is refused with "%s" beside %j needs another fee: %p', (reason, others, isFeeDue) => {
  expect(needsFee(reason, refused, [refused, ...others])).toBe(isFeeDue)
})

test('a fee may be used up by a listing without an answer, not by one that was refused', () => {
  expect(unusedFees([fee('a'), fee('b')], [refused, draft('lost', {}, 'b')])).toEqual([fee('a')])
})
