import { isOrderStatus } from '#/data/orderStatus'
import { TRADE_IN } from '#/data/sales'
import { translate } from '#/i18n/translate'

/** The status of a sale, or of a device handed in at the office, in the words of its seller. */
export const saleStatusText = (status: string | undefined) =>
  translate(isOrderStatus(status) || status === TRADE_IN ? `orderStatuses.${status}` : 'orderNoStatus').trim()
