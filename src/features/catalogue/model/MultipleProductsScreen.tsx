import { type RouteProp, useRoute } from '@react-navigation/native'
import { type ComponentProps, useEffect } from 'react'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { addProfiler } from '#/app/helpers/profiler'
import { MixpanelParams } from '#/constants/events'
import type { Filters } from '#/data/records'
import { translate } from '#/i18n/translate'
import type { RootParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'

import { useListFilters } from '../filters/useListFilters'
import { VelmoAttributesFilters } from '../filters/VelmoAttributesFilters'
import { ProductsPage } from '../lists/ProductsPage'
import { useProductsByModel, useSearchQuery } from '../shared/search/queries'

type Params = RootParams['MultipleProductsScreen']

/** Lists the products of a model, of the filter sheet or of a text search. */
export const MultipleProductsScreen = addProfiler(function MultipleProductsScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'MultipleProductsScreen'>>()
  const Products = productsOf(params)
  return (
    <>
      <Products {...params} />
      <FreshChatButton noBottomBar />
    </>
  )
}, 'MPP')

function productsOf({ status }: Params) {
  if (status === 'fromSearch') return FilteredProducts
  return status === 'fromSearchScreen' ? FoundProducts : ModelProducts
}

function ModelProducts(params: Params) {
  const { modelID, brandId, categoryId, categoryName } = params
  const models = modelID ? [modelID] : []
  const list = useListFilters({
    within: { models, brands: brandId ? [brandId] : [] },
    attributesOf: { modelIds: models },
    categoryId,
  })
  return (
    <Page
      params={params}
      search={list}
      filters={list.filters}
      filterBar={<VelmoAttributesFilters {...list.filterBar} categoryName={categoryName} />}
    />
  )
}

function FilteredProducts(params: Params) {
  const { filters = {}, valueTerm } = params
  const search = useProductsByModel({ filters })
  useSearchEvent(valueTerm, search.products.length)
  return <Page params={params} search={search} filters={filters} />
}

function FoundProducts(params: Params) {
  const { valueTerm = '' } = params
  const search = useSearchQuery({ query: valueTerm })
  const count = search.products.length
  useSearchEvent(valueTerm, count, count > 0)
  return <Page params={params} search={search} title={`${translate('searchResultFor')} "${valueTerm}"`} />
}

type PageProps = Pick<ComponentProps<typeof ProductsPage>, 'search' | 'title' | 'filterBar'> & {
  params: Params
  filters?: Filters
}

const Page = ({ params, search, filters, ...page }: PageProps) => (
  <ProductsPage
    {...page}
    testID="screenMultipleProducts"
    search={search}
    totalProducts={search.totalProducts}
    searchBar={{ filters, valueTerm: params.valueTerm }}
    categoryName={params.categoryName}
    categorySelected={params.categorySelected}
  />
)

/** Reports the search to analytics, once per loaded page. */
function useSearchEvent(term = '', count: number, isDue = true) {
  useEffect(() => {
    if (isDue) mixpanel.track(MixpanelParams.Search, { Keyword: term, Search_Result_Count: count })
  }, [term, count, isDue])
}
