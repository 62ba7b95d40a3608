import { useState } from 'react'
import {
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'

import { Photo } from '#/app/Photo'
import { IMAGE_OPTIMIZATION, Tags } from '#/constants/tables'
import type { Id, ProductCard } from '#/data/records'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { scrolledFromStart } from '#/platform/scrolling'

import { byLanguage } from './byLanguage'

const MOST = 5

type Props = {
  data: ProductCard
  itemWidth: number
  itemHeight: number
  isBig?: boolean
  /** The English name of the product's category. */
  categoryName?: string
}

/** A product's photos, to be swiped. All but the first are loaded once a finger moves them. */
export function VelmoCarousel({ data, itemWidth, itemHeight, isBig = false, categoryName }: Props) {
  const { shown = 0, isMoved, row, show } = useShownPhoto(data.productId)
  const photos = data.product_images?.length ? data.product_images.slice(0, MOST) : [data.productImage]
  const size = { width: itemWidth, height: itemHeight }

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = Math.round(scrolledFromStart(nativeEvent) / itemWidth)
    if (place !== shown) show(place)
  }

  return (
    <View style={[styles.frame, size]}>
      <ScrollView
        key={row}
        horizontal
        pagingEnabled
        scrollEnabled={photos.length > 1}
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        scrollEventThrottle={100}
        onScrollBeginDrag={() => show(shown)}
        onScroll={follow}
        onMomentumScrollEnd={follow}
      >
        {(isMoved ? photos : photos.slice(0, 1)).map((url, index) => (
          <Photo
            key={index}
            testID="imgProduct"
            url={url}
            caller={IMAGE_OPTIMIZATION.CALLER.MPP}
            category={categoryName}
            style={size}
          />
        ))}
        {!isMoved && <View style={{ width: itemWidth * (photos.length - 1) }} />}
      </ScrollView>
      {data.tags === Tags.VelmoChoice && <ChoiceFrame isBig={isBig} />}
      {photos.length > 1 && <Dots count={photos.length} current={shown} />}
    </View>
  )
}

/** Undefined until a finger moves the row. Long lists lend it to one product after the other. */
function useShownPhoto(id: Id) {
  const [swipe, setSwipe] = useState<{ id: Id; row: number; shown?: number }>({ id, row: 0 })
  // The next product begins at its first photo: in a new row, if this one was moved.
  if (swipe.id !== id) setSwipe({ id, row: swipe.shown === undefined ? swipe.row : swipe.row + 1 })
  return {
    ...swipe,
    isMoved: swipe.shown !== undefined,
    show: (shown: number) => setSwipe({ ...swipe, shown }),
  }
}

const Dots = ({ count, current }: { count: number; current: number }) => (
  <View style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={[styles.dot, index === current && styles.currentDot]} />
    ))}
  </View>
)

const ChoiceFrame = ({ isBig }: { isBig: boolean }) => (
  <View style={[StyleSheet.absoluteFill, styles.choice]}>
    <View style={[styles.corner, isBig && styles.bigCorner]}>
      <Image source={byLanguage(Images.days10BlueEn, Images.days10BlueAr)} style={styles.days} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  frame: { borderRadius: 8, overflow: 'hidden', backgroundColor: PALETTE.GREY_100 },
  dots: {
    position: 'absolute',
    bottom: horizontalScale(10),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(5),
    padding: horizontalScale(4),
    borderRadius: horizontalScale(9),
    // Many photos are as light as the dots.
    backgroundColor: COLORS.rgbaBlack(0.15),
    pointerEvents: 'none',
  },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: 'rgba(236, 240, 241, 0.45)' },
  currentDot: { width: 9, height: 9, borderRadius: 4.5, backgroundColor: PALETTE.WHITE },
  choice: { borderWidth: 4, borderRadius: 8, borderColor: PALETTE.BRAND_COLOR, pointerEvents: 'none' },
  corner: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: horizontalScale(32),
    height: horizontalScale(32),
    borderBottomStartRadius: 12,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  bigCorner: { width: horizontalScale(64), height: horizontalScale(64) },
  days: { width: '100%', height: '100%', resizeMode: 'contain' },
})
