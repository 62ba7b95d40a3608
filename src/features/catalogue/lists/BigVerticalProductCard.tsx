/*
 * Draws a product as a wide card: `CardFrame` gets the product, the press handler and a photo
 * carousel, and `Details` fills the space inside with name, chips, variant and price.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import type { ProductCard } from '#/data/records'
import { horizontalScale } from '#/design/tokens'

import { BIG_CARD, BIG_PHOTO } from '../shared/cards/bigCard'
import { CardFrame, FullName, VariantLine } from '../shared/cards/CardFrame'
import { VelmoCarousel } from '../shared/cards/Carousel'
import { DealTag, QualityChips } from '../shared/cards/Chips'
import type { Favourites } from '../shared/cards/FavouriteToggle'
import { InstalmentHint } from '../shared/cards/InstalmentHint'
import { openCountedProduct } from '../shared/cards/openProduct'
import { Price } from '../shared/cards/Price'
import { useCardProduct } from '../shared/cards/product'

/**
 * The `Favourites` props aren't read here but passed on to `CardFrame`. `memo` compares each prop
 * by reference, so a list that creates new callbacks on each render draws all its cards again.
 */
type Props = Favourites & {
  item: ProductCard
  /** In the favourites, sold products are marked and can't be opened. */
  fromFav?: boolean
  /** The English name of the list's category. */
  categorySelected?: string
}

/** The card of a list in one column. */
export const VelmoBigVerticalProductCard = memo(function VelmoBigVerticalProductCard({
  item,
  fromFav = false,
  categorySelected,
  ...favourites
}: Props) {
  // `isSold` needs both conditions: a product with the status `Sold` in an ordinary list still
  // gets false.
  return (
    <CardFrame
      {...favourites}
      item={item}
      isSold={fromFav && item.sellStatus === 'Sold'}
      onPress={() => openCountedProduct(item)}
      style={styles.card}
      heartStyle={styles.heart}
      photo={
        <VelmoCarousel
          itemWidth={BIG_PHOTO.width}
          itemHeight={BIG_PHOTO.height}
          isBig
          categoryName={categorySelected}
        />
      }
    >
      <Details />
    </CardFrame>
  )
})

/**
 * A component of its own, so that `useCardProduct` is called beneath `CardFrame` and not beside
 * it.
 */
function Details() {
  const item = useCardProduct()
  return (
    <>
      <View style={styles.head}>
        <FullName item={item} />
        <View style={styles.chips}>
          <QualityChips item={item} />
          <DealTag item={item} />
        </View>
      </View>
      <VariantLine item={item} lines={2} />
      <Price item={item} isBig />
      <InstalmentHint item={item} />
    </>
  )
}

/**
 * `start` puts the heart on the side where reading begins, so it changes sides in a right-to-left
 * layout.
 */
const styles = StyleSheet.create({
  card: BIG_CARD,
  heart: { top: horizontalScale(16), start: horizontalScale(16) },
  // A long name takes the whole line.
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: horizontalScale(8),
    rowGap: 4,
  },
  chips: { flexDirection: 'row', gap: horizontalScale(4) },
})
