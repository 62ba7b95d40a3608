/*
 * Combines two queries into the flat set of values that the home screen reads. `homeQuery` has a
 * fixed key, so a prefetch and the hook share one cache entry, while the recently viewed products
 * are cached per user.
 */
import { useIsFocused } from '@react-navigation/native'
import { queryOptions, useQuery } from '@tanstack/react-query'

import { list } from '#/data/complete'
import { completeCard, completeHome } from '#/data/defaults'
import { getAPI, resultOf } from '#/data/http'
import type { HomeData, MerchantModel, ProductCard } from '#/data/records'
import { Backend, CacheType, getUrl } from '#/data/url'
import type { useUser } from '#/data/user'
import { byLanguage } from '#/i18n/byLanguage'

import { useRetryOnFocus } from '../retryOnFocus'

/** Prefetched at startup, so that the first render can show it. */
export const homeQuery = queryOptions({
  queryKey: ['Home Data'],
  queryFn: readHome,
  staleTime: 60_000,
})

/** The data of the home screen: the marketplace's page and the recently viewed products. */
export function useHomeQuery({ user }: { user: ReturnType<typeof useUser> }) {
  const isFocused = useIsFocused()
  const home = useQuery(homeQuery)
  useRetryOnFocus(home)

  // Enabled on focus, so that it refetches whenever the user returns.
  const recent = useQuery({
    queryKey: ['Recently Viewed', user?._id],
    // A reply that isn't an array becomes null before `completeCard` could be applied to it.
    queryFn: () =>
      resultOf(getAPI<ProductCard[]>(urlOf('product/recently-viewed')), (reply) =>
        Array.isArray(reply) ? list(completeCard)(reply) : null,
      ),
    enabled: isFocused && Boolean(user?.mobileNumber),
  })

  const { banners, categories = [], feeds = [], mostSoldModels = [] } = home.data ?? {}
  // The first feed of this type is used, and it also stays in `homeCollections`. Without one,
  // `merchantsCollection` is empty.
  const merchants = feeds.find(({ feedType }) => feedType === 'Merchants')
  // `isLoadingError` is true only if there is no data at all; a failed refetch keeps the earlier
  // page.
  return {
    isHomeLoading: home.isLoading,
    isHomeMissing: home.isLoadingError,
    refetchHome: home.refetch,
    banners: byLanguage(banners?.en, banners?.ar),
    categories,
    homeCollections: feeds,
    mostSoldCollection: mostSoldModels,
    merchantsCollection: (merchants?.items ?? []) as MerchantModel[],
    recentlyViewedData: recent.data,
    isRecentlyViewedLoading: recent.isLoading,
  }
}

const urlOf = (path: string) => getUrl(CacheType.SHORT, Backend.MICROSERVICE, path)

function readHome() {
  const reply = getAPI<Partial<HomeData>>(urlOf('homepage/data'))
  // One of the two parts is enough. An empty `feeds` array counts as present, but `{}` gives null.
  return resultOf(reply, (home) => (home.feeds || home.banners ? completeHome(home) : null))
}
