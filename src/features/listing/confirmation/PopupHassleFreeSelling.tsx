import { useRef, useState } from 'react'
import {
  Image,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'
import { scrolledFromStart, scrollTarget } from '#/platform/scrolling'
import { windowSize } from '#/platform/window'

const WIDTH = windowSize.width

const slides = () => [
  {
    image: Images.stepper1,
    title: byLanguage('No Calls', 'بدون إتصالات ولا إزعاج'),
    description: byLanguage(
      'No phone calls from potential buyers. Our\nCustomer support handles all inquiries',
      'قل وداعًا للمكالمات الغير نهائية من المشتريين\nيقوم فريق خدمة العملاء بالرد بدلًا منك.',
    ),
  },
  {
    image: Images.stepper2,
    title: byLanguage('Payment at Your Bank', 'لا تشيل هم الدفع'),
    description: byLanguage(
      'Receive payments 100% directly to your\nwallet',
      'فلوسك راح توصلك ١٠٠٪ بأمان إلى محفظة\nفيلمو',
    ),
  },
  {
    image: Images.stepper3,
    title: byLanguage('Pickup and shipping handling', 'إدارة عملية الشحن وتوصيل المنتج'),
    description: byLanguage(
      'Ship the product and leave the rest to us, we\nguarantee that the product will arrive safely',
      'اشحن المنتج وخلي الباقي علينا، نضمن لك وصول\nالمنتج بكل أمان',
    ),
  },
  {
    image: Images.stepper4,
    title: byLanguage('High Chance to Sale', 'العديد من المشترين في انتظارك'),
    description: byLanguage(
      'Your product sells to hundreds of thousands\nof buyers around KSA',
      'منتجك ينباع بسهولة لمئات الآلاف من المشترين\nمن جميع أنحاء المملكة',
    ),
  },
]

/** What the marketplace does for a seller. Stands in a sheet, which its owner closes. */
export function PopupHassleFreeSelling({
  closePopupHassleFreeSelling,
}: {
  closePopupHassleFreeSelling: () => void
}) {
  const [index, setIndex] = useState(0)
  const row = useRef<ScrollView>(null)
  const all = slides()

  function show(next: number) {
    const x = scrollTarget(next * WIDTH, { visible: WIDTH, whole: all.length * WIDTH })
    row.current?.scrollTo({ x, animated: true })
    setIndex(next)
  }

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIndex(Math.round(scrolledFromStart(nativeEvent) / WIDTH))

  return (
    <View testID="hassleFreePopup" style={styles.popup}>
      <Image testID="imgHassleFreePopupLogo" source={Images.hasslePriceLogo} style={styles.logo} />
      <ScrollView
        ref={row}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        onMomentumScrollEnd={follow}
        style={styles.row}
      >
        {all.map(({ image, title, description }) => (
          <View key={title} style={styles.slide}>
            <AppText testID="txtHassleFreePopupTitle" size={13} color={COLORS.primaryBlue}>
              {byLanguage('Simplifying Processes', 'بيع منتجك على فيلمو')}
            </AppText>
            <AppText testID="txtHassleFreePopupStepHeader" size={20} weight="bold">
              {byLanguage('Effortless Selling', 'بكل سهولة وأمان')}
            </AppText>
            <Image testID="imgHassleFreePopupStepIcon" source={image} style={styles.image} />
            <AppText testID="txtHassleFreePopupStepSubTitle" size={16} weight="bold" align="center">
              {title}
            </AppText>
            <AppText
              testID="txtHassleFreePopupStepDescription"
              size={13}
              align="center"
              color={PALETTE.grey_600}
            >
              {description}
            </AppText>
          </View>
        ))}
      </ScrollView>
      <View style={styles.controls}>
        <Arrow testID="Previous" isOn={index > 0} isBack onPress={() => show(index - 1)} />
        {all.map(({ title }, place) => (
          <PressNativeTouchable
            key={title}
            testID="iconDot"
            accessibilityLabel={title}
            accessibilityState={{ selected: place === index }}
            hitSlop={14}
            onPress={() => show(place)}
            style={[styles.dot, place === index && styles.currentDot]}
          />
        ))}
        <Arrow testID="Next" isOn={index < all.length - 1} onPress={() => show(index + 1)} />
      </View>
      <AppButton
        testID="btnIUnderstand"
        title={translate('iUnderstand')}
        onPress={closePopupHassleFreeSelling}
      />
    </View>
  )
}

type ArrowProps = { testID: string; isOn: boolean; isBack?: boolean; onPress: () => void }

const Arrow = ({ testID, isOn, isBack = false, onPress }: ArrowProps) => (
  <PressNativeTouchable
    testID={`btn${testID}`}
    accessibilityLabel={translate(isBack ? 'previous' : 'next')}
    disabled={!isOn}
    onPress={onPress}
    style={styles.arrow}
  >
    <Image
      testID={`icon${testID}`}
      source={isOn ? Images.introSlideActive : Images.introSlideInActive}
      style={[styles.arrowImage, isBack === isRTL && styles.turned]}
    />
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  popup: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: verticalScale(16),
    backgroundColor: PALETTE.GREY_100,
  },
  logo: { width: 56, height: 56, resizeMode: 'contain' },
  row: { flexGrow: 1, width: WIDTH },
  slide: { width: WIDTH, alignItems: 'center', gap: verticalScale(6), paddingHorizontal: 20 },
  image: { width: 167, height: 152, resizeMode: 'contain' },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: verticalScale(10) },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrowImage: { width: 24, height: 24, resizeMode: 'contain' },
  turned: { transform: [{ rotate: '180deg' }] },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.border },
  currentDot: { backgroundColor: COLORS.primaryBlue },
})
