import { readListing } from '#/data/listings'
import type { Id, Product } from '#/data/records'
import { withTimeout } from '#/data/withTimeout'
import { findOwnOrder, type OwnOrder } from '#/features/orders/shared/ownOrder'
import { isUnavailable } from '#/features/product/shared/availability'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { showAlert } from '#/platform/alert'

import { leaveProduct } from './pages'

/** Whether nobody can have the product any more, as far as the marketplace says so. */
export const isGone = (productId: Id, listing = readListing(productId)) =>
  listing.then(
    (product) => product.sell_status !== '' && isUnavailable(product),
    () => false,
  )

/**
 * Answers how to tell a buyer that the product can't be had any more, or that they have got it themselves, by another
 * device for example. Nothing while it is on sale, and when that can't be found out soon: a buyer waits for what follows.
 */
export const askWhetherGone = (productId: Id, listing?: Promise<Product>) =>
  withTimeout(findOut(productId, listing), undefined, 5000)

async function findOut(productId: Id, listing?: Promise<Product>) {
  if (!(await isGone(productId, listing))) return undefined
  const own = await findOwnOrder(productId).catch(() => undefined)
  return (message?: string) =>
    showAlert(
      translate(own ? 'productIsYours' : 'productIsGone'),
      own ? translate('orderedBefore') : message,
      [{ text: translate(own ? 'openOrder' : 'ok'), onPress: () => leave(productId, own) }],
    )
}

function leave(productId: Id, own: OwnOrder | undefined) {
  leaveProduct(productId)
  if (own?.isReservation) navigate('MyReservations')
  else if (own) navigate('OrderSummaryDetails', { orderId: own.orderId, productId, type: 'bought' })
}
