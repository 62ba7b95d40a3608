import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'

import type { Costs } from './costs'

/** Whether what was calculated just now is what the buyer has seen. If not, they are told why nothing goes on. */
export function isPriceConfirmed(seen: Costs | undefined, costs: Costs | undefined) {
  if (!costs) {
    showError()
    return false
  }
  if (seen?.total === costs.total && seen.deposit === costs.deposit) return true
  showAlert(translate('priceChangedTitle'), translate('messagePriceChanged'), [
    { text: translate('btnPriceChaged') },
  ])
  return false
}
