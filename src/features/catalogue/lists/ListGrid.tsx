import { FlashList } from '@shopify/flash-list'
import { createContext, type ReactElement, type ReactNode, type Ref, use, useState } from 'react'
import { type LayoutChangeEvent, type ScrollViewProps, StyleSheet, View, type ViewStyle } from 'react-native'

import { KEY_EXTRACTOR } from '#/constants/tables'
import type { ProductCard } from '#/data/records'
import { CardBoundary } from '#/design/CardBoundary'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { ListFoot, type ListFootProps } from '#/design/ListFoot'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { createAnimatedList } from '#/platform/collapsingView'
import { ListCell } from '#/platform/ListCell'
import { windowSize } from '#/platform/window'

import { ListHead } from './ListHead'
import { useRetryOnFocus } from '../retryOnFocus'
import { VelmoBigVerticalProductCard } from './BigVerticalProductCard'
import { drawDistance } from '../shared/cards/bigCard'
import { VelmoBigVerticalProductsLoading, VelmoVerticalProductsLoading } from '../shared/cards/Blocks'
import type { Favourites } from '../shared/cards/FavouriteToggle'
import { VelmoVerticalProductCard } from '../shared/cards/VerticalProductCard'

export type ListHandle = { scrollToOffset: (to: { offset: number; animated?: boolean }) => void }

type Props = Favourites &
  Pick<ScrollViewProps, 'onScroll'> & {
    data: ProductCard[] | undefined
    title?: string
    /** The number beside the title, hidden if it is 0 or undefined. */
    totalProducts?: number
    isLoading?: boolean
    /** The first page failed: the list says so and offers `onTryAgain`. */
    isLoadingError?: boolean
    onTryAgain?: () => unknown
    onEndReached?: () => void
    foot: ListFootProps
    /** Scrolls with the list, above its title. */
    header?: ReactNode
    listEmptyComponent?: ReactElement
    /** Padding for a header that overlays the list. */
    contentContainerStyle?: ViewStyle
    listRef?: Ref<ListHandle>
    /** Called when the user switches between list and grid, which starts at the top again. */
    onLayoutChange?: () => void
    fromFav?: boolean
    categoryName?: string
    categorySelected?: string
    testID?: string
  }

const OneColumn = createAnimatedList(FlashList<ProductCard>)
const TwoColumns = createAnimatedList(FlashList<ProductCard[]>)

/** The grid is a list of rows, since FlashList misplaces `numColumns` in a right-to-left browser. */
const pairsOf = (products: ProductCard[]) =>
  products.flatMap((_, index) => (index % 2 ? [] : [products.slice(index, index + 2)]))

/** The catalogue's product list, with one big card or two small ones per row. */
export function VelmoListGrid({
  data,
  title,
  totalProducts,
  isLoading = false,
  isLoadingError = false,
  onTryAgain = () => {},
  onEndReached,
  foot,
  onScroll,
  header,
  listEmptyComponent,
  contentContainerStyle,
  listRef,
  onLayoutChange,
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

  useRetryOnFocus({ isError: isLoadingError, refetch: onTryAgain })

  function changeLayout(toGrid: boolean) {
    setGrid(toGrid)
    if (toGrid !== isGrid) onLayoutChange?.()
  }

  const isAwaited = !data?.length && isLoading
  const loading = isGrid ? <VelmoVerticalProductsLoading /> : <VelmoBigVerticalProductsLoading />
  const empty = isLoadingError ? (
    <ListEmptyComponent noAnswer onPress={onTryAgain} />
  ) : (
    (listEmptyComponent ?? <ListEmptyComponent message={translate('noProductsFound')} />)
  )

  const common = {
    testID,
    // The refs of the two lists have different types.
    ref: listRef as Ref<never>,
    keyExtractor: KEY_EXTRACTOR,
    CellRendererComponent: ListCell,
    drawDistance: drawDistance(height),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height || height),
    onScroll,
    onEndReached,
    // In list heights: early enough for the next page to load during a fling.
    onEndReachedThreshold: 3,
    ListHeaderComponent: (
      <ListHead title={title} total={totalProducts} isGrid={isGrid} onChange={changeLayout}>
        {header}
      </ListHead>
    ),
    ListEmptyComponent: isAwaited ? loading : empty,
    ListFooterComponent: <Foot />,
    showsVerticalScrollIndicator: false,
    bounces: false,
    overScrollMode: 'never' as const,
    scrollEventThrottle: 1,
    contentContainerStyle: { ...styles.content, ...contentContainerStyle },
  }

  return (
    <FootContext value={foot}>
      {isGrid ? (
        <TwoColumns
          key="grid"
          {...common}
          data={data && pairsOf(data)}
          renderItem={({ item: pair }) => (
            <View style={styles.row}>
              {pair.map((item, place) => (
                <CardBoundary key={place} record={item}>
                  <VelmoVerticalProductCard {...card} item={item} categoryName={categoryName} />
                </CardBoundary>
              ))}
            </View>
          )}
        />
      ) : (
        <OneColumn
          key="list"
          {...common}
          data={data}
          renderItem={({ item }) => (
            <CardBoundary record={item}>
              <VelmoBigVerticalProductCard {...card} item={item} />
            </CardBoundary>
          )}
        />
      )}
    </FootContext>
  )
}

/** A context, since passing it as a prop would render the whole list again with each page. */
const FootContext = createContext<ListFootProps>({ isLoading: false, onTryAgain: undefined })

const Foot = () => <ListFoot {...use(FootContext)} />

const styles = StyleSheet.create({
  content: { flexGrow: 1, backgroundColor: PALETTE.WHITE },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: horizontalScale(10) },
})
