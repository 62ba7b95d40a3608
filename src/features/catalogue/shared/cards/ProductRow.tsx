/*
 * Builds horizontal rows of cards, with a general list for any kind of item and a product row on
 * top of it. Each item is rendered inside its own `CardBoundary`. The product row works out its
 * minimum height from the data before the cards are drawn, and the placeholder uses the same
 * formula for one line of chips.
 */
import type { ReactNode } from 'react'
import { type FlatListProps, StyleSheet, View } from 'react-native'

import { Tags } from '#/constants/tables'
import type { ProductCard } from '#/data/records'
import { CardBoundary } from '#/design/CardBoundary'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize } from '#/design/tokens'
import { FlatList } from '#/platform/lists'
import { ROW_WINDOW } from '#/platform/scrolling'

import type { Favourites } from './FavouriteToggle'
import { VelmoVerticalCollectionCard } from './VerticalCollectionCard'

/**
 * Here `renderItem` gets the item itself, not the info object of `FlatList`. Other list props
 * override the defaults of `CardRow`, except `contentContainerStyle`, which is added to the row's
 * gap and padding.
 */
type RowProps<Item> = Omit<FlatListProps<Item>, 'renderItem'> & { renderItem: (item: Item) => ReactNode }

/** A horizontal list of small cards. */
export const CardRow = <Item,>({ renderItem, contentContainerStyle, ...props }: RowProps<Item>) => (
  <FlatList
    horizontal
    initialNumToRender={3}
    maxToRenderPerBatch={3}
    windowSize={ROW_WINDOW}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={[styles.row, contentContainerStyle]}
    {...props}
    renderItem={({ item }) => <CardBoundary record={item}>{renderItem(item)}</CardBoundary>}
  />
)

type Props = {
  products: ProductCard[]
  /**
   * Spread into the cards as separate props, so their `memo` compares the members and not this
   * object.
   */
  favourites: Favourites
  /** Replaces opening the product. */
  onPress?: (product: ProductCard) => void
  testID?: string
}

/**
 * The index in the key tells apart two entries of the same product. Without `onPress` the cards
 * get undefined instead of a new arrow, which would defeat their `memo`.
 */
export const ProductRow = ({ products, favourites, onPress, testID }: Props) => (
  <CardRow
    testID={testID}
    data={products}
    keyExtractor={(item, index) => `${item.productId}${index}`}
    renderItem={(item) => (
      <VelmoVerticalCollectionCard {...favourites} item={item} onPress={onPress && (() => onPress(item))} />
    )}
    contentContainerStyle={{ minHeight: heightFor(Math.max(...products.map(chipLines))) }}
  />
)

/** The placeholder of a row. */
export const ProductRowLoading = () => (
  <View style={[styles.row, styles.loadingRow]}>
    {[0, 1, 2].map((index) => (
      <View key={index}>
        <Skeleton style={styles.photoBlock} />
        {LINES.map((width) => (
          <Skeleton key={width} style={[styles.lineBlock, { width }]} />
        ))}
      </View>
    ))}
  </View>
)

/**
 * The widths also serve as React keys, so they must differ from each other.
 */
const LINES = ['90%', '70%', '40%', '60%'] as const

/**
 * Must stay equal to the photo size of `VelmoVerticalCollectionCard`, or the computed height no
 * longer fits the cards.
 */
const PHOTO = horizontalScale(127)

/** High enough for the tallest card, so that the layout doesn't shift when it scrolls into view. */
const heightFor = (lines: number) => PHOTO + normalizeFontSize(94 + 24 * lines)

/** How many lines of chips a card has. */
function chipLines({ condition, isGreatDeal, tags }: ProductCard) {
  // Mirrors the card, which moves the deal tag to a second line only beside the return promise. A
  // deal with just a condition counts 1 and gives 94 + 24 = 118 below the photo; a deal with the
  // promise counts 2 and gives 142, both before font scaling.
  const isChoice = tags === Tags.VelmoChoice
  if (isGreatDeal && isChoice) return 2
  return condition || isGreatDeal || isChoice ? 1 : 0
}

/**
 * `heightFor(1)` runs while the module loads, so `PHOTO` and `heightFor` have to be defined above.
 */
const styles = StyleSheet.create({
  row: { gap: horizontalScale(24), paddingHorizontal: horizontalScale(16) },
  loadingRow: { flexDirection: 'row', minHeight: heightFor(1), overflow: 'hidden' },
  photoBlock: { width: PHOTO, height: PHOTO, borderRadius: 8 },
  lineBlock: { height: normalizeFontSize(14), marginTop: normalizeFontSize(8) },
})
