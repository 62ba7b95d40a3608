import { readSetting, useSetting } from '#/app/config/settings'
import { useShortMoney } from '#/app/helpers/money'
import { readSettings } from '#/data/readSettings'
import { showError } from '#/design/showError'
import { openToast } from '#/design/toast'
import { isFeeHeld, readSecurityFee } from '#/features/wallet/shared/queries'
import { translate } from '#/i18n/translate'
import type { PaymentParams } from '#/navigation/params'
import { useIsInFront } from '#/navigation/useIsInFront'
import { showAlert } from '#/platform/alert'

import { closeFeePages } from '../shared/listingFee'

/** The fee for a listing, and a last look at it before the card is charged. */
export function useFee({ productAmout = 0, isListingFeeEnabled }: PaymentParams) {
  const fee = useSetting('listing_fees') || productAmout
  const money = useShortMoney()
  const isInFront = useIsInFront()

  /** Whether the seller still owes what they have seen. If not, they hear why nothing is charged, unless they have left. */
  async function confirm() {
    const answers = await Promise.all([readSettings(), readSecurityFee()]).catch(() => undefined)
    if (!isInFront()) return undefined
    if (!answers) {
      showError()
      return false
    }
    const [settings, status] = answers
    if (isListingFeeEnabled && (isFeeHeld(status) || !readSetting(settings, 'apply_listing_fees'))) {
      closeFeePages()
      openToast(translate('feeNotDue'), 's')
      return false
    }
    const setFee = readSetting(settings, 'listing_fees')
    if (setFee === undefined) {
      showError(translate('feeUnknown'))
      return false
    }
    const latest = setFee || productAmout
    if (latest === fee) return true
    showAlert(translate('feeChangedTitle'), translate('feeChanged', { fee: money(latest) }), [
      { text: translate('ok') },
    ])
    return false
  }

  return { fee, confirm }
}
