/*
 * Shows a product's photos in a paging scroll view, with dots below and a coloured frame for one
 * tag. Scroll positions are turned into a photo index, which is kept together with the product's
 * id. As long as there is no index, the later slides are empty boxes of the right size; the first
 * drag sets it and so fills them. When the card is given another product after a swipe, the index
 * is dropped and a new key replaces the scroll view, which puts it back at the start.
 */
import { useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native'
import useLatestCallback from 'use-latest-callback'

import { Tags } from '#/constants/tables'
import type { Id, ProductCard } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { ScrollView } from '#/platform/lists'
import { scrolledFromStart } from '#/platform/scrolling'

import { CardPhoto } from './CardPhoto'
import { useCardProduct } from './product'

/**
 * Limits both the photos and the slide elements. The two must agree, or a photo would get a dot
 * but no slide.
 */
const MOST = 5

type Props = {
  /**
   * Width of a photo and of a page at once, so that the scrolled distance divided by it gives the
   * photo's index.
   */
  itemWidth: number
  itemHeight: number
  /**
   * Doubles the corner badge from 32 to 64 and changes nothing else.
   */
  isBig?: boolean
  /** The English name of the product's category. */
  categoryName?: string
}

/**
 * Falls back to the single image, so the list has at least one entry and a card without a gallery
 * still gets its first slide.
 */
const photosOf = ({ product_images, productImage }: ProductCard) =>
  product_images.length ? product_images.slice(0, MOST) : [productImage]

/** The swipeable photos of a card's product. All but the first load on the first swipe. */
export function VelmoCarousel({ itemWidth, itemHeight, isBig = false, categoryName }: Props) {
  const product = useCardProduct()
  const { shown, row, show } = useShownPhoto(product.productId)
  const count = photosOf(product).length
  const size = { width: itemWidth, height: itemHeight }

  // Before the first swipe, distances under 1 are ignored, so that a scroll event at rest doesn't
  // load the other photos. Rounding switches the dot halfway: with a width of 171, a distance of
  // 80 gives 0.47 and photo 0, while 90 gives 0.53 and photo 1.
  const follow = useLatestCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const way = scrolledFromStart(nativeEvent)
    if (shown !== undefined || way >= 1) show(Math.round(way / itemWidth))
  })
  // Starting a drag sets index 0 if there is none, which loads the neighbours before they come
  // into view. Later drags keep the index, and `show` then does nothing.
  const hold = useLatestCallback(() => show(shown ?? 0))

  return (
    <View style={[styles.frame, size]}>
      <Slides
        key={row}
        isMoved={shown !== undefined}
        isSwiped={count > 1}
        size={size}
        categoryName={categoryName}
        onHold={hold}
        onScroll={follow}
      />
      {product.tags === Tags.VelmoChoice && <ChoiceFrame isBig={isBig} />}
      {count > 1 && <Dots count={count} current={shown ?? 0} />}
    </View>
  )
}

/** Undefined before the first swipe. */
function useShownPhoto(id: Id) {
  // `row` is the key of the scroll view, and `moved` is missing until the first swipe. Storing the
  // id beside the index shows during rendering that the product has changed: from row 0 with
  // product A at photo 3, product B leads to row 1 without an index. A card that was never swiped
  // keeps its scroll view.
  const [{ row, moved }, setSwipe] = useState<{ row: number; moved?: { id: Id; shown: number } }>({ row: 0 })
  // A recycled card starts its next product at the first photo, in a new ScrollView.
  if (moved && moved.id !== id) setSwipe({ row: row + 1 })
  // The old index may still be returned in the render that notices a new id, but React repeats
  // that render at once, before the children see it.
  return {
    row,
    shown: moved?.shown,
    show(shown: number) {
      // Scroll events mostly repeat the same index; without this check each would store a new
      // object and rerender the carousel.
      if (shown !== moved?.shown) setSwipe({ row, moved: { id, shown } })
    },
  }
}

type SlideProps = { size: { width: number; height: number }; categoryName: string | undefined }

type SlidesProps = SlideProps & {
  /**
   * True once the current product has been swiped, which lets all its slides load.
   */
  isMoved: boolean
  isSwiped: boolean
  onHold: () => void
  /**
   * Called at intervals during the scroll and once more when the momentum ends, so that the
   * resting position counts even if the throttle skipped it.
   */
  onScroll: ScrollViewProps['onScroll']
}

/** Every photo has an element from the start, since adding one during a swipe cancels it in a browser. */
const Slides = ({ isMoved, isSwiped, size, categoryName, onHold, onScroll }: SlidesProps) => (
  <ScrollView
    horizontal
    pagingEnabled
    scrollEnabled={isSwiped}
    showsHorizontalScrollIndicator={false}
    overScrollMode="never"
    scrollEventThrottle={100}
    onScrollBeginDrag={onHold}
    onScroll={onScroll}
    onMomentumScrollEnd={onScroll}
  >
    {Array.from({ length: MOST }, (_, index) => (
      <Slide
        key={index}
        index={index}
        isLoaded={isMoved || index === 0}
        size={size}
        categoryName={categoryName}
      />
    ))}
  </ScrollView>
)

function Slide({ index, isLoaded, size, categoryName }: SlideProps & { index: number; isLoaded: boolean }) {
  const photos = photosOf(useCardProduct())
  // Elements past the last photo draw nothing and add no width: with three photos, slides 3 and 4
  // are empty and the content is three pages wide.
  if (index >= photos.length) return null
  // The empty box reserves the page, so the first swipe has somewhere to go before the photo is
  // loaded.
  if (!isLoaded) return <View style={size} />
  return <CardPhoto url={photos[index]} categoryName={categoryName} style={size} />
}

const Dots = ({ count, current }: { count: number; current: number }) => (
  <View style={styles.dots}>
    {Array.from({ length: count }, (_, index) => (
      <Dot key={index} isCurrent={index === current} />
    ))}
  </View>
)

const Dot = ({ isCurrent }: { isCurrent: boolean }) => (
  <View style={[styles.dot, isCurrent && styles.currentDot]} />
)

/**
 * Lies over the photos, but its style ignores pointer events, so swipes and presses still reach
 * them.
 */
const ChoiceFrame = ({ isBig }: { isBig: boolean }) => (
  <View style={[StyleSheet.absoluteFill, styles.choice]}>
    <View style={[styles.corner, isBig && styles.bigCorner]}>
      <AppImage
        contentFit="contain"
        source={byLanguage(Images.days10BlueEn, Images.days10BlueAr)}
        style={styles.days}
      />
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
    // Keeps the dots visible on light photos.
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
  days: { width: '100%', height: '100%' },
})
