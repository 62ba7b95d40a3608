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

/** For a listing that has none yet. Better one that is refused as used up than another that its seller pays in vain. */
export const nextFee = (paid: ListingFee[], drafts: Draft[]) => unusedFee(paid, drafts) ?? paid[0]

/** How the marketplace refuses a listing without a fee, or with one that another listing has used up. */
const REFUSALS = ['Pay the listing fee first.', 'ادفع رسوم الإعلان أولاً.']
export const asksForFee = (refusal: string) => REFUSALS.includes(refusal)
