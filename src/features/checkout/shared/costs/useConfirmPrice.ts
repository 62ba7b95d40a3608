import { isForgotten } from '#/data/session'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { showAlert } from '#/platform/alert'

import type { Costs } from './costs'

/**
 * Whether what was calculated just now is what the buyer has seen. If not, they are told why nothing goes on. Answers
 * nothing when they are elsewhere by now: at the thanks for an earlier payment, for example.
 */
export function useConfirmPrice() {
  const isInFront = useIsInFront()
  return (seen: Costs | undefined, costs: Costs | undefined, askedAt: number) => {
    if (costs && seen?.total === costs.total && seen.deposit === costs.deposit) return true
    if (!isInFront()) return undefined
    if (costs)
      showAlert(translate('priceChangedTitle'), translate('messagePriceChanged'), [
        { text: translate('btnPriceChaged') },
      ])
    else showError(isForgotten(askedAt) ? translate('pressedLongAgo') : undefined)
    return false
  }
}
