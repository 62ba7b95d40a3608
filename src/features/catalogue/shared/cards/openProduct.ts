import { MixpanelParams } from '#/constants/events'
import type { ProductCard } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { trackOpenProductDetails } from '#/platform/attribution'
import { crash } from '#/platform/crash'

/** Passes the first photo and the name on, so that the product's page can show them at once. */
export const openProduct = ({ productId, productImage, product_images, ...card }: ProductCard) =>
  navigate('ProductDetailsScreen', {
    id: productId,
    productImages: productImage || product_images[0],
    name: joinTexts(byLanguage(card.keywords_en, card.keywords_ar).slice(1)),
  })

/** Also reports the visit to analytics. */
export function openCountedProduct(item: ProductCard) {
  openProduct(item)
  mixpanel.track(MixpanelParams.Selected_Product_SPP, { item })
  crash.log(`${MixpanelParams.Selected_Product_SPP} data: '\n      ${JSON.stringify(item)}`)
  trackOpenProductDetails()
}
