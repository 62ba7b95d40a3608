import { type RefObject, useRef, useState } from 'react'
import {
  Image,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'

import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import type { ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { isRTL } from '#/platform/direction'
import { openURL } from '#/platform/linking'
import { ScrollView, type ScrollViewRef } from '#/platform/lists'
import { scrolledFromStart, scrollTarget } from '#/platform/scrolling'
import { windowSize } from '#/platform/window'

import type { ClassicSlide, NewSlide } from './listingTexts'

const WIDTH = windowSize.width

type Props = { onFinalNext: () => void } & (
  | { isNew: true; entries: readonly NewSlide[]; showSkip?: boolean }
  | {
      isNew?: false
      entries: readonly ClassicSlide[]
      /** Closed by the last "Next". */
      modalRef?: RefObject<ModalizeRef | null>
      nextTitle?: string
    }
)

/** A short series of instructions, one at a time, inside a sheet. */
export function InstructionModal(props: Props) {
  const { entries, onFinalNext } = props
  const [index, setIndex] = useState(0)
  const slides = useRef<ScrollViewRef>(null)
  const last = entries.length - 1

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIndex(Math.round(scrolledFromStart(nativeEvent) / WIDTH))

  function show(next: number) {
    const x = scrollTarget(next * WIDTH, { visible: WIDTH, whole: entries.length * WIDTH })
    slides.current?.scrollTo({ x, animated: true })
    setIndex(next)
  }

  function goOn() {
    if (index < last) return show(index + 1)
    if (!props.isNew) props.modalRef?.current?.close()
    onFinalNext()
  }

  const goBack = () => show(Math.max(0, index - 1))

  return (
    <View style={props.isNew && styles.full}>
      <ScrollView
        ref={slides}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        onMomentumScrollEnd={follow}
        style={props.isNew && styles.full}
      >
        {props.isNew
          ? props.entries.map((item, place) => (
              <NewInstructionSlide key={item.title1} item={item} index={place} />
            ))
          : props.entries.map((data, place) => (
              <SliderEntry key={data.title} data={data} index={place} total={entries.length} />
            ))}
      </ScrollView>
      <View style={[styles.controls, props.isNew && styles.newControls]}>
        {props.isNew ? (
          <StartControl index={index} showSkip={props.showSkip} onSkip={onFinalNext} onBack={goBack} />
        ) : (
          <PressNativeTouchable onPress={goBack} disabled={index === 0} style={styles.control}>
            {index > 0 && <AppText>{translate('previous')}</AppText>}
          </PressNativeTouchable>
        )}
        <View style={styles.dots}>
          {entries.map((_, place) => (
            <View key={place} style={place === index ? styles.currentDot : styles.dot} />
          ))}
        </View>
        {props.isNew ? (
          <PressNativeTouchable
            accessibilityLabel={translate(index < last ? 'next' : 'finish')}
            hitSlop={{ top: 10, bottom: 10 }}
            onPress={goOn}
            style={styles.control}
          >
            {index < last ? (
              <AppIcon name={ICONS.arrowRight} size={20} color={COLORS.primaryBlue} />
            ) : (
              <AppText weight="bold" color={COLORS.primaryBlue}>
                {translate('finish')}
              </AppText>
            )}
          </PressNativeTouchable>
        ) : (
          <PressNativeTouchable onPress={goOn} style={[styles.control, styles.next]}>
            <AppText weight="bold" color={COLORS.white}>
              {index < last ? translate('next') : props.nextTitle || translate('letsSell')}
            </AppText>
          </PressNativeTouchable>
        )}
      </View>
    </View>
  )
}

type StartProps = { index: number; showSkip?: boolean; onSkip: () => void; onBack: () => void }

function StartControl({ index, showSkip, onSkip, onBack }: StartProps) {
  if (index === 0 && !showSkip) return <View style={styles.control} />
  return (
    <PressNativeTouchable
      accessibilityLabel={translate(index === 0 ? 'skip' : 'previous')}
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={index === 0 ? onSkip : onBack}
      style={styles.control}
    >
      {index === 0 ? (
        <AppText>{translate('skip')}</AppText>
      ) : (
        <AppIcon name={ICONS.arrowLeft} size={20} color={COLORS.primaryBlue} />
      )}
    </PressNativeTouchable>
  )
}

const SliderEntry = ({ data, index, total }: { data: ClassicSlide; index: number; total: number }) => (
  <View style={styles.slide}>
    <AppText accessibilityRole="header" size={18} weight="bold" align="center">
      {data.title}
    </AppText>
    <AppText color={PALETTE.grey_500}>{`${index + 1}/${total}`}</AppText>
    <Image source={data.illustration} style={styles.illustration} />
    <AppText align="center" style={styles.subtitle}>
      {data.subtitle}
    </AppText>
  </View>
)

const openHelp = () => openURL(config.VELMO_WHATSAPP ?? '').catch(crash.recordError)

function NewInstructionSlide({ item, index }: { item: NewSlide; index: number }) {
  const [height, setHeight] = useState(0)
  const isThird = index === 2
  return (
    <View
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)}
      style={[styles.slide, styles.full]}
    >
      <View style={[styles.panel, { height: height * 0.65 }]} />
      <PressNativeTouchable onPress={openHelp} style={styles.help}>
        <AppText weight="medium" color={COLORS.primaryBlue}>
          {translate('needHelp')}
        </AppText>
      </PressNativeTouchable>
      <Image source={item.illustration} style={isThird ? styles.thirdPicture : styles.picture} />
      <View style={!isThird && styles.overlapping}>
        <AppText accessibilityRole="header" size={22} weight="bold" align="center">
          {item.title1}
        </AppText>
        <AppText size={22} weight="bold" align="center" color={COLORS.secondaryGreen}>
          {item.title2}
        </AppText>
        <AppText align="center">{item.subtitle1}</AppText>
        <AppText align="center">{item.subtitle2}</AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  slide: { width: WIDTH, alignItems: 'center', gap: verticalScale(10), paddingTop: verticalScale(24) },
  illustration: { width: WIDTH * 0.8, height: windowSize.height / 3, resizeMode: 'contain' },
  subtitle: { width: WIDTH * 0.8 },
  panel: { position: 'absolute', top: 0, width: WIDTH, backgroundColor: COLORS.aliceBlue },
  help: {
    minHeight: 44,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(20),
  },
  picture: { width: WIDTH, height: windowSize.height * 0.5, resizeMode: 'contain' },
  thirdPicture: {
    width: WIDTH * 0.8,
    height: windowSize.height * 0.45,
    alignSelf: isRTL ? 'flex-start' : 'flex-end',
    resizeMode: 'contain',
  },
  overlapping: { marginTop: -verticalScale(40) },
  controls: {
    width: WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: verticalScale(16),
  },
  newControls: { paddingBottom: verticalScale(windowSize.height <= 700 ? 24 : 36) },
  control: { width: WIDTH * 0.3, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  next: {
    borderTopStartRadius: 30,
    borderBottomStartRadius: 30,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  dots: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderWidth: 1, borderRadius: 4, borderColor: COLORS.primaryBlue },
  currentDot: { width: 20, height: 8, borderRadius: 4, backgroundColor: COLORS.primaryBlue },
})
