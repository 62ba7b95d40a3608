import { type RouteProp, useRoute } from '@react-navigation/native'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/FreshChatButton'
import { addProfiler } from '#/app/profiler'
import { MixpanelParams } from '#/constants/events'
import { useFavoriteQuery } from '#/data/favourites'
import type { Filters } from '#/data/records'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { RootParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'

import { CollapsingHeader, useCollapsingHeader } from '../CollapsingHeader'
import { SearchBar } from '../filters/SearchBar'
import { useListFilters } from '../filters/useListFilters'
import { VelmoAttributesFilters } from '../filters/VelmoAttributesFilters'
import { VelmoListGrid } from '../lists/ListGrid'
import { type ProductSearch, useProductsByModel, useSearchQuery } from '../search/queries'

type Params = RootParams['MultipleProductsScreen']

const MODES = { fromSearch: FilteredProducts, fromSearchScreen: FoundProducts }

/** Lists the products of a model, those of the filter sheet, or those found for a typed text. */
export const MultipleProductsScreen = addProfiler(function MultipleProductsScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'MultipleProductsScreen'>>()
  const Products = (params.status && MODES[params.status]) ?? ModelProducts
  // A link can lead the open screen to another list, which then starts afresh.
  return <Products key={JSON.stringify(params)} {...params} />
}, 'MPP')

function ModelProducts({ modelID, brandId, categoryId, ...params }: Params) {
  const models = modelID ? [modelID] : []
  const { filterBar, filters, ...list } = useListFilters({
    within: { models, brands: brandId ? [brandId] : [] },
    attributesOf: { modelIds: models },
    categoryId,
  })
  return (
    <ProductsPage {...params} list={list} filters={filters}>
      <VelmoAttributesFilters {...filterBar} categoryName={params.categoryName} />
    </ProductsPage>
  )
}

function FilteredProducts({ filters = {}, ...params }: Params) {
  const list = useProductsByModel({ filters })
  useSearchEvent(params.valueTerm, list.products.length)
  return <ProductsPage {...params} list={list} filters={filters} />
}

function FoundProducts(params: Params) {
  const { valueTerm = '' } = params
  const list = useSearchQuery({ query: valueTerm })
  useSearchEvent(valueTerm, list.products.length, valueTerm !== '' && list.products.length > 0)
  return <ProductsPage {...params} list={list} title={`${translate('searchResultFor')} "${valueTerm}"`} />
}

/** Reports the search, and again with each page that has come. */
function useSearchEvent(term = '', count: number, isDue = true) {
  useEffect(() => {
    if (isDue) mixpanel.track(MixpanelParams.Search, { Keyword: term, Search_Result_Count: count })
  }, [term, count, isDue])
}

type PageProps = Pick<Params, 'valueTerm' | 'categoryName' | 'categorySelected'> & {
  list: ProductSearch
  title?: string
  filters?: Filters
  /** The bar of filters below the search bar. */
  children?: ReactNode
}

function ProductsPage({ list, title, filters, children, ...params }: PageProps) {
  const favourites = useFavoriteQuery()
  const header = useCollapsingHeader({ height: verticalScale(children ? 145 : 70) })
  return (
    <View testID="screenMultipleProducts" style={styles.screen}>
      <VelmoListGrid
        {...favourites}
        data={list.products}
        title={title}
        totalProducts={list.totalProducts}
        isLoading={list.isLoading}
        isFetching={list.isLoading}
        onEndReached={list.onLoadMore}
        onScroll={header.onScroll}
        contentContainerStyle={{ paddingTop: header.room }}
        categoryName={params.categoryName}
        categorySelected={params.categorySelected}
      />
      <CollapsingHeader header={header}>
        <View style={styles.searchBar}>
          <SearchBar withBack filters={filters} valueTerm={params.valueTerm} />
        </View>
        {children}
      </CollapsingHeader>
      <FreshChatButton noBottomBar />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  searchBar: { height: verticalScale(70), justifyContent: 'center' },
})
