/*
 * Picks a single message for a bid that has ended; the bid's own status goes before the product's
 * flags.
 */
import type { Bid } from '#/data/records'
import { translate } from '#/i18n/translate'

/** Why the amount of a bid went back. */
export function endOfBid({ status, productStatuses }: Pick<Bid, 'status' | 'productStatuses'>) {
  if (status === 'deleted') return translate('bidMsgs.secondMsg')
  if (status === 'expired') return translate('bidMsgs.firstMsg')
  if (productStatuses.deleted) return translate('bidMsgs.fifthMsg')
  if (productStatuses.sold) return translate('bidMsgs.thirdMsg')
  // An expired product ends here without its flag being read.
  return translate('bidMsgs.forthMsg')
}
