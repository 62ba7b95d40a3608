import type { Product } from '#/data/records'

/** Whether a buyer chooses a guarantee for the product. */
export const offersGuarantee = ({ tags, models }: Partial<Pick<Product, 'tags' | 'models'>>) =>
  tags === 'guaranteeSeller' && models?.enable_extended_check === true

/** In days. The server counts a guarantee of 24 hours, which every purchase has, as 1. */
export const guaranteeDays = (interval?: number) => (interval === 24 ? 1 : interval)
