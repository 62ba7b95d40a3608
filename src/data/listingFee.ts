import { type Draft, type ListingFee, mayBeListed } from './drafts'
import { readPayments } from './openPayments'
import type { Id } from './records'

/** Fees that have arrived and that no listing is known to have used, latest first. */
export async function readPaidFees(): Promise<ListingFee[]> {
  const payments = await readPayments()
  return payments.flatMap((payment) =>
    payment.kind === 'fee' && payment.answer === 'paid'
      ? { checkoutId: payment.id, paymentId: payment.paymentId, paymentNumber: payment.paymentNumber }
      : [],
  )
}

const isUsed = (checkoutId: Id, drafts: Draft[]) =>
  drafts.some((draft) => draft.fee?.checkoutId === checkoutId && mayBeListed(draft))

const wanted = (drafts: Draft[]) => drafts.filter(({ isGivenUp }) => !isGivenUp)

/** Whether a fee went with a listing that may be there and that its seller wants. Another listing needs one of its own. */
export const isFeeTaken = (checkoutId: Id, drafts: Draft[]) => isUsed(checkoutId, wanted(drafts))

/** The first fee that no draft can have used up. */
export const unusedFee = (paid: ListingFee[], drafts: Draft[]) =>
  paid.find(({ checkoutId }) => !isUsed(checkoutId, drafts))

/**
 * The fee to send with a draft that has none yet. A fee that went with a draft which its seller gave up comes last: nobody
 * knows whether it is used up, and the marketplace refuses it if so. Without this try the seller might pay twice.
 */
export const nextFee = (paid: ListingFee[], drafts: Draft[]) =>
  unusedFee(paid, drafts) ?? unusedFee(paid, wanted(drafts))

/** How the marketplace refuses a listing without a fee, or with one that another listing has used up. */
const REFUSALS = ['Pay the listing fee first.', 'ادفع رسوم الإعلان أولاً.']
export const asksForFee = (refusal = '') => REFUSALS.includes(refusal)
