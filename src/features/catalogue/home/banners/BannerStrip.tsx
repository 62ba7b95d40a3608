import { useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Banner } from '#/data/records'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { scrolledFromStart } from '#/platform/scrolling'

import { isInert, openBanner } from './openBanner'

const GAP = horizontalScale(8)
const SIDE = horizontalScale(16)

/** The cards of each strip, in the shape of their pictures. */
export const STRIPS = {
  upper: { width: horizontalScale(320), height: horizontalScale(200) },
  lower: { width: horizontalScale(300), height: horizontalScale(255) },
}

type Props = { kind: keyof typeof STRIPS; data: Banner[] }

/** Banners to swipe through, one at a time. Dots under the upper strip tell where one is. */
export function BannerStrip({ kind, data }: Props) {
  const [shown, setShown] = useState(0)
  const step = STRIPS[kind].width + GAP

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setShown(Math.round(scrolledFromStart(nativeEvent) / step))

  if (data.length === 0) return null
  return (
    <View style={styles[kind]}>
      <ScrollView
        horizontal
        pagingEnabled
        snapToInterval={step}
        disableIntervalMomentum
        decelerationRate="fast"
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
        contentContainerStyle={styles.row}
      >
        {data.map((item, index) => (
          <VelmoBannerCard key={item.id + index} item={item} kind={kind} />
        ))}
      </ScrollView>
      {kind === 'upper' && data.length > 1 && (
        <View style={styles.dots}>
          {data.map((_, index) => (
            <View key={index} testID="dotBanner" style={[styles.dot, index === shown && styles.currentDot]} />
          ))}
        </View>
      )}
    </View>
  )
}

const VelmoBannerCard = ({ item, kind }: { item: Banner; kind: Props['kind'] }) => (
  <View style={styles.page}>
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
  </View>
)

const styles = StyleSheet.create({
  upper: { marginBottom: verticalScale(24) },
  lower: { marginBottom: verticalScale(40) },
  row: { paddingEnd: SIDE + GAP },
  // A page begins at the screen's edge, where a browser stops it, and so reaches under the card before it.
  page: { paddingStart: SIDE, marginEnd: GAP - SIDE, pointerEvents: 'box-none' },
  card: { overflow: 'hidden', borderRadius: 8, backgroundColor: PALETTE.GREY_100 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: verticalScale(12) },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: PALETTE.GREY_200 },
  currentDot: { backgroundColor: PALETTE.DARK_BRAND },
})
