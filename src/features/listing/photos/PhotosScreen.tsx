import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import useLatestCallback from 'use-latest-callback'

import { MixpanelParams, SMART_LOCK_EVENTS } from '#/constants/events'
import { updateSelling } from '#/data/actions'
import type { Selling } from '#/data/selling'
import { useDispatch, useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useLatestPress } from '#/navigation/useLatestPress'
import { mixpanel } from '#/platform/analytics'
import { CameraPreview } from '#/platform/CameraPreview'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'
import type { LocalFile } from '#/platform/filePart'
import { sessionRecording } from '#/platform/sessionRecording'

import { categoryPictures } from './categoryPictures'
import { InAppCamera } from './InAppCamera'
import { MethodSheet } from './MethodSheet'
import { PhotoCard } from './PhotoCard'
import { LEAST, SLOTS } from './slots'
import { TakePhoto } from './TakePhoto'
import { useMethods } from './useMethods'
import { usePhotos } from './usePhotos'
import { useSellerProfile } from '../data/seller'
import { ListingStep, Step, Title } from '../kit/ListingStep'
import { priceStepOf } from '../kit/priceStep'
import { reportStep } from '../kit/report'
import { showTradeInUI } from '../tradein/gate'

/** The photos of the device, and with which price screen the listing goes on. */
export function Photos() {
  const press = useLatestPress()
  const dispatch = useDispatch()
  const { category_name, model, capacity, isBiddingProduct } = useParam('selling')
  const { profile } = useSellerProfile()
  const modelId = model?._id ?? ''
  const { photos, awaited, ...source } = usePhotos()
  const { isBiddingAllowed, canTradeIn, isNullPriceRange } = useMethods(modelId, capacity?.id ?? '')
  const isBidding = Boolean(isBiddingProduct) && isBiddingAllowed && !isNullPriceRange
  const [isLeaving, setLeaving] = useState(false)
  const [isCameraOpen, setCameraOpen] = useState(false)
  const sourceSheet = useRef<ModalizeRef>(null)
  const methodSheet = useRef<ModalizeRef>(null)
  const { banner, example } = categoryPictures(category_name)

  const open = useLatestCallback((isTradeIn: boolean) => {
    // The seller may have deleted photos while the position was read.
    if (photos.length < LEAST) return
    const way: Selling = {
      isBiddingProduct: isBidding,
      isCategoryHavePriceRange: isNullPriceRange,
      isTradeInOffered: isTradeIn,
    }
    dispatch(updateSelling(way))
    navigate(isTradeIn ? 'DeviceTradeIns' : priceStepOf(way))
    mixpanel.track(MixpanelParams.Selected_Next_Photos)
  })

  async function leave() {
    if (isLeaving) return
    const isLatest = press()
    setLeaving(true)
    if (!isNullPriceRange) {
      trackEvent(isBidding ? 'Seller Chose Bidding' : 'Seller Chose Direct Sale', {})
    }
    const isTradeIn = canTradeIn && (await showTradeInUI(profile, modelId))
    if (isLatest()) open(isTradeIn)
    setLeaving(false)
  }

  function goOn() {
    if (isNullPriceRange) return leave()
    methodSheet.current?.open()
    trackEvent('Uploaded Listing Images', {})
    sessionRecording.trackEvent(SMART_LOCK_EVENTS.SUBMITTED_PICTURED_APP)
  }

  async function openCamera() {
    const isLatest = press()
    if ((await source.mayCapture()) && isLatest()) setCameraOpen(true)
  }

  function askForSource() {
    sourceSheet.current?.open()
    reportStep(MixpanelParams.Upload_Photos_Listing, {})
  }

  function remove(photo: LocalFile) {
    source.remove(photo)
    crash.log(`${MixpanelParams.Delete_Photos_Listing} data: ${JSON.stringify({ name: photo.name })}`)
  }

  return (
    <ListingStep
      testID="screenSellNowDevicePhotos"
      title={translate('devicePhoto')}
      stage={3}
      style={styles.content}
      next={{ disabled: photos.length < LEAST || awaited > 0, loading: isLeaving, onNext: goOn }}
      sheets={
        <>
          <Modalize ref={sourceSheet} modalHeight="30%">
            <TakePhoto
              onTakePhoto={() =>
                sourceSheet.current?.close(() => void (CameraPreview ? openCamera() : source.addFromCamera()))
              }
              onOpenLibrary={() => {
                // A browser opens its file dialog only in answer to the press itself.
                void source.addFromLibrary()
                sourceSheet.current?.close()
              }}
            />
          </Modalize>
          <MethodSheet
            ref={methodSheet}
            method={isBidding ? 'Bidding' : 'Direct'}
            isBiddingAllowed={isBiddingAllowed}
            onChoose={(method) => dispatch(updateSelling({ isBiddingProduct: method === 'Bidding' }))}
            onClose={() => methodSheet.current?.close()}
            onNext={() => methodSheet.current?.close(() => void leave())}
          />
          {CameraPreview && (
            <InAppCamera
              Preview={CameraPreview}
              isVisible={isCameraOpen}
              photos={photos}
              onCapture={source.addCaptured}
              onRetake={source.remove}
              onClose={() => setCameraOpen(false)}
            />
          )}
        </>
      }
    >
      <View testID="scrollViewDevicePhoto" style={styles.body}>
        {banner && <AppImage testID="imgBanner" source={banner} contentFit="contain" style={styles.banner} />}
        <Step step={3} />
        <Title title={translate('uploadPhoto')} />
        <AppText testID="txtMinPhotoInstructions" size={12}>
          {translate('minPhoto')}
        </AppText>
        <View style={styles.grid}>
          {Array.from({ length: SLOTS }, (_, index) => (
            <PhotoCard
              key={photos[index]?.uri ?? index}
              photo={photos[index]}
              index={index}
              isAwaited={index < photos.length + awaited}
              capturable={index === photos.length && !awaited}
              example={example}
              onPress={askForSource}
              onDelete={remove}
            />
          ))}
        </View>
      </View>
    </ListingStep>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(24) },
  body: { gap: verticalScale(8) },
  banner: { width: '100%', aspectRatio: 343 / 116 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: verticalScale(12),
    marginTop: verticalScale(8),
  },
})
