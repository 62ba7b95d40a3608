import { type Draft, type ListingFee, mayBeListed } from './drafts'
import { readPayments } from './openPayments'

/** Fees that have arrived and that no listing is known to have used, latest first. */
export async function readPaidFees(): Promise<ListingFee[]> {
  const payments = await readPayments()
  return payments.flatMap((payment) =>
    payment.kind === 'fee' && payment.answer === 'paid'
      ? { checkoutId: payment.id, paymentId: payment.paymentId, paymentNumber: payment.paymentNumber }
      : [],
  )
}

/** The first fee that no draft can have used up. */
export const unusedFee = (paid: ListingFee[], drafts: Draft[]) =>
  paid.find(
    ({ checkoutId }) => !drafts.some((draft) => draft.fee?.checkoutId === checkoutId && mayBeListed(draft)),
  )

/**
 * The fee to send with a draft that has none yet. A fee that went with a draft which its seller gave up comes last: nobody
 * knows whether it is used up, and the marketplace refuses it if so. Without this try the seller might pay twice.
 */
export const nextFee = (paid: ListingFee[], drafts: Draft[]) => {
  const wanted = drafts.filter(({ isGivenUp }) => !isGivenUp)
  return unusedFee(paid, drafts) ?? unusedFee(paid, wanted)
}

/** How the marketplace refuses a listing without a fee, or with one that another listing has used up. */
const REFUSALS = ['Pay the listing fee first.', 'ادفع رسوم الإعلان أولاً.']
export const asksForFee = (refusal = '') => REFUSALS.includes(refusal)
