/*
 * Shows a model's picture, name and number of available products as a tile, and opens its product
 * list when pressed. A press reports the view with the names and the count, navigates, and then
 * leaves a second event and a line in the crash log. The model doesn't say which category and
 * brand are selected, so the screen passes them in.
 */
import { StyleSheet } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { MixpanelParams } from '#/constants/events'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Brand, Category, ModelSummary } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'

import { GRID } from './grid'

type Props = {
  item: ModelSummary
  /** The screen's selection, passed on to the product list. */
  category: Category | undefined
  /**
   * May be undefined, as may the category; the press still works and sends undefined for their
   * names and ids.
   */
  brand: Brand | undefined
}

export function VelmoModelCard({ item, category, brand }: Props) {
  // Follows the app's language, so the events and the log carry the name as the user sees it.
  const name = byLanguage(item.enName, item.arName)

  function open() {
    const categoryName = category && byLanguage(category.category_name, category.category_name_ar)
    trackEvent('MPP Viewed', {
      'Category name': categoryName,
      'Brand name': brand && byLanguage(brand.brand_name, brand.brand_name_ar),
      'Model name': name,
      'Item count': item.totalAvailableProducts,
    })
    // The category travels under two names: categoryName in the current language for display, and
    // categorySelected straight from category_name, the same in either language.
    navigate('MultipleProductsScreen', {
      modelID: item.id,
      categoryId: category?._id,
      brandId: brand?._id,
      categoryName,
      categorySelected: category?.category_name,
    })
    // This event has the model's name alone, while the one above carries the selection and the
    // count.
    mixpanel.track(MixpanelParams.Selected_Products_Model, { Product_Model_Name: name })
    crash.log(`${MixpanelParams.Selected_Products_Model}-${name}`)
  }

  // The picture has no height of its own: flex gives it what the texts leave of the tile, so it
  // depends on the height of GRID.tile.
  return (
    <PressNativeTouchable testID="cardModel" onPress={open} style={GRID.tile}>
      <Photo
        testID="imgModel"
        url={item.modelIcon}
        caller={IMAGE_OPTIMIZATION.CALLER.EXPLORE}
        contentFit="contain"
        style={styles.picture}
      />
      <AppText testID="txtModelName" numberOfLines={2} size={12} weight="semi_bold" style={styles.name}>
        {name}
      </AppText>
      <AppText
        testID="txtAvailableProducts"
        numberOfLines={1}
        size={10}
        weight="medium"
        color={PALETTE.grey_500}
        style={styles.label}
      >
        {translate('available')}
      </AppText>
      <AppText testID="txtCountAvailableProduct" size={14} weight="semi_bold" style={styles.count}>
        {item.totalAvailableProducts}
      </AppText>
    </PressNativeTouchable>
  )
}

/**
 * Spread first into the three text styles, so each adds its own line height and could override the
 * rest.
 */
const line = { textAlign: 'center', color: PALETTE.grey_600, paddingHorizontal: 6 } as const

const styles = StyleSheet.create({
  picture: { flex: 1, width: '80%', marginVertical: verticalScale(8) },
  name: { ...line, lineHeight: normalizeFontSize(17) },
  label: { ...line, lineHeight: normalizeFontSize(16) },
  count: { ...line, marginBottom: verticalScale(6), lineHeight: normalizeFontSize(20) },
})
