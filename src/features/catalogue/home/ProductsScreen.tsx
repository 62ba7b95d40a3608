import { useScrollToTop } from '@react-navigation/native'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { useFavoriteQuery } from '#/data/favourites'
import { useUser } from '#/data/user'
import { CardBoundary } from '#/design/CardBoundary'
import { CollapsingHeader, useCollapsingHeader } from '#/design/CollapsingHeader'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PALETTE, verticalScale } from '#/design/tokens'
import { leaveApp, useBackButton } from '#/design/useBackButton'
import { useHasRendered } from '#/design/useHasRendered'
import { isAboveWork } from '#/navigation/navigate'
import { AnimatedFlatList } from '#/platform/collapsingView'
import type { FlatListRef } from '#/platform/lists'

import { VelmoBanner } from './banners/VelmoBanner'
import { FeedRow, RecentlyViewed, VelmoVerticalCollectionsLoading } from './FeedRow'
import { HomeHeader } from './HomeHeader'
import { VelmoMerchantModelsList } from './Merchants'
import { MostSold } from './MostSold'
import { type HomeSection, homeSections } from './sections'
import { OnboardingActiveListing } from './seller/OnboardingActiveListing'
import { PopupShowBadgeCancellationRate } from './seller/PopupShowBadgeCancellationRate'
import { useHomeQuery } from './useHomeQuery'
import { VelmoValueBanner } from './ValueBanner'

/** The home tab, with the marketplace's banners, collections and models. */
export function ProductsScreen() {
  const user = useUser()
  const { favorites, addFavorites, removeFavorite } = useFavoriteQuery()
  const { isHomeLoading, banners, ...home } = useHomeQuery({ user })
  const header = useCollapsingHeader({ height: verticalScale(144), pinnedUntilDrag: true })
  const list = useRef<FlatListRef<HomeSection>>(null)
  useScrollToTop(list)
  useBackButton(() => !isAboveWork() && leaveApp())
  const hasRendered = useHasRendered()

  const favourites = { favorites, addFavorites, removeFavorite }

  function drawSection(section: HomeSection) {
    if (section === 'lower_banners') return <VelmoBanner position="lower" data={banners} />
    if (section !== 'most_sold') return <FeedRow feed={section} favourites={favourites} />
    return (
      <>
        <MostSold data={home.mostSoldCollection} />
        <VelmoBanner position="middle" data={banners} />
        <VelmoMerchantModelsList data={home.merchantsCollection} />
      </>
    )
  }

  return (
    <View testID="screenHome" style={styles.screen}>
      <CollapsingHeader header={header}>
        <HomeHeader categories={home.categories} isLoading={isHomeLoading} />
      </CollapsingHeader>
      <AnimatedFlatList
        testID="listHome"
        ref={list}
        {...header.scrollProps}
        data={isHomeLoading ? [] : homeSections(home.homeCollections)}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <CardBoundary record={item}>{drawSection(item)}</CardBoundary>}
        initialNumToRender={1}
        maxToRenderPerBatch={1}
        windowSize={5}
        ListHeaderComponent={
          <>
            <OnboardingActiveListing headerHeight={header.room} />
            <VelmoBanner position="upper" data={banners} isLoading={isHomeLoading} />
            <RecentlyViewed data={home.recentlyViewedData} favourites={favourites} />
            {/* Keeps the place of whichever row comes later, so that it pushes nothing down. */}
            {(isHomeLoading || home.isRecentlyViewedLoading) && <VelmoVerticalCollectionsLoading />}
            {isHomeLoading && <VelmoBanner position="middle" data={banners} isLoading />}
            {home.isHomeMissing && (
              <ListEmptyComponent noAnswer onPress={home.refetchHome} style={styles.missing} />
            )}
          </>
        }
        ListFooterComponent={hasRendered ? <VelmoValueBanner /> : null}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingTop: header.room + verticalScale(16),
          paddingBottom: verticalScale(32),
        }}
      />
      {user && <PopupShowBadgeCancellationRate />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: PALETTE.WHITE },
  missing: { height: 'auto', marginBottom: verticalScale(40) },
})
