import { type RefObject, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Carousel } from '#/design/Carousel'
import { Images } from '#/design/images'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { platformName } from '#/platform/device'
import { windowSize } from '#/platform/window'

/** Each text in English and Arabic, broken into lines by the slide's width. */
const SLIDES = [
  {
    key: 'stepper1',
    title: ['No Calls', 'بدون إتصالات ولا إزعاج'],
    description: [
      'No phone calls from potential buyers. Our Customer support handles all inquiries',
      'قل وداعًا للمكالمات الغير نهائية من المشتريين يقوم فريق خدمة العملاء بالرد بدلًا منك.',
    ],
  },
  {
    key: 'stepper2',
    title: ['Payment at Your Bank', 'لا تشيل هم الدفع'],
    description: [
      'Receive payments 100% directly to your wallet',
      'فلوسك راح توصلك ١٠٠٪ بأمان إلى محفظة فيلمو',
    ],
  },
  {
    key: 'stepper3',
    title: ['Pickup and shipping handling', 'إدارة عملية الشحن وتوصيل المنتج'],
    description: [
      'Ship the product and leave the rest to us, we guarantee that the product will arrive safely',
      'اشحن المنتج وخلي الباقي علينا، نضمن لك وصول المنتج بكل أمان',
    ],
  },
  {
    key: 'stepper4',
    title: ['High Chance to Sale', 'العديد من المشترين في انتظارك'],
    description: [
      'Your product sells to hundreds of thousands of buyers around the country',
      'منتجك ينباع بسهولة لمئات الآلاف من المشترين من جميع أنحاء البلاد',
    ],
  },
] as const

type Slide = (typeof SLIDES)[number]

const inLanguage = ([english, arabic]: readonly [string, string]) => byLanguage(english, arabic)

const LAST = SLIDES.length - 1

/** What the marketplace does for a seller, in four slides. */
function PopupHassleFreeSelling({
  closePopupHassleFreeSelling,
}: {
  closePopupHassleFreeSelling: () => void
}) {
  const [index, setIndex] = useState(0)
  return (
    <View testID="hassleFreePopup" style={styles.popup}>
      <Image testID="imgHassleFreePopupLogo" source={Images.hasslePriceLogo} style={styles.logo} />
      <Carousel
        data={SLIDES}
        keyOf={({ key }) => key}
        itemWidth={windowSize.width}
        index={index}
        onChange={setIndex}
        hasDots={false}
        style={styles.slides}
        renderItem={(slide) => <BenefitSlide slide={slide} />}
      />
      <View style={styles.footer}>
        <View style={styles.controls}>
          <Arrow stem="Previous" isDisabled={index === 0} onPress={() => setIndex(index - 1)} />
          {SLIDES.map(({ key, title }, place) => (
            <PressNativeTouchable
              key={key}
              accessibilityLabel={inLanguage(title)}
              accessibilityState={{ selected: place === index }}
              hitSlop={{ top: 12, bottom: 12 }}
              onPress={() => setIndex(place)}
              style={styles.dotArea}
            >
              <View testID="iconDot" style={[styles.dot, place === index && styles.currentDot]} />
            </PressNativeTouchable>
          ))}
          <Arrow stem="Next" isDisabled={index === LAST} onPress={() => setIndex(index + 1)} />
        </View>
        <AppButton
          testID="btnIUnderstand"
          title={translate('iUnderstand')}
          onPress={closePopupHassleFreeSelling}
          style={styles.button}
        />
      </View>
    </View>
  )
}

const BenefitSlide = ({ slide: { key, title, description } }: { slide: Slide }) => (
  <View style={styles.slide}>
    <AppText testID="txtHassleFreePopupTitle" size={13} align="center" color={COLORS.primaryBlue}>
      {byLanguage('Simplifying Processes', 'بيع منتجك على فيلمو')}
    </AppText>
    <AppText
      testID="txtHassleFreePopupStepHeader"
      accessibilityRole="header"
      size={22}
      weight="bold"
      align="center"
    >
      {byLanguage('Effortless Selling', 'بكل سهولة وأمان')}
    </AppText>
    <Image testID="imgHassleFreePopupStepIcon" source={Images[key]} style={styles.picture} />
    <AppText testID="txtHassleFreePopupStepSubTitle" size={16} weight="bold" align="center">
      {inLanguage(title)}
    </AppText>
    <AppText testID="txtHassleFreePopupStepDescription" size={13} align="center" color={PALETTE.grey_500}>
      {inLanguage(description)}
    </AppText>
  </View>
)

type ArrowProps = { stem: 'Previous' | 'Next'; isDisabled: boolean; onPress: () => void }

/** The picture points left, which is back in English and on in Arabic. */
const Arrow = ({ stem, isDisabled, onPress }: ArrowProps) => (
  <PressNativeTouchable
    testID={`btn${stem}`}
    accessibilityLabel={translate(stem === 'Next' ? 'next' : 'previous')}
    disabled={isDisabled}
    onPress={onPress}
    style={styles.arrowArea}
  >
    <Image
      testID={`icon${stem}`}
      source={isDisabled ? Images.introSlideInActive : Images.introSlideActive}
      style={[styles.arrow, stem === byLanguage('Next', 'Previous') && styles.turned]}
    />
  </PressNativeTouchable>
)

/** The slides in a sheet, which their button closes. */
export const SellingBenefitsSheet = ({ sheet }: { sheet: RefObject<ModalizeRef | null> }) => (
  <Modalize ref={sheet} modalHeight={platformName === 'android' ? '70%' : '60%'} viewStyles={styles.sheet}>
    <PopupHassleFreeSelling closePopupHassleFreeSelling={() => sheet.current?.close()} />
  </Modalize>
)

const styles = StyleSheet.create({
  // The logo stands over the upper edge.
  sheet: { overflow: 'visible', backgroundColor: PALETTE.GREY_100 },
  popup: { flex: 1, alignItems: 'center' },
  logo: { width: 68, height: 68, marginTop: -30, resizeMode: 'contain' },
  slides: { flex: 1, width: '100%', paddingTop: verticalScale(28) },
  slide: {
    alignItems: 'center',
    gap: verticalScale(8),
    paddingHorizontal: horizontalScale(32),
  },
  picture: { width: 167, height: 152, marginVertical: verticalScale(8), resizeMode: 'contain' },
  footer: { width: '80%', gap: verticalScale(8), paddingBottom: verticalScale(20) },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  arrowArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 24, height: 24, resizeMode: 'contain' },
  turned: { transform: [{ rotate: '180deg' }] },
  dotArea: { padding: 7 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: PALETTE.GREY_200 },
  currentDot: { backgroundColor: COLORS.primaryBlue },
  button: { width: '100%' },
})
