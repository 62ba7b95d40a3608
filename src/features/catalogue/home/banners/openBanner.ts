import type { Banner } from '#/data/records'
import { navigate } from '#/navigation/navigate'
import { trackEvent } from '#/platform/engagement'

/** Some banners have no link. */
export const isInert = ({ bannerType, bannerValue, bannerPage }: Banner) =>
  bannerType === 'collection' ? !bannerValue : bannerPage === 'home'

const targetOf = ({ bannerValue, id }: Banner) => bannerValue || id

export function openCollection(banner: Banner) {
  const { bannerName } = banner
  trackEvent('Clicked Banner Collection', { bannerName })
  navigate('MultipleCollectionsScreen', {
    headerTitle: bannerName,
    modelID: targetOf(banner),
    from: 'home',
  })
}

export function openBanner(banner: Banner) {
  switch (banner.banner_type || banner.bannerType) {
    case 'mpp':
      return navigate('MultipleProductsScreen', { modelID: targetOf(banner) })
    case 'spp':
      return navigate('ProductDetailsScreen', { id: targetOf(banner) })
    case 'collection':
      return openCollection(banner)
  }
}
