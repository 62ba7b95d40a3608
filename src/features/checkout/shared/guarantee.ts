import type { Product } from '#/data/records'

/** Whether a buyer chooses a guarantee for the product. */
export const offersGuarantee = ({ tags, models }: Partial<Pick<Product, 'tags' | 'models'>>) =>
  tags === 'guaranteeSeller' && models?.enable_extended_check === true
