import { StyleSheet } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Banner } from '#/data/records'
import { Carousel } from '#/design/Carousel'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import { isInert, openBanner } from './openBanner'

/** The card sizes, which match the aspect ratios of the images. */
export const STRIPS = {
  upper: { width: horizontalScale(320), height: horizontalScale(200) },
  lower: { width: horizontalScale(300), height: horizontalScale(255) },
}

type Props = { kind: keyof typeof STRIPS; data: Banner[] }

/** A carousel of banners. Only the upper one has dots. */
export function BannerStrip({ kind, data }: Props) {
  if (data.length === 0) return null
  return (
    <Carousel
      data={data}
      keyOf={({ id }, index) => id + index}
      renderItem={(item) => <VelmoBannerCard item={item} kind={kind} />}
      itemWidth={STRIPS[kind].width}
      gap={horizontalScale(8)}
      inset={horizontalScale(16)}
      hasDots={kind === 'upper'}
      dots={{ dotStyle: styles.dot, currentStyle: styles.currentDot }}
      style={styles[kind]}
    />
  )
}

const VelmoBannerCard = ({ item, kind }: { item: Banner; kind: Props['kind'] }) => (
  <PressNativeTouchable
    testID="carousalHomePageBanner"
    accessibilityLabel={item.bannerName}
    disabled={isInert(item)}
    onPress={() => openBanner(item)}
    style={[styles.card, STRIPS[kind]]}
  >
    <Photo
      testID="imgHomePageBanner"
      url={item.bannerImage}
      caller={IMAGE_OPTIMIZATION.CALLER.ADMIN}
      contentFit="contain"
      style={StyleSheet.absoluteFill}
    />
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  upper: { marginBottom: verticalScale(24) },
  lower: { marginBottom: verticalScale(40) },
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: PALETTE.GREY_100 },
  dot: { width: 5, height: 5 },
  currentDot: { backgroundColor: PALETTE.DARK_BRAND },
})
