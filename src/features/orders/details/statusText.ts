import type { Order, OrderStatus } from '#/data/records'
import { translate, translateCode } from '#/i18n/translate'

import { getProgressByStatus } from '../purchases/progress'

/** An order's status in the words of its buyer, or of its seller. */
export const statusText = (
  status: OrderStatus,
  { warrantyEOD }: Pick<Order, 'warrantyEOD'>,
  isBuyer: boolean,
) =>
  isBuyer
    ? (getProgressByStatus(status, Boolean(warrantyEOD)).displayStatus ?? translate('orderNoStatus'))
    : translateCode(`orderStatuses.${status}`).trim()
