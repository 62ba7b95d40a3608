import { useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Product, Url } from '#/data/records'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { PALETTE, verticalScale } from '#/design/tokens'
import { FavoriteIcon, type Favourites } from '#/features/catalogue/shared/cards/FavouriteToggle'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'
import { scrolledFromStart } from '#/platform/scrolling'
import { windowSize } from '#/platform/window'

import { PhotoViewer } from './PhotoViewer'
import { VelmoPagination } from './VelmoPagination'
import { VelmoShareProduct } from '../../seller/VelmoShareProduct'

type Props = Favourites & {
  data: Url[]
  item: Product | undefined
  /** The English name of the product's category. */
  category: string | undefined
  isLoading: boolean
}

/** The product's photos with paging. Pressing one opens the full-screen viewer. */
export function VelmoImagesCarousel({ data, item, category, isLoading, ...favourites }: Props) {
  const scrollX = useSharedValue(0)
  const [shown, setShown] = useState(0)
  const [isViewerOpen, setViewerOpen] = useState(false)
  // The category is part of a photo's address. The card's photo comes before it, and would vanish to load once more.
  const [opened] = useState({ url: data[0], category })
  const photos = data.map((url) => ({ url, category: url === opened.url ? opened.category : category }))

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const way = scrolledFromStart(nativeEvent)
    scrollX.set(way)
    setShown(Math.round(way / WIDTH))
  }

  return (
    <View style={styles.frame}>
      <ScrollView
        horizontal
        pagingEnabled
        disableIntervalMomentum
        scrollEnabled={!isLoading && data.length > 1}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
      >
        {photos.map((photo, index) => (
          <PressNativeTouchable
            key={photo.url + index}
            testID="carasoulImage"
            accessibilityLabel={`${translate('productPhotos')} ${index + 1}`}
            android_ripple={null}
            activeOpacity={1}
            onPress={() => setViewerOpen(true)}
            style={styles.page}
          >
            {/* Preloads one photo ahead, not all of them. */}
            {index <= shown + 1 && (
              <Photo
                testID="imgProductSPP"
                {...photo}
                caller={IMAGE_OPTIMIZATION.CALLER.SPP}
                style={styles.photo}
              />
            )}
          </PressNativeTouchable>
        ))}
      </ScrollView>
      <View style={styles.actions}>
        {/* The product's id is unknown until it has loaded. */}
        <View style={{ pointerEvents: item ? 'auto' : 'none' }}>
          <FavoriteIcon id={item?._id ?? ''} {...favourites} />
        </View>
        <VelmoShareProduct item={item} />
      </View>
      {!isLoading && <VelmoPagination data={data} scrollX={scrollX} index={shown} />}
      <PhotoViewer
        photos={photos}
        initialIndex={shown}
        isVisible={isViewerOpen}
        onClose={() => setViewerOpen(false)}
      />
    </View>
  )
}

const { width: WIDTH } = windowSize
const HEIGHT = verticalScale(420)

const styles = StyleSheet.create({
  frame: { height: HEIGHT, backgroundColor: PALETTE.GREY_100 },
  page: { width: WIDTH, height: HEIGHT },
  photo: { width: '100%', height: '100%' },
  actions: {
    position: 'absolute',
    top: 16,
    start: 16,
    end: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
})
