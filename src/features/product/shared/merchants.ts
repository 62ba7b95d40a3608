import type { Product } from '#/data/records'

/** Listed by a merchant through one of the marketplace's tools for them. */
export const isMerchantListedProduct = ({ listingSource }: Pick<Product, 'listingSource'>) =>
  listingSource === 'merchant' || listingSource === 'ims'

export const isMerchantSeller = ({ isMerchant }: { isMerchant?: boolean }) => Boolean(isMerchant)

export const hasProductQuantity = ({ listingQuantity }: { listingQuantity?: number | string }) =>
  Number(listingQuantity) > 0
