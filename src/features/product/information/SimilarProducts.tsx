/*
 * Shows a titled row of product cards, leaving out the product whose page it stands on. The list
 * is filtered first, and the title, the border and the row are rendered only if a card remains.
 * Pressing a card navigates to the details screen with that card's id and its first image.
 */
import { StyleSheet, View } from 'react-native'

import type { Id, ProductCard } from '#/data/records'
import { PALETTE, verticalScale, horizontalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import type { Favourites } from '../../catalogue/shared/cards/FavouriteToggle'
import { ProductRow } from '../../catalogue/shared/cards/ProductRow'
import { SectionTitle } from '../shared/SectionCard'

type Props = { productId: Id; similarProducts?: ProductCard[]; favourites: Favourites }

/** Further products of the same model. Each opens on top of this one. */
export function SimilarProducts({ productId, similarProducts = [], favourites }: Props) {
  const others = similarProducts.filter((product) => product.productId !== productId)
  // A list that held only the viewed product is empty by now too: on the page of product 1, [1, 2,
  // 3] leaves two cards and [1] leaves no section.
  if (others.length === 0) return null
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <SectionTitle testID="similarProductsTxt" title={translate('similarProducts')} />
      </View>
      <ProductRow
        testID="similarProductsScrollView"
        products={others}
        favourites={favourites}
        onPress={(product) =>
          navigate('ProductDetailsScreen', {
            id: product.productId,
            productImages: product.product_images[0],
          })
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  section: {
    gap: verticalScale(12),
    paddingVertical: verticalScale(20),
    borderBottomWidth: 1,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  title: { paddingHorizontal: horizontalScale(16) },
})
