import type { Product } from '#/data/records'

/** Whether a merchant listed the product. */
export const isMerchantListedProduct = ({ listingSource }: Pick<Product, 'listingSource'>) =>
  listingSource === 'merchant' || listingSource === 'ims'

export const isMerchantSeller = ({ isMerchant }: { isMerchant?: boolean }) => Boolean(isMerchant)

export const hasProductQuantity = ({ listingQuantity }: { listingQuantity?: number | string }) =>
  Number(listingQuantity) > 0
