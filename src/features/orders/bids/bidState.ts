import type { Bid } from '#/data/records'
import { translate } from '#/i18n/translate'

/** A refusal, or a record that lacks one of the two, shows neither part of the card. */
export type BidDetail = Partial<Pick<Bid, 'status' | 'productStatuses'>>

const ENDED: (Bid['status'] | undefined)[] = ['deleted', 'expired']

/** Whether the buyer still waits for the seller, or the amount is back; undefined for anything else. */
export function stateOfBid({ status, productStatuses }: BidDetail): 'open' | 'ended' | undefined {
  const { expired, deleted, sold } = productStatuses ?? {}
  if (ENDED.includes(status) || expired || deleted || sold) return 'ended'
  return status === 'open' ? 'open' : undefined
}

/** Why the amount went back. */
export function endOfBid({ status, productStatuses }: BidDetail) {
  if (status === 'deleted') return translate('bidMsgs.secondMsg')
  if (status === 'expired') return translate('bidMsgs.firstMsg')
  if (productStatuses?.deleted) return translate('bidMsgs.fifthMsg')
  if (productStatuses?.sold) return translate('bidMsgs.thirdMsg')
  return translate('bidMsgs.forthMsg')
}
