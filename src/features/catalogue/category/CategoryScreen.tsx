/*
 * Shows the products of the category named in the route, under a row of its brands. The brands
 * have a query of their own and the products come through useListFilters, so neither waits for the
 * other. Both meet in ShopPage, which takes the brands as its header.
 */
import { useQuery } from '@tanstack/react-query'

import { CardBoundary } from '#/design/CardBoundary'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { ShopBy } from './ShopBy'
import { ShopPage } from './ShopPage'
import { BrandCard } from '../explore/BrandCard'
import { brandsQuery } from '../explore/queries'
import { useListFilters } from '../filters/useListFilters'

/** A category's products, with links to its brands. */
export function CategoryScreen({ route }: ScreenProps<'CategoryScreen'>) {
  const { categoryId, categoryName, categorySelected } = route.params
  const brands = useQuery(brandsQuery(categoryId))
  // The one id both limits the products searched and decides whose filter options are requested.
  const list = useListFilters({
    within: { deviceTypes: [categoryId] },
    attributesOf: { categoryId },
    categoryId,
  })

  // When the brands can't be read, data is undefined and the row is empty, but the products still
  // show.
  return (
    <ShopPage
      testID="screenCategory"
      list={list}
      totalProducts={list.totalProducts}
      categoryName={categoryName}
      categorySelected={categorySelected}
      header={
        <ShopBy
          title={translate('shopBrand')}
          titleID="txtShopByBrand"
          testID="scrollViewBrands"
          isLoading={brands.isLoading}
        >
          {(brands.data ?? []).map((brand) => (
            <CardBoundary key={brand._id} record={brand}>
              <BrandCard
                item={brand}
                isSelected={false}
                onPress={(brandId) => {
                  // The brand screen receives the name already in the current language.
                  const brandName = byLanguage(brand.brand_name, brand.brand_name_ar)
                  navigate('BrandScreen', { brandId, categoryId, brandName, categoryName })
                }}
              />
            </CardBoundary>
          ))}
        </ShopBy>
      }
    />
  )
}
