import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { AppText } from '#/design/AppText'
import { Carousel } from '#/design/Carousel'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { ScrollView } from '#/platform/lists'
import { windowSize } from '#/platform/window'

import { useWalkthroughPreference } from '../walkthrough/preference'
import { Arrow, PageMarks } from '../walkthrough/Walkthrough'

/** The coloured piece of a heading stands before or after the rest. */
const slides = () => [
  {
    key: 'stepper1',
    image: Images.walkThrought_2,
    before: byLanguage('Ship ', 'اشحن '),
    heading: byLanguage('your device\nwithin 24hrs.', 'جهازك خلال\n٢٤ ساعة.'),
    after: '',
    hint: byLanguage(
      'After your device has been sold, ship it for free within 24hrs.',
      'بعد بيع جهازك، اشحنه مجاناً خلال ٢٤ ساعة.',
    ),
  },
  {
    key: 'stepper2',
    image: Images.walkThrought_3,
    before: '',
    heading: byLanguage('Receive payment\n', 'استلم المبلغ\n'),
    after: byLanguage('after verification.', 'بعد التحقق.'),
    hint: byLanguage(
      'You will receive your payment after the buyer verifies device conditions.',
      'ستستلم المبلغ بعد أن يتحقق المشتري من حالة الجهاز.',
    ),
  },
]

/** What follows a sale, in two slides. */
export function PostWalkThrought() {
  const [page, setPage] = useState(0)
  const { isSeen, remember } = useWalkthroughPreference('skip_post_listing')

  function openProductDetails() {
    navigate('MySalesScreen')
    remember()
  }

  return (
    <Screen testID="screenPostWalkThrought" isFixed background={COLORS.viewBgGray}>
      <PressNativeTouchable testID="btnHelp" onPress={() => sendWhatsApp()} style={styles.help}>
        <Image source={Images.questionIcon} style={styles.icon} />
        <AppText size={18} weight="bold" color={COLORS.primaryBlue}>
          {translate('callUsWalkThrought').trim()}
        </AppText>
      </PressNativeTouchable>
      <Carousel
        data={slides()}
        keyOf={({ key }) => key}
        itemWidth={windowSize.width}
        index={page}
        onChange={setPage}
        hasDots={false}
        style={styles.slides}
        renderItem={({ image, before, heading, after, hint }) => (
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.slide}>
            <Image source={image} style={styles.picture} />
            <AppText accessibilityRole="header" size={34} weight="medium">
              <Coloured>{before}</Coloured>
              {heading}
              <Coloured>{after}</Coloured>
            </AppText>
            <AppText size={18} weight="medium">
              {hint}
            </AppText>
          </ScrollView>
        )}
      />
      <View style={styles.marks}>
        <PageMarks page={page} setPage={setPage} />
      </View>
      <View style={styles.controls}>
        {page === 1 || isSeen ? (
          <PressNativeTouchable testID="btnLeave" onPress={openProductDetails} style={styles.leave}>
            <AppText size={18} weight="bold" color={COLORS.white}>
              {translate(page === 1 ? 'finish' : 'skip')}
            </AppText>
          </PressNativeTouchable>
        ) : (
          <View />
        )}
        {page === 0 && <Arrow testID="Next" label={translate('next')} onPress={() => setPage(1)} />}
      </View>
    </Screen>
  )
}

const Coloured = ({ children }: { children: string }) => (
  <AppText size={34} weight="medium" color={TEAL}>
    {children}
  </AppText>
)

/** Darker than the palette's sky blue, which is hard to read on white. */
const TEAL = '#0F8A8A'

const styles = StyleSheet.create({
  help: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(20),
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  slides: { flex: 1 },
  slide: { gap: verticalScale(10), paddingHorizontal: horizontalScale(30) },
  picture: { width: '100%', height: windowSize.height * 0.38, resizeMode: 'contain' },
  marks: { alignItems: 'center' },
  controls: {
    minHeight: verticalScale(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  leave: {
    width: horizontalScale(174),
    height: verticalScale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopEndRadius: 25,
    borderBottomEndRadius: 25,
    backgroundColor: COLORS.primaryBlue,
  },
})
