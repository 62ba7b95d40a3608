import { contentOf } from './listingForm'
import type { Id } from './records'
import type { Selling } from './selling'

/** What a post says of the fee that was paid for it. */
export type ListingFee = { checkoutId: string; paymentId: Id; paymentNumber: string }

/** A draft that was posted: facts, from which all else follows. One that never was is `selling` alone. */
export type Draft = {
  /** As it was sent last, with its key. */
  sent: Selling
  /** Rises when something else is sent, which tells the marketplace a newer version from a repeat. */
  revision: number
  /** The listing fee that was sent with it. Repeats send the same one. */
  fee?: ListingFee
  /** The listing, or why there is none. A refusal is final for what was sent. Nothing while it is on its way. */
  answer?: { product_id?: Id; isRefused?: boolean; reason?: string }
  /** An earlier try was received, or had no answer. */
  mayHaveArrived?: boolean
  /** Its seller has cancelled it, or begun a new listing instead. They are asked and told nothing more about it. */
  isGivenUp?: boolean
}

export type PostStatus = 'unsent' | 'loading' | 'success' | 'refused' | 'noAnswer'

export function statusOf(draft: Draft | undefined): PostStatus {
  if (!draft) return 'unsent'
  if (!draft.answer) return 'loading'
  if (draft.answer.product_id) return 'success'
  return draft.answer.isRefused ? 'refused' : 'noAnswer'
}

/** Whether the marketplace may have received some version of it. */
export const mayBeListed = (draft: Draft | undefined) =>
  Boolean(draft?.mayHaveArrived) || ['loading', 'success'].includes(statusOf(draft))

/** Whether its seller would have to see to it, or to send it again. */
export const hasFailed = (draft: Draft) =>
  !draft.isGivenUp && ['refused', 'noAnswer'].includes(statusOf(draft))

export const findDraft = (drafts: Draft[], key: string | undefined) =>
  drafts.find(({ sent }) => sent.key === key)

export const withDraft = (drafts: Draft[], draft: Draft) => [
  ...drafts.filter(({ sent }) => sent.key !== draft.sent.key),
  draft,
]

type Held = { selling: Selling; drafts: Draft[] }

/** Whether there is a listing that its seller would have to enter again if the app forgot it. */
export const hasUnsentDraft = ({ selling, drafts }: Held) =>
  Boolean(selling.capacity && !findDraft(drafts, selling.key)) ||
  drafts.some((draft) => !draft.isGivenUp && statusOf(draft) !== 'success')

const isSame = (selling: Selling, other: Selling) =>
  selling === other || contentOf(selling) === contentOf(other)

/** How the open draft stands. What has changed since it was sent is unsent. */
export function postProductStatus({ selling, drafts }: Held): PostStatus {
  const draft = findDraft(drafts, selling.key)
  return draft && isSame(selling, draft.sent) ? statusOf(draft) : 'unsent'
}

/** The record of a draft that is sent now. */
export function posted(selling: Selling, before: Draft | undefined): Draft {
  const isRepeat = before !== undefined && isSame(selling, before.sent)
  return {
    sent: selling,
    revision: (before?.revision ?? 0) + Number(!isRepeat),
    fee: before?.fee,
    mayHaveArrived: mayBeListed(before),
  }
}
