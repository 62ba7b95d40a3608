import { type Draft, type ListingFee, mayBeListed, statusOf } from './drafts'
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

const hasGoneWith = (fee: ListingFee, draft: Draft) => draft.fee?.checkoutId === fee.checkoutId

/** Those that no listing can have used up. */
export const unusedFees = (paid: ListingFee[], drafts: Draft[]) =>
  paid.filter((fee) => !drafts.some((draft) => hasGoneWith(fee, draft) && mayBeListed(draft)))

/** The fee for a draft that has none yet. */
export async function readNextFee(drafts: Draft[]): Promise<ListingFee | undefined> {
  const paid = await readPaidFees()
  return unusedFees(paid, drafts)[0] ?? paid[0]
}

/** How the marketplace refuses a listing without a fee, or with one that another listing has used up. */
const REFUSALS = ['Pay the listing fee first.', 'ادفع رسوم الإعلان أولاً.']
export const asksForFee = (refusal: string) => REFUSALS.includes(refusal)

/** Whether a refused draft needs another fee, in whatever words: a fee counts for one listing. */
export const needsFee = (refusal: string, { fee, sent }: Draft, drafts: Draft[]) =>
  asksForFee(refusal) ||
  drafts.some(
    (other) => fee && other.sent.key !== sent.key && hasGoneWith(fee, other) && statusOf(other) === 'success',
  )
