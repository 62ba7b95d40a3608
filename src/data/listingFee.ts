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
 * For a listing that has none yet. That of a draft which was given up comes last: it may be refused as used up, but if it isn't,
 * its seller pays no other in vain.
 */
export const nextFee = (paid: ListingFee[], drafts: Draft[]) => {
  const wanted = drafts.filter(({ isGivenUp }) => !isGivenUp)
  return unusedFee(paid, drafts) ?? unusedFee(paid, wanted)
}

/** How the marketplace refuses a listing without a fee, or with one that another listing has used up. */
const REFUSALS = ['Pay the listing fee first.', 'ادفع رسوم الإعلان أولاً.']
export const asksForFee = (refusal: string) => REFUSALS.includes(refusal)
