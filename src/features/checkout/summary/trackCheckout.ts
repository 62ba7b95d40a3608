import type { Settings } from '#/app/config/settings'
import { calculateProductTotalPrice } from '#/app/helpers/prices'
import { MixpanelParams } from '#/constants/events'
import type { Product } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'

/** Tells the services that a buyer wants to pay. */
export function trackCheckout(product: Product, currency: string, settings: Settings) {
  const { models, category, brands, varients } = product
  const total = calculateProductTotalPrice(product.sell_price, settings ?? undefined)
  trackEvent('Checkout Started', {
    'Product Id': product._id,
    'Model Name': byLanguage(models.model_name, models.model_name_ar),
    'Category Name': byLanguage(category.category_name, category.category_name_ar),
    Brand: byLanguage(brands.brand_name, brands.brand_name_ar),
    Condition: byLanguage(product.grade, product.grade_ar),
    'Sell Price': product.sell_price,
    'Buy Price': total,
    Currency: currency,
    'Seller Name': product.seller_name,
    Varients: byLanguage(varients.varient, varients.varient_ar),
    'Seller Id': product.seller_id,
    'Total Price': total,
  })
  mixpanel.track(MixpanelParams.CheckOut, { product })
  crash.log(`${MixpanelParams.CheckOut} - ${JSON.stringify({ product })}`)
}
