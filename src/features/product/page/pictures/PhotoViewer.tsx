import { useRef, useState } from 'react'
import { type ImageRequireSource, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { Gallery, type GalleryRefType } from 'react-native-zoom-toolkit'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Url } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Overlay } from '#/design/Overlay'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'
import { windowSize } from '#/platform/window'

type PhotosProps = {
  photos: { url: Url; category: string | undefined }[]
  initialIndex: number
  onClose: () => void
}

/** Full-screen photos with pinch zoom. Swiping down closes the viewer. */
export const PhotoViewer = ({ isVisible, ...props }: PhotosProps & { isVisible: boolean }) => (
  <Overlay
    isVisible={isVisible}
    duration={200}
    backdrop={COLORS.rgbaBlack(0.8)}
    onBack={props.onClose}
    accessibilityLabel={translate('productPhotos')}
  >
    <Photos {...props} />
  </Overlay>
)

function Photos({ photos, initialIndex, onClose }: PhotosProps) {
  const { top, bottom } = useSafeAreaInsets()
  const gallery = useRef<GalleryRefType>(null)
  const [shown, setShown] = useState(initialIndex)
  const last = photos.length - 1

  const closeUnzoomed = () => {
    if ((gallery.current?.getState().scale ?? 1) <= 1) onClose()
  }

  return (
    <>
      <Gallery
        ref={gallery}
        data={photos}
        keyExtractor={({ url }, index) => url + index}
        initialIndex={initialIndex}
        rtl={isRTL}
        tapOnEdgeToItem={false}
        onIndexChange={setShown}
        // The gallery reports a downward swipe as one of three events, depending on its speed and the platform.
        onSwipe={(direction) => direction === 'down' && closeUnzoomed()}
        onPanEnd={({ translationY }) => translationY > FAR_DOWN && closeUnzoomed()}
        onVerticalPull={({ translateY, released }) => {
          'worklet'
          if (released && translateY > FAR_DOWN) scheduleOnRN(onClose)
        }}
        renderItem={(photo) => (
          <Photo
            {...photo}
            caller={IMAGE_OPTIMIZATION.CALLER.SPP}
            contentFit="contain"
            style={styles.photo}
          />
        )}
      />
      <PressNativeTouchable
        accessibilityLabel={translate('close')}
        onPress={onClose}
        style={[styles.close, { top: top + verticalScale(16) }]}
      >
        <AppImage source={Images.iconClose} contentFit="contain" style={styles.closeIcon} />
      </PressNativeTouchable>
      <View style={[styles.footer, { bottom: bottom + verticalScale(24) }]}>
        <Step
          title={translate('previous')}
          icon={Images.iconPrev}
          onPress={() => gallery.current?.setIndex(shown === 0 ? last : shown - 1)}
        />
        <AppText size={16} weight="medium" color={PALETTE.WHITE}>
          {`${shown + 1} of ${photos.length}`}
        </AppText>
        <Step
          title={translate('next')}
          icon={Images.iconNext}
          testID="btnPagination"
          onPress={() => gallery.current?.setIndex(shown === last ? 0 : shown + 1)}
        />
      </View>
    </>
  )
}

type StepProps = { title: string; icon: ImageRequireSource; testID?: string; onPress: () => void }

const Step = ({ title, icon, testID, onPress }: StepProps) => (
  <PressNativeTouchable
    testID={testID}
    accessibilityLabel={title}
    takesQuickTaps
    onPress={onPress}
    style={styles.step}
  >
    <AppImage source={icon} contentFit="contain" style={styles.stepIcon} />
  </PressNativeTouchable>
)

const FAR_DOWN = verticalScale(60)

const styles = StyleSheet.create({
  photo: { width: windowSize.width, height: windowSize.height },
  close: {
    position: 'absolute',
    end: 16,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: PALETTE.WHITE,
  },
  closeIcon: { width: horizontalScale(30), height: horizontalScale(30) },
  footer: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(16),
    borderRadius: 22,
    backgroundColor: COLORS.rgbaBlack(0.6),
  },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // The arrows are drawn for left-to-right layouts.
  stepIcon: {
    width: horizontalScale(32),
    height: horizontalScale(32),
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
})
