/*
 * Shows a product's photos in a carousel that turns by itself. The index lives in one state that
 * both the timer and the user's swipes set, and each change starts a new wait.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Url } from '#/data/records'
import { Carousel } from '#/design/Carousel'
import { Images } from '#/design/images'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { windowSize } from '#/platform/window'

import { Card, CardTitle, Line } from './Card'

/**
 * Without photos the card keeps its title and leaves the carousel out.
 */
export const PhotosCard = ({ photos }: { photos: Url[] }) => (
  <Card testID="sectionProductPhotos">
    <CardTitle icon={Images.IconCamera} title={translate('productPhotos')} />
    <Line />
    {photos.length > 0 && <CarouselCustom data={photos} />}
  </Card>
)

/**
 * Milliseconds that a photo stays before the next one.
 */
const INTERVAL = 3000
/** The window without the margins of the page and of the card. */
const WIDTH = windowSize.width - horizontalScale(64)

/** Photos that move on by themselves, and from the last to the first. */
function CarouselCustom({ data }: { data: Url[] }) {
  const [index, setIndex] = useState(0)
  const isFocused = useIsFocused()

  useEffect(() => {
    // No timer runs while another screen covers this one, or when there is no second photo to move
    // to.
    if (!isFocused || data.length < 2) return
    // With 5 photos, index 4 gives (4 + 1) % 5 = 0, the first one again.
    const timer = setTimeout(() => setIndex((index + 1) % data.length), INTERVAL)
    // A swipe changes the index, which clears the old timer; the chosen photo gets its full time.
    return () => clearTimeout(timer)
  }, [index, data.length, isFocused])

  return (
    <Carousel
      data={data}
      itemWidth={WIDTH}
      index={index}
      onChange={setIndex}
      renderItem={(url) => (
        <Photo url={url} caller={IMAGE_OPTIMIZATION.CALLER.SPP} contentFit="contain" style={styles.photo} />
      )}
    />
  )
}

const styles = StyleSheet.create({ photo: { width: '100%', height: verticalScale(220) } })
