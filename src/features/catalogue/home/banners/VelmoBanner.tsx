import { StyleSheet, View } from 'react-native'

import type { Banner } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import { BannerStrip, STRIPS } from './BannerStrip'
import { isInert, openCollection } from './openBanner'

type Props = { position: Banner['bannerPosition']; data: Banner[] | undefined; isLoading?: boolean }

/** The banners of one position on the home screen: a single one in the middle, carousels above and below. */
export function VelmoBanner({ position, data = [], isLoading = false }: Props) {
  const banners = data.filter(({ bannerPosition }) => bannerPosition === position)
  if (position === 'middle') return isLoading ? <MiddleLoading /> : <MiddleBanner item={banners[0]} />
  if (position === 'upper' && isLoading) return <VelmoBannersLoading />
  return <BannerStrip kind={position} data={banners} />
}

function MiddleBanner({ item }: { item: Banner | undefined }) {
  if (!item) return null
  return (
    <View>
      <View style={styles.band} />
      <PressNativeTouchable
        accessibilityLabel={item.bannerName}
        disabled={isInert(item)}
        onPress={() => openCollection(item)}
        style={styles.middle}
      >
        <AppImage
          testID="imgHomePageBanner"
          source={item.bannerImage}
          contentFit="contain"
          style={StyleSheet.absoluteFill}
        />
      </PressNativeTouchable>
    </View>
  )
}

const MiddleLoading = () => <Skeleton style={styles.middle} />

const VelmoBannersLoading = () => (
  <View testID="loadingBanners" style={styles.loading}>
    <Skeleton style={[STRIPS.upper, styles.card]} />
    <Skeleton style={[STRIPS.upper, styles.card]} />
  </View>
)

const styles = StyleSheet.create({
  /** Continues the grey background of the section above behind the banner. */
  band: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: horizontalScale(100),
    backgroundColor: PALETTE.GREY_100,
  },
  middle: {
    height: horizontalScale(210),
    marginHorizontal: horizontalScale(16),
    marginBottom: verticalScale(32),
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: PALETTE.GREY_200,
  },
  loading: {
    flexDirection: 'row',
    gap: horizontalScale(8),
    overflow: 'hidden',
    marginBottom: verticalScale(24 + 17), // margin and dots
    paddingHorizontal: horizontalScale(16),
  },
  card: { borderRadius: 8 },
})
