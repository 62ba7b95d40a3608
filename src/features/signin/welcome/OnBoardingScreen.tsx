import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { ICONS, PressedIcon } from '#/design/AppIcon'
import { Carousel } from '#/design/Carousel'
import { COLORS, FONTS, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { crash } from '#/platform/crash'
import { asyncWrite } from '#/platform/storage'
import { windowSize } from '#/platform/window'

import { Scene } from './Scene'
import { type Slide, SLIDES } from './slides'

const LAST = SLIDES.length - 1

const SlideScene = ({ slide: { image, title, description }, number }: { slide: Slide; number: number }) => (
  <Scene
    image={image}
    title={title}
    description={description}
    testIDs={{ title: `sliderItemTitle${number}`, description: `sliderItemDescription${number}` }}
  />
)

/** The slides of a first run. Skipped or seen to the end, they never come back. */
export function OnBoardingScreen() {
  const [index, setIndex] = useState(0)

  function skip() {
    navigate('Home')
    void asyncWrite('notFirstTimeUser', true)
    crash.log(MixpanelParams.Skip_Onboarding)
  }

  function finish() {
    navigate('WelcomeScreen')
    void asyncWrite('notFirstTimeUser', true)
    crash.log(MixpanelParams.Complete_Onboarding)
  }

  return (
    <View testID="screenOnboarding" style={styles.screen}>
      <Carousel
        data={SLIDES}
        renderItem={(slide, place) => <SlideScene slide={slide} number={place + 1} />}
        itemWidth={windowSize.width}
        index={index}
        onChange={setIndex}
        dots={{ dotStyle: styles.dot, currentStyle: styles.current }}
        style={styles.slides}
      />
      <View style={styles.controls}>
        {index > 0 ? (
          <PressedIcon
            testID="btnPrevious"
            accessibilityLabel={translate('back')}
            name={ICONS.arrowLeft}
            size={25}
            onPress={() => setIndex(index - 1)}
            containerStyle={styles.previous}
          />
        ) : (
          <AppButton
            testID="btnSkip"
            title={translate('skip')}
            onPress={skip}
            style={styles.skip}
            titleStyle={styles.skipTitle}
          />
        )}
        <AppButton
          testID={index < LAST ? 'btnNext' : 'btnDone'}
          title={translate(index < LAST ? 'next' : 'done')}
          onPress={index < LAST ? () => setIndex(index + 1) : finish}
          style={styles.next}
          titleStyle={styles.nextTitle}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  slides: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.dot },
  current: { width: 24, backgroundColor: COLORS.primaryBlue },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: verticalScale(24),
  },
  skip: { width: 100, borderRadius: 0, backgroundColor: PALETTE.WHITE },
  skipTitle: { color: PALETTE.BLACK },
  previous: { width: 100, height: verticalScale(50) },
  next: {
    width: 100,
    borderRadius: 0,
    borderTopStartRadius: 50,
    borderBottomStartRadius: 50,
  },
  nextTitle: { ...FONTS.bold, fontSize: normalizeFontSize(15) },
})
