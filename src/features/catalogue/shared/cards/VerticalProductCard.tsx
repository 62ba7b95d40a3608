import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import type { ProductCard } from '#/data/records'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'

import { CardFrame, FullName, VariantLine } from './CardFrame'
import { VelmoCarousel } from './Carousel'
import { DealTag, QualityChips } from './Chips'
import type { Favourites } from './FavouriteToggle'
import { InstalmentHint } from './InstalmentHint'
import { openCountedProduct } from './openProduct'
import { Price } from './Price'

type Props = Favourites & {
  item: ProductCard
  /** In the list of favourites a sold product is marked and can't be opened. */
  fromFav?: boolean
  /** The list's category as it is shown. */
  categoryName?: string
  /** The list's category in English. */
  categorySelected?: string
  /** For a list of devices of all kinds. */
  withName?: boolean
  /** In place of opening the product. */
  onPress?: () => void
}

/** The card of a list in two columns. Mostly its list says what the devices are, so that only cars need a name. */
export const VelmoVerticalProductCard = memo(function VelmoVerticalProductCard({
  item,
  fromFav = false,
  categoryName,
  categorySelected,
  withName = false,
  onPress,
  ...favourites
}: Props) {
  const isCar = categoryName === byLanguage(Cars.CategoryName, Cars.CategoryNameAr)
  return (
    <CardFrame
      {...favourites}
      item={item}
      isSold={fromFav && item.sellStatus === 'Sold'}
      onPress={onPress ?? (() => openCountedProduct(item))}
      style={styles.card}
      heartStyle={styles.heart}
      photo={<VelmoCarousel itemWidth={SIZE} itemHeight={SIZE} categoryName={categorySelected} />}
    >
      <Details withName={withName || isCar} />
    </CardFrame>
  )
})

const Details = ({ withName }: { withName: boolean }) => (
  <>
    {withName && <FullName />}
    <VariantLine lines={2} />
    <Price labelsBids />
    <InstalmentHint isShort />
    <View style={styles.chips}>
      <QualityChips />
    </View>
    <DealTag style={styles.deal} />
  </>
)

const SIZE = horizontalScale(171)

const styles = StyleSheet.create({
  card: { width: SIZE, marginBottom: verticalScale(40) },
  heart: { top: horizontalScale(8), start: horizontalScale(8) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: horizontalScale(4), marginTop: 4 },
  deal: { alignSelf: 'flex-start', marginTop: 4 },
})
