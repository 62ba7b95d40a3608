import { readListing } from '#/data/listings'
import type { Id } from '#/data/records'
import { withTimeout } from '#/data/withTimeout'
import { showError } from '#/design/showError'
import { isUnavailable } from '#/features/product/shared/availability'
import { translate } from '#/i18n/translate'
import { navigationRef } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

import { leaveProduct } from './shared/tellOutcome'

/** Whether nobody can have the product any more. */
export const isGone = async (productId: Id) => isUnavailable(await readListing(productId))

/**
 * Says why nothing can be paid. What somebody else has got meanwhile is gone, whatever reason the marketplace or a
 * lender gives, and no other way to pay helps.
 */
export async function showRefusal(productId: Id, reason?: string) {
  const isSold = await withTimeout(
    isGone(productId).catch(() => false),
    false,
    3000,
  )
  if (navigationRef.getCurrentRoute()?.name !== 'Payment') return
  if (!isSold) return showError(reason)
  showAlert(translate('productIsGone'), translate('nothingWasCharged'), [
    { text: translate('ok'), onPress: () => leaveProduct(productId) },
  ])
}
