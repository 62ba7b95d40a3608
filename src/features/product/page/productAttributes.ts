import type { Settings } from '#/app/config/settings'
import { calculateProductTotalPrice } from '#/app/helpers/prices'
import { Bidding, Tags } from '#/constants/tables'
import type { Product } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'

/** The attributes sent with every engagement event of the product page. */
export function productAttributes(
  product: Product,
  { collection = '', settings }: { collection?: string; settings: Settings },
) {
  const { models, category, brands, varients } = product
  return {
    'Product type': product.isBiddingProduct ? Bidding.Bid : Bidding.Direct,
    'Product ID': product._id,
    'Model name': byLanguage(models.model_name, models.model_name_ar),
    'Category name': byLanguage(category.category_name, category.category_name_ar),
    'Brand name': byLanguage(brands.brand_name, brands.brand_name_ar),
    'Buy price': calculateProductTotalPrice(product.sell_price, settings ?? undefined),
    'Sell price': product.sell_price,
    'Seller id': product.seller_id,
    'Seller name': product.seller_name,
    Tag: product.tags === Tags.VelmoChoice,
    Condition: byLanguage(product.grade, product.grade_ar),
    Score: product.score,
    Varients: byLanguage(varients.varient, varients.varient_ar),
    'Collection Name': collection,
    isMerchant: product.isMerchant,
  }
}
