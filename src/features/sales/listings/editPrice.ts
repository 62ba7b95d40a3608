/*
 * Reads the market prices for a listing's variant, then opens one of two editors: a separate one
 * when there is no price range, otherwise the one that shows a recommended price. Because the read
 * takes time, isLatest is asked again after it, so a call that has been overtaken neither
 * navigates nor shows an error.
 */
import { MixpanelParams } from '#/constants/events'
import { readMarketPrices } from '#/data/marketPrices'
import type { Listing } from '#/data/records'
import { showError } from '#/design/showError'
import { gradeOf } from '#/features/listing/shared/grade'
import { byLanguage } from '#/i18n/byLanguage'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

/** Opens the price editor that suits the variant of a listing on sale. */
export async function EditListingProductPrice(listing: Listing, isLatest: () => boolean) {
  mixpanel.track(MixpanelParams.edit_price_mySell)
  const { _id: productId, sell_price = 0, score, listingGroupId: groupId, model_id } = listing
  const variantId = listing.varient_id._id
  try {
    const { isNullPriceRange, condition } = await readMarketPrices(variantId)
    if (!isLatest()) return
    // Without a price range there is an editor of its own.
    if (isNullPriceRange) {
      return navigate('RecommendedPriceScreen', {
        productPrice: sell_price,
        productId,
        groupId,
        varient_id: variantId,
        isNullPriceRange: true,
      })
    }
    // The grade's price field is the key into the first condition entry. A score without a grade
    // still opens the editor, with an empty condition and a recommended price of 0.
    const grade = gradeOf(score)
    navigate('PriceListingEditScreen', {
      recommendedPrice: {
        condition: grade?.condition ?? '',
        recommendedPrice: grade ? condition[0][grade.price] : 0,
        productPrice: sell_price,
      },
      listingScore: score,
      productId,
      variantId,
      modelName: byLanguage(model_id.model_name, model_id.model_name_ar),
      modelId: model_id._id,
      groupId,
    })
  } catch (error) {
    // Recorded even for an overtaken call; just the message to the user is held back.
    crash.recordError(error)
    if (isLatest()) showError((error as { reason?: string }).reason)
  }
}
