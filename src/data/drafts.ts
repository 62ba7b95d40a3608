import { contentOf } from './listingForm'
import type { Id } from './records'
import type { Selling } from './selling'

/** What a post says of the fee that was paid for it. */
export type ListingFee = { checkoutId: string; paymentId: Id; paymentNumber: string }

/** A draft that was posted: facts, from which all else follows. One that never was is `selling` alone. */
export type Draft = {
  /** As its seller has confirmed it last, with its key. */
  sent: Selling
  /** Rises when something else is sent, which tells the marketplace a newer version from a repeat. */
  revision: number
  /** Has gone with it, and goes with every repeat. */
  fee?: ListingFee
  /** The listing, or why it was refused. Neither when no answer came, and nothing while it is on its way. */
  answer?: { product_id?: Id; refusal?: string }
  /** An earlier version was received, or had no answer. */
  hasPrecursor?: boolean
  isCancelled?: boolean
  /** How many listings its seller had deleted by then. */
  deletions: number
  /** Takes back the line that offers to try again. */
  closeLine?: () => void
}

export type PostStatus = 'loading' | 'success' | 'refused' | 'noAnswer'

export function statusOf({ answer }: Draft): PostStatus {
  if (!answer) return 'loading'
  if (answer.product_id) return 'success'
  return answer.refusal === undefined ? 'noAnswer' : 'refused'
}

/** Whether the marketplace may have some version of it. */
export const mayBeListed = (draft: Draft) => Boolean(draft.hasPrecursor) || statusOf(draft) !== 'refused'

/** Whether its seller still has to see to it, or to send it again. */
export const hasFailed = (draft: Draft) =>
  !draft.isCancelled && ['refused', 'noAnswer'].includes(statusOf(draft))

export const findDraft = (drafts: Draft[], key: string | undefined) =>
  drafts.find(({ sent }) => sent.key === key)

/** Whether there is a listing that its seller would have to enter again if the app forgot it. */
export const hasUnsentDraft = ({ selling, drafts }: { selling: Selling; drafts: Draft[] }) =>
  Boolean(selling.capacity && !findDraft(drafts, selling.key)) ||
  drafts.some((draft) => !draft.isCancelled && statusOf(draft) !== 'success')

export const withDraft = (drafts: Draft[], draft: Draft) => [
  ...drafts.filter(({ sent }) => sent.key !== draft.sent.key),
  draft,
]

/** Whether the open draft has changed since it was sent. */
export const isChanged = (selling: Selling, { sent }: Draft) =>
  selling !== sent && contentOf({ ...selling, trade_in: sent.trade_in }) !== contentOf(sent)

/** How the open draft stands; nothing while it is still to be posted as it is now. */
export function postProductStatus({ selling, drafts }: { selling: Selling; drafts: Draft[] }) {
  const draft = findDraft(drafts, selling.key)
  const status = draft && statusOf(draft)
  return status === 'loading' || (draft && !isChanged(selling, draft)) ? status : undefined
}

const deleted: Id[] = []

/** To be called when a listing is deleted. No repeat brings it back, but whoever confirms its draft once more wants it. */
export const noteDeletion = (id: Id) => void deleted.push(id)

/** Whether its seller has deleted the listing since they confirmed the draft. */
export const isDeletedSince = ({ deletions }: Draft, id: Id) => deleted.indexOf(id, deletions) >= 0

/** The draft as it goes out: confirmed by its seller, or once more as it was. */
export function posted(selling: Selling, before: Draft | undefined, isRepeat: boolean): Draft {
  const hasPrecursor = before && mayBeListed(before)
  if (before && isRepeat) return { ...before, hasPrecursor, answer: undefined }
  const isNewer =
    !before || before.deletions < deleted.length || contentOf(selling) !== contentOf(before.sent)
  return {
    sent: selling,
    revision: (before?.revision ?? 0) + Number(isNewer),
    fee: before?.fee,
    hasPrecursor,
    deletions: deleted.length,
  }
}
