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
import { useCardProduct } from './product'

type Props = Favourites & {
  item: ProductCard
  /** In the favourites, sold products are marked and can't be opened. */
  fromFav?: boolean
  /** The list's category in the active language. */
  categoryName?: string
  /** The English name of the list's category. */
  categorySelected?: string
  /** For a list of devices of all kinds. */
  withName?: boolean
  /** Replaces opening the product. */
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

function Details({ withName }: { withName: boolean }) {
  const item = useCardProduct()
  return (
    <>
      {withName && <FullName item={item} />}
      <VariantLine item={item} lines={2} />
      <Price item={item} labelsBids />
      <InstalmentHint item={item} isShort />
      <View style={styles.chips}>
        <QualityChips item={item} />
      </View>
      <DealTag item={item} style={styles.deal} />
    </>
  )
}

const SIZE = horizontalScale(171)

const styles = StyleSheet.create({
  card: { width: SIZE, marginBottom: verticalScale(40) },
  heart: { top: horizontalScale(8), start: horizontalScale(8) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: horizontalScale(4), marginTop: 4 },
  deal: { alignSelf: 'flex-start', marginTop: 4 },
})
