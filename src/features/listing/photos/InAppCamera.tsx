import { type ComponentType, useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Overlay } from '#/design/Overlay'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { CameraPreviewProps, CameraRef } from '#/platform/CameraPreview'
import type { LocalFile } from '#/platform/filePart'
import type { Picked } from '#/platform/photos'
import { windowSize } from '#/platform/window'

import { type PhotoList, SLOTS } from './slots'
import { showFailure } from './usePhotos'

type Props = {
  Preview: ComponentType<CameraPreviewProps>
  photos: PhotoList
  /** Resolves with the photo as the listing has it, if it took it. */
  onCapture: (photo: Picked) => Promise<LocalFile | undefined>
  onRetake: (photo: LocalFile) => void
  onClose: () => void
}

export const InAppCamera = ({ isVisible, ...camera }: Props & { isVisible: boolean }) => (
  <Overlay isVisible={isVisible} duration={250} backdrop="rgba(0, 0, 0, 0.1)" onBack={camera.onClose}>
    <Camera {...camera} />
  </Overlay>
)

/** Takes one photo after the other, with a tip for each. */
function Camera({ Preview, photos, onCapture, onRetake, onClose }: Props) {
  const camera = useRef<CameraRef>(null)
  const [captured, setCaptured] = useState<LocalFile>()
  const reviewed = captured && photos.includes(captured) ? captured : undefined
  const slot = reviewed ? photos.indexOf(reviewed) : photos.length

  async function capture() {
    const photo = await camera.current?.capture().catch(showFailure)
    if (photo) setCaptured(await onCapture(photo))
  }

  function fail(error: Error) {
    showFailure(error)
    // It starts anew when it is opened again.
    onClose()
  }

  return (
    <View style={styles.screen}>
      <View style={styles.head}>
        <PressNativeTouchable
          testID="closeView"
          accessibilityLabel={translate('close')}
          onPress={onClose}
          style={styles.close}
        >
          <Image source={Images.iconClose} style={styles.closeIcon} />
        </PressNativeTouchable>
        <AppText color={COLORS.white}>{`${Math.min(slot + 1, SLOTS)} / ${SLOTS}`}</AppText>
      </View>
      <View style={styles.view}>
        {reviewed ? (
          <AppImage source={reviewed.uri} contentFit="contain" style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Preview ref={camera} onMountError={fail} style={StyleSheet.absoluteFill} />
            <Image source={Images.cameraLayout} style={styles.layout} />
          </>
        )}
      </View>
      <Tip slot={slot} />
      {reviewed ? (
        <View style={styles.controls}>
          <PressNativeTouchable
            testID="btnConfirmCapture"
            accessibilityLabel={translate('done')}
            onPress={() => setCaptured(undefined)}
          >
            <Image source={Images.saveImage} style={styles.capture} />
          </PressNativeTouchable>
          <PressNativeTouchable testID="btnRetake" onPress={() => onRetake(reviewed)} style={styles.retake}>
            <AppText color={COLORS.white}>{translate('retake')}</AppText>
          </PressNativeTouchable>
        </View>
      ) : (
        <PressNativeTouchable
          testID="btnCapture"
          accessibilityLabel={translate('takePhoto')}
          disabled={slot >= SLOTS}
          onPress={capture}
          style={styles.controls}
        >
          <Image source={Images.capture} style={styles.capture} />
        </PressNativeTouchable>
      )}
    </View>
  )
}

/** Front, back, then whatever else there is to see. */
function Tip({ slot }: { slot: number }) {
  const tips = [
    {
      image: Images.illustrationOne,
      title: translate('illustration.front.title'),
      description: translate('illustration.front.description'),
    },
    {
      image: Images.illustrationTwo,
      title: translate('illustration.back.title'),
      description: translate('illustration.back.description'),
    },
    {
      image: slot === 2 ? Images.illustrationThree : Images.illustrationFour,
      title: translate('illustration.diverse.title'),
      description: translate('illustration.diverse.description'),
    },
  ]
  const tip = tips[Math.min(slot, tips.length - 1)]!
  return (
    <View style={styles.tip}>
      <Image source={tip.image} style={styles.tipImage} />
      <View style={styles.tipText}>
        <AppText weight="semi_bold" color={COLORS.white}>
          {tip.title}
        </AppText>
        <AppText size={12} color={COLORS.white}>
          {tip.description}
        </AppText>
      </View>
    </View>
  )
}

const SIDE = Math.min(400, windowSize.width)

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: COLORS.black },
  head: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: horizontalScale(20),
    paddingTop: verticalScale(50),
  },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: 24, height: 24, tintColor: COLORS.white },
  // A square, smaller where the controls need the room.
  view: { height: SIDE, aspectRatio: 1, flexShrink: 1, marginVertical: verticalScale(16) },
  layout: { width: '100%', height: '100%', resizeMode: 'contain' },
  controls: { alignItems: 'center', marginTop: 'auto', marginBottom: verticalScale(40) },
  capture: { width: 100, height: 100, resizeMode: 'contain' },
  retake: { minWidth: 88, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  tip: { width: '90%', flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  tipImage: { width: 56, height: 56, resizeMode: 'contain' },
  tipText: { flex: 1 },
})
