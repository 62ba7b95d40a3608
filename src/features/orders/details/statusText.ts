import { translate } from '#/i18n/translate'

import { getProgressByStatus } from '../purchases/progress'
import { saleStatusText } from '../shared/saleStatusText'

/** An order's status in the words of its buyer, or of its seller. */
export const statusText = (status: string, isBuyer: boolean) =>
  isBuyer ? (getProgressByStatus(status).displayStatus ?? translate('orderNoStatus')) : saleStatusText(status)
