import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useShortWait } from '#/design/useDelayedFlag'
import type { Navigation } from '#/navigation/params'

import { SimilarProducts } from './SimilarProducts'
import { VelmoConditionTab } from './VelmoConditionTab'
import { VelmoContactFooter } from './VelmoContactFooter'
import { type DescriptionProps, VelmoDescriptionTab } from './VelmoDescriptionTab'
import type { Favourites } from '../../catalogue/shared/cards/FavouriteToggle'
import { useProductsByModel } from '../../catalogue/shared/search/queries'
import { Faq } from '../faq/Faq'
import { CustomersQueries } from '../questions/CustomersQueries'

/**
 * The product's information sections. Those below a section that is still loading wait for it a little, so that
 * nothing moves while the user reads.
 */
export function ProductDetailsTabs({
  favorites,
  addFavorites,
  removeFavorite,
  ...described
}: DescriptionProps & Favourites) {
  const { item, questions, readAnswersAgain, categoryName, inspectionReportLoading = false } = described
  const isInspectionAwaited = useShortWait(inspectionReportLoading)
  const similar = useProductsByModel({ filters: { models: [item.models._id] }, hitsPerPage: 20 })
  const areSimilarAwaited = useShortWait(similar.isLoading)
  const navigation = useNavigation<Navigation>()
  return (
    <View style={styles.page}>
      <View style={styles.sections}>
        <VelmoDescriptionTab {...described} />
        {!isInspectionAwaited && (
          <VelmoConditionTab
            item={item}
            questions={questions}
            readAnswersAgain={readAnswersAgain}
            categoryName={categoryName}
          />
        )}
      </View>
      {categoryName !== Cars.CategoryName && <CustomersQueries navigation={navigation} product={item} />}
      {!isInspectionAwaited && !areSimilarAwaited && (
        <>
          <SimilarProducts
            productId={item._id}
            similarProducts={similar.products}
            favourites={{ favorites, addFavorites, removeFavorite }}
          />
          <Faq categoryName={categoryName} />
          <VelmoContactFooter productId={item._id} />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: PALETTE.GREY_100 },
  sections: {
    gap: verticalScale(12),
    paddingVertical: verticalScale(20),
    paddingHorizontal: horizontalScale(16),
  },
})
