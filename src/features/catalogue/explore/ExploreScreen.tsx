/*
 * Lets the user choose a category and then a brand, and shows the models in a grid of three
 * columns. useExploreQuery holds the data, both selected ids and the loading state; presses go to
 * its setters and the screen draws what comes back. The category row sits in a header that
 * collapses, while the brand row is part of the list and scrolls with the models. A pressed model
 * takes the current category and brand along.
 */
import { useRoute, type RouteProp, useScrollToTop } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { addProfiler } from '#/app/helpers/profiler'
import { MixpanelParams } from '#/constants/events'
import type { Brand, Category, Id, ModelSummary } from '#/data/records'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { CollapsingHeader, useCollapsingHeader } from '#/design/CollapsingHeader'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import type { TabParams } from '#/navigation/params'
import { AnimatedFlatList } from '#/platform/collapsingView'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'
import type { FlatListRef } from '#/platform/lists'

import { BrandCard } from './BrandCard'
import { CategoryMenu } from './CategoryMenu'
import { ChoiceRow } from './ChoiceRow'
import { GRID } from './grid'
import { VelmoBrandsLoading, VelmoModelsLoading } from './Loaders'
import { VelmoModelCard } from './ModelCard'
import { useExploreQuery } from './useExploreQuery'
import { PRODUCTS_COUNT, SearchBar } from '../filters/SearchBar'

/**
 * Without a category the result is undefined, so a report can be made before one is known.
 */
const nameOf = (category?: Category) =>
  category && byLanguage(category.category_name, category.category_name_ar)

const reportView = (category?: Category) =>
  trackEvent('Category Viewed', { 'Category name': nameOf(category), 'Category ID': category?._id })

/** The explore tab: a category's brands, and the models of the brand chosen. */
function Explore() {
  const { params } = useRoute<RouteProp<TabParams, 'ExploreScreen'>>()
  const { categories, brands, models, categoryId, brandId, ...explore } = useExploreQuery(params)
  // One object ties three things together: CollapsingHeader draws it, the list drives it through
  // scrollProps, and room pads the list's content.
  const header = useCollapsingHeader({ height: verticalScale(165), pinnedUntilDrag: true })
  const list = useRef<FlatListRef<ModelSummary>>(null)
  // Pressing the tab while it is already open scrolls the models back to the top through this ref.
  useScrollToTop(list)

  // The query gives ids, but the cards below need whole records for their names. Both are
  // undefined as long as the lists lack the selected id.
  const category = categories.find(({ _id }) => _id === categoryId)
  const brand = brands.find(({ _id }) => _id === brandId)
  useEffect(() => reportView(category), [category])

  function selectCategory(pressed: Category) {
    header.pin()
    // The jump is immediate, so a new category is seen from its brands down and not from the
    // offset left by the last one.
    list.current?.scrollToOffset({ offset: 0, animated: false })
    explore.setCategoryId(pressed._id)
    reportView(pressed)
    crash.log(`${MixpanelParams.Selected_Category}-${nameOf(pressed)}`)
  }

  // The offset is left alone here: the brand row scrolls with the list, so the pressed brand is
  // already in sight.
  function selectBrand(id: Id) {
    header.pin()
    explore.setBrandId(id)
  }

  // Loading of the models is left out, so that choosing another brand keeps the brand row in place
  // and only the grid waits.
  const isListLoading = explore.isCategoriesLoading || explore.isBrandsLoading
  // While categories or brands load, the list shows placeholders above and below. While only the
  // models load, the brands are real and an empty grid has its placeholder. After that an empty
  // list shows the message, with readAgain for a press. Keying Brands by category gives each
  // category a new row, scrolled afresh. The index in a model's key keeps a repeated id distinct,
  // as "a0" and "a4".
  return (
    <View testID="screenExplore" style={styles.screen}>
      <CollapsingHeader header={header} testID="containerSearchBar">
        <View style={styles.search}>
          <SearchBar showPopUp withFilter productsCount={PRODUCTS_COUNT} />
        </View>
        <CategoryMenu
          withTitle
          data={categories}
          categoryId={categoryId}
          isLoading={explore.isCategoriesLoading}
          onPressExploreCard={selectCategory}
        />
      </CollapsingHeader>
      <AnimatedFlatList
        testID="listModels"
        ref={list}
        {...header.scrollProps}
        data={models}
        numColumns={3}
        keyExtractor={({ id }, index) => id + index}
        renderItem={({ item }) => (
          <CardBoundary record={item}>
            <VelmoModelCard item={item} category={category} brand={brand} />
          </CardBoundary>
        )}
        ListHeaderComponent={
          isListLoading ? (
            <VelmoBrandsLoading />
          ) : (
            <>
              <Brands key={categoryId} data={brands} selectedId={brandId} onSelect={selectBrand} />
              {models.length > 0 && (
                <AppText testID="txtShopByModel" {...TITLE} style={[styles.title, styles.modelsTitle]}>
                  {translate('shopByModel')}
                </AppText>
              )}
            </>
          )
        }
        ListEmptyComponent={
          isListLoading || explore.isModelsLoading ? (
            <VelmoModelsLoading />
          ) : (
            <ListEmptyComponent
              noAnswer={explore.hasFailed}
              message={translate('noProductsFound')}
              onPress={explore.readAgain}
            />
          )
        }
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        columnWrapperStyle={GRID.row}
        contentContainerStyle={[styles.content, { paddingTop: header.room + verticalScale(20) }]}
      />
    </View>
  )
}

type BrandsProps = { data: Brand[]; selectedId: Id | undefined; onSelect: (brandId: Id) => void }

function Brands({ data, selectedId, onSelect }: BrandsProps) {
  // With no brands the title goes too, so it never heads an empty row.
  if (data.length === 0) return null
  // The selected id is used twice: ChoiceRow scrolls to it, and each card compares it with its own
  // to be marked.
  return (
    <>
      <AppText testID="txtShopByBrand" {...TITLE} style={styles.title}>
        {translate('shopBrand')}
      </AppText>
      <ChoiceRow
        testID="scrollViewBrands"
        data={data}
        selectedId={selectedId}
        style={styles.brands}
        renderItem={(item) => (
          <BrandCard item={item} isSelected={item._id === selectedId} onPress={onSelect} />
        )}
      />
    </>
  )
}

/**
 * Wrapped once at module level, so the component keeps its identity between renders.
 */
export const ExploreScreen = addProfiler(Explore, 'ExploreScreen')

/**
 * It may stand below the components because they read it only when they render, after the module
 * has loaded.
 */
const TITLE = { size: 14, weight: 'semi_bold', color: PALETTE.grey_600 } as const

/**
 * The models' title adds modelsTitle after title, which keeps the inset and line height but cuts
 * the bottom margin from 12 to 4.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.WHITE },
  content: { flexGrow: 1, gap: horizontalScale(8), paddingBottom: verticalScale(24) },
  search: { marginTop: verticalScale(8), marginBottom: verticalScale(12) },
  title: {
    marginHorizontal: horizontalScale(16),
    marginBottom: verticalScale(12),
    lineHeight: normalizeFontSize(20),
  },
  modelsTitle: { marginTop: verticalScale(20), marginBottom: verticalScale(4) },
  brands: { gap: horizontalScale(8), paddingHorizontal: horizontalScale(16) },
})
