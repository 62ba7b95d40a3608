import { useHasInstalments } from '#/app/config/regionConfig'
import { lendersFor } from '#/app/helpers/prices'
import type { Product } from '#/data/records'
import { useParam } from '#/data/store'
import { platformName } from '#/platform/device'

/** Whether this device has a way to pay for a bid, which no card does. `grandTotal` is what the lowest one costs. */
export function useCanPayBid(product: Pick<Product, 'grandTotal'> | undefined) {
  const hasInstalments = useHasInstalments()
  const settings = useParam('settings')
  // The payment screen knows for sure.
  if (platformName === 'ios' || !settings || !product?.grandTotal) return true
  const { tabby, tamara } = lendersFor(product.grandTotal, settings)
  return hasInstalments && (tabby || tamara)
}
