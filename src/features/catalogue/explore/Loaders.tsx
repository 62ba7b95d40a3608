/*
 * Draws the shapes that hold the place of the category row, the brand row and the model grid until
 * their data arrives. Each has a fixed number of skeletons, whatever the real data will hold. The
 * model grid borrows its row and tile styles from GRID, as the real cards do, while the other two
 * have sizes of their own. The brand placeholder also serves ShopBy, so a change to it shows
 * outside explore as well.
 */
import { StyleSheet, View } from 'react-native'

import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import { GRID } from './grid'

/**
 * For example, times(3) gives [0, 1, 2]. The numbers do as keys because the placeholders never
 * change order.
 */
const times = (count: number) => Array.from({ length: count }, (_, index) => index)

/** The placeholder of the categories, optionally with their title. */
export const VelmoCategoriesLoading = ({ withHeader = false }: { withHeader?: boolean }) => (
  <View>
    {withHeader && <Skeleton style={[styles.title, styles.categoriesTitle]} />}
    <View style={styles.categories}>
      {times(6).map((index) => (
        <View key={index} style={styles.category}>
          <Skeleton style={styles.categoryIcon} />
          <Skeleton style={styles.categoryName} />
        </View>
      ))}
    </View>
  </View>
)

/** The placeholder of a titled row of brands or models. */
export const VelmoBrandsLoading = () => (
  <View>
    <Skeleton style={[styles.title, styles.brandsTitle]} />
    <View style={styles.brands}>
      {times(5).map((index) => (
        <Skeleton key={index} style={styles.brand} />
      ))}
    </View>
  </View>
)

/** The placeholder of the titled grid of models. */
export const VelmoModelsLoading = () => (
  <View>
    <Skeleton style={[styles.title, styles.modelsTitle, styles.darker]} />
    <View style={[GRID.row, styles.models]}>
      {times(9).map((index) => (
        <Skeleton key={index} style={GRID.tile}>
          <Skeleton style={[styles.modelPicture, styles.darker]} />
          <Skeleton style={[styles.modelLine, styles.darker]} />
          <Skeleton style={[styles.modelLine, styles.darker]} />
        </Skeleton>
      ))}
    </View>
  </View>
)

/**
 * In each array title comes first and the later style adjusts it, as when the categories cut its
 * width from 40% to 35%. The rows of categories and brands hide what overflows: five brands of 100
 * with gaps of 8 and padding of 16 at both ends need 564 before scaling, so the last are cut off
 * at the edge instead of wrapping. The models do wrap. The darker shade sets the inner shapes off
 * from their tile, which is itself a skeleton.
 */
const styles = StyleSheet.create({
  title: { width: '40%', height: verticalScale(16), marginHorizontal: horizontalScale(16) },
  darker: { backgroundColor: PALETTE.GREY_200 },
  categoriesTitle: { width: '35%', marginTop: verticalScale(2), marginBottom: verticalScale(10) },
  categories: {
    flexDirection: 'row',
    gap: horizontalScale(16),
    overflow: 'hidden',
    paddingTop: verticalScale(4),
    paddingHorizontal: horizontalScale(16),
  },
  category: { alignItems: 'center', gap: verticalScale(8) },
  categoryIcon: { width: horizontalScale(20), height: verticalScale(16) },
  categoryName: { width: horizontalScale(60), height: verticalScale(14) },
  brandsTitle: { marginTop: verticalScale(4), marginBottom: verticalScale(12) },
  brands: {
    flexDirection: 'row',
    gap: horizontalScale(8),
    overflow: 'hidden',
    paddingHorizontal: horizontalScale(16),
  },
  brand: { width: horizontalScale(100), height: verticalScale(45), borderRadius: 8 },
  modelsTitle: { marginVertical: verticalScale(20) },
  models: { flexWrap: 'wrap' },
  modelPicture: {
    width: horizontalScale(75),
    height: horizontalScale(75),
    marginTop: verticalScale(10),
    borderRadius: 8,
  },
  modelLine: { width: '80%', height: verticalScale(12), marginTop: verticalScale(10) },
})
