import { FlashList } from '@shopify/flash-list'
import { createContext, type ReactElement, type ReactNode, type Ref, use, useState } from 'react'
import {
  ActivityIndicator,
  type LayoutChangeEvent,
  type ScrollViewProps,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'

import { KEY_EXTRACTOR } from '#/constants/tables'
import type { ProductCard } from '#/data/records'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { createAnimatedList } from '#/platform/collapsingView'
import { ListCell } from '#/platform/ListCell'
import { windowSize } from '#/platform/window'

import { ListHead } from './ListHead'
import { drawDistance } from '../shared/cards/bigCard'
import { VelmoBigVerticalProductCard } from '../shared/cards/BigVerticalProductCard'
import { VelmoBigVerticalProductsLoading, VelmoVerticalProductsLoading } from '../shared/cards/Blocks'
import type { Favourites } from '../shared/cards/FavouriteToggle'
import { VelmoVerticalProductCard } from '../shared/cards/VerticalProductCard'

export type ListHandle = { scrollToOffset: (to: { offset: number; animated?: boolean }) => void }

type Props = Favourites &
  Pick<ScrollViewProps, 'onScroll'> & {
    data: ProductCard[] | undefined
    title?: string
    /** The number beside the title; none while it is 0 or unknown. */
    totalProducts?: number
    isLoading?: boolean
    isFetching?: boolean
    /** Not even the first page came: the list says so, and offers `onTryAgain`. */
    isLoadingError?: boolean
    onTryAgain?: () => unknown
    /** The last page asked for did not come. */
    isError?: boolean
    onEndReached?: () => void
    /** Scrolls with the list, above its title. What stays in place is drawn by the screen, beside the list. */
    header?: ReactNode
    listEmptyComponent?: ReactElement
    /** Room for a head that lies over the list. */
    contentContainerStyle?: ViewStyle
    listRef?: Ref<ListHandle>
    fromFav?: boolean
    categoryName?: string
    categorySelected?: string
    testID?: string
  }

const OneColumn = createAnimatedList(FlashList<ProductCard>)
const TwoColumns = createAnimatedList(FlashList<ProductCard[]>)

/** The grid is a list of rows: the list's own columns stand wrongly in a right-to-left browser. */
const pairsOf = (products: ProductCard[]) =>
  products.flatMap((_, index) => (index % 2 ? [] : [products.slice(index, index + 2)]))

/** Every product list of the catalogue: one big card a row, or two small ones. */
export function VelmoListGrid({
  data,
  title,
  totalProducts,
  isLoading = false,
  isFetching = false,
  isLoadingError,
  onTryAgain,
  isError,
  onEndReached,
  onScroll,
  header,
  listEmptyComponent,
  contentContainerStyle,
  listRef,
  favorites,
  addFavorites,
  removeFavorite,
  fromFav,
  categoryName,
  categorySelected,
  testID = 'mppScrollView',
}: Props) {
  const [isGrid, setGrid] = useState(false)
  const [height, setHeight] = useState(windowSize.height)
  const card = { favorites, addFavorites, removeFavorite, fromFav, categorySelected }

  const isAwaited = !data?.length && (isLoading || isFetching)
  const loading = isGrid ? <VelmoVerticalProductsLoading /> : <VelmoBigVerticalProductsLoading />
  const empty = isLoadingError ? (
    <ListEmptyComponent noAnswer onPress={onTryAgain} />
  ) : (
    (listEmptyComponent ?? <ListEmptyComponent message={translate('noProductsFound')} />)
  )

  const common = {
    testID,
    // The handles of the two lists can do more, each its own.
    ref: listRef as Ref<never>,
    keyExtractor: KEY_EXTRACTOR,
    CellRendererComponent: ListCell,
    drawDistance: drawDistance(height),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height || height),
    onScroll,
    onEndReached,
    // In heights of the list: the next page is there before a fling comes to the end of this one.
    // The list tells only once that it has come so near, so a page that failed is asked for again at the very end.
    onEndReachedThreshold: isError ? 0.05 : 3,
    ListHeaderComponent: (
      <ListHead title={title} total={totalProducts} isGrid={isGrid} onChange={setGrid}>
        {header}
      </ListHead>
    ),
    ListEmptyComponent: isAwaited ? loading : empty,
    ListFooterComponent: <Spinner />,
    showsVerticalScrollIndicator: false,
    bounces: false,
    overScrollMode: 'never' as const,
    scrollEventThrottle: 1,
    contentContainerStyle: { ...styles.content, ...contentContainerStyle },
  }

  return (
    <IsFetching value={isFetching}>
      {isGrid ? (
        <TwoColumns
          key="grid"
          {...common}
          data={data && pairsOf(data)}
          renderItem={({ item: pair }) => (
            <View style={styles.row}>
              {pair.map((item, place) => (
                <VelmoVerticalProductCard key={place} {...card} item={item} categoryName={categoryName} />
              ))}
            </View>
          )}
        />
      ) : (
        <OneColumn
          key="list"
          {...common}
          data={data}
          renderItem={({ item }) => <VelmoBigVerticalProductCard {...card} item={item} />}
        />
      )}
    </IsFetching>
  )
}

/** Goes past the list, which would be drawn anew for each page that is asked for. */
const IsFetching = createContext(false)

function Spinner() {
  return use(IsFetching) && <ActivityIndicator color={PALETTE.BRAND_COLOR} style={styles.spinner} />
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: PALETTE.WHITE },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: horizontalScale(10) },
  spinner: { paddingBottom: verticalScale(30) },
})
