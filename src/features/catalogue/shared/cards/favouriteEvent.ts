import { calculateProductTotalPrice } from '#/app/helpers/prices'
import { completeProduct } from '#/data/defaults'
import { type ApiEnvelopeV2, getAPI } from '#/data/http'
import type { Id, Product } from '#/data/records'
import { store } from '#/data/store'
import { V2 } from '#/data/url'
import { byLanguage } from '#/i18n/byLanguage'
import { trackEvent } from '#/platform/engagement'

type Preview = ApiEnvelopeV2<{ code: number; result: Product }>

/** The event needs more than a card's data, so it loads the product. If that fails, no event is sent. */
export async function reportAddedFavourite(id: Id) {
  const reply = await getAPI<Preview>(`${V2}product/${encodeURIComponent(id)}/preview`).catch(() => undefined)
  if (reply?.responseData?.code !== 200) return

  const { models, category, brands, varients, ...product } = completeProduct(reply.responseData.result)
  trackEvent('Added to Favorites', {
    'Product ID': product._id,
    'Model name': byLanguage(models.model_name, models.model_name_ar),
    'Category name': byLanguage(category.category_name, category.category_name_ar),
    'Brand name': byLanguage(brands.brand_name, brands.brand_name_ar),
    'Sell price': product.sell_price,
    'Buy price': calculateProductTotalPrice(product.sell_price, store.getState().params.settings),
    'Seller id': product.seller_id,
    Condition: byLanguage(product.grade, product.grade_ar),
    Score: product.score,
    Varients: byLanguage(varients.varient, varients.varient_ar),
  })
}
