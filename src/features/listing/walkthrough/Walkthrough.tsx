/*
 * Lays out a two-page introduction whose cards and ending come from the caller. The page number is
 * the only state: it picks the cards to show, the controls at the foot and the highlighted mark.
 * The arrows and marks change it, while Skip on the first page and Finish on the second both call
 * onFinish and leave the page as it is. PageMarks and Arrow are exported and take what they need
 * through props, so they also work outside this screen.
 */
import { useState } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'
import { ScrollView } from '#/platform/lists'
import { windowSize } from '#/platform/window'

/**
 * Spread whole into Card, with stem doubling as the React key. Two cards on one page must not
 * share a stem, or both their keys and their test identifiers would clash.
 */
export type WalkthroughCard = {
  /** Stem of the test identifiers. */
  stem: string
  image: ImageSourcePropType
  /** Two lines of heading, two of description. */
  lines: readonly [string, string, string, string]
  /**
   * Draws a thin rounded border around the card; when left out there is none.
   */
  isFramed?: boolean
}

type Props = {
  testID: string
  /**
   * Exactly two pages, because the page state is 0 | 1 and the foot has one set of controls for
   * each.
   */
  pages: readonly [readonly WalkthroughCard[], readonly WalkthroughCard[]]
  /** Says "Skip"; the place can be pressed either way. */
  showsSkip: boolean
  /**
   * Gets no argument, so the owner can't tell a skipped walkthrough from a finished one.
   */
  onFinish: () => void
}

/** Two pages of two cards, turned by the controls at the foot. */
export function Walkthrough({ testID, pages, showsSkip, onFinish }: Props) {
  // The narrow type keeps pages[page] inside the pair and makes any other page number a compile
  // error.
  const [page, setPage] = useState<0 | 1>(0)
  const { top, bottom } = useSafeAreaInsets()

  // The page as key makes React mount a new scroll view at each turn, so the next page starts at
  // its top instead of at the old scroll offset. The top padding is the larger of the inset and
  // the scaled 40, not their sum: with a scaled value of 40, an inset of 59 gives 59 and an inset
  // of 20 gives 40.
  return (
    <View style={styles.screen}>
      <ScrollView
        key={page}
        testID={testID}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.cards, { paddingTop: Math.max(top, verticalScale(40)) }]}
      >
        {pages[page].map((card) => (
          <Card key={card.stem} {...card} />
        ))}
      </ScrollView>
      <View style={[styles.bar, { paddingBottom: bottom }]}>
        {page === 0 ? (
          <PressNativeTouchable
            testID="btnSkip"
            accessibilityLabel={translate('skip')}
            onPress={onFinish}
            style={styles.control}
          >
            {showsSkip && (
              <AppText testID="txtBtnSkip" size={18} weight="bold" color={APP_COLORS.lightBrown}>
                {translate('skip')}
              </AppText>
            )}
          </PressNativeTouchable>
        ) : (
          <Arrow testID="Previous" label={translate('back')} isBack onPress={() => setPage(0)} />
        )}
        <PageMarks page={page} setPage={setPage} />
        {page === 0 ? (
          <Arrow testID="Next" label={translate('next')} onPress={() => setPage(1)} />
        ) : (
          <PressNativeTouchable testID="btnFinish" onPress={onFinish} style={styles.control}>
            <AppText testID="txtBtnFinish" size={18} weight="bold" color={APP_COLORS.secondary}>
              {translate('finish')}
            </AppText>
          </PressNativeTouchable>
        )}
      </View>
    </View>
  )
}

/**
 * The tuple is unpacked by position, so the order of lines matters: bold heading, lighter
 * subheading, then two description lines. Swapping two entries still compiles but puts a text in
 * the wrong style.
 */
const Card = ({ stem, image, lines: [heading, subHeading, first, second], isFramed }: WalkthroughCard) => (
  <View style={[styles.card, isFramed && styles.framed]}>
    <Image testID={`img${stem}`} source={image} style={styles.image} />
    <View testID={`section${stem}`} style={styles.words}>
      <AppText
        testID={`txt${stem}Heading`}
        size={20}
        weight="bold"
        align="center"
        color={APP_COLORS.navyBlue}
      >
        {heading}
      </AppText>
      <AppText
        testID={`txt${stem}SubHeading`}
        size={20}
        weight="semi_bold"
        align="center"
        color={APP_COLORS.lightPurple}
      >
        {subHeading}
      </AppText>
      <AppText testID={`txt${stem}DescriptionLine1`} size={15} align="center" color={APP_COLORS.lightBlack}>
        {first}
      </AppText>
      <AppText testID={`txt${stem}DescriptionLine2`} size={15} align="center" color={APP_COLORS.lightBlack}>
        {second}
      </AppText>
    </View>
  </View>
)

/**
 * setPage accepts just 0 and 1, which is why the marks are mapped from a constant pair: without
 * "as const" place would be a plain number and not fit.
 */
type MarksProps = { page: number; setPage: (page: 0 | 1) => void }

/** A mark for each of the two pages, to turn to it. */
export const PageMarks = ({ page, setPage }: MarksProps) => (
  <View style={styles.marks}>
    {([0, 1] as const).map((place) => (
      <PressNativeTouchable
        key={place}
        accessibilityLabel={`${place + 1} / 2`}
        accessibilityState={{ selected: place === page }}
        hitSlop={14}
        onPress={() => setPage(place)}
        style={place === page ? styles.currentMark : styles.mark}
      />
    ))}
  </View>
)

type ArrowProps = { testID: string; label: string; isBack?: boolean; onPress: () => void }

/**
 * One picture pointing forward serves both directions. It is turned by 180 degrees when isBack and
 * isRTL differ: Back in left-to-right (true, false) and Next in right-to-left (false, true). When
 * they are equal it stays as drawn.
 */
export const Arrow = ({ testID, label, isBack = false, onPress }: ArrowProps) => (
  <PressNativeTouchable
    testID={`btn${testID}`}
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.control}
  >
    <Image
      testID={`icon${testID}`}
      source={Images.nextBtnIcon}
      style={[styles.arrow, isBack !== isRTL && styles.turned]}
    />
  </PressNativeTouchable>
)

/**
 * Heights are shares of the window, worked out once when the module loads, so a later change of
 * window size isn't followed. At a height of 800 a card takes at least 312, its image 184 and the
 * foot at least 96. The controls on both sides have the same width, which keeps the marks in the
 * middle.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  cards: { gap: verticalScale(8), paddingHorizontal: horizontalScale(16), paddingBottom: verticalScale(16) },
  card: { minHeight: windowSize.height * 0.39 },
  framed: { borderWidth: 1, borderRadius: 16, borderColor: APP_COLORS.appBackground },
  image: { width: '100%', height: windowSize.height * 0.23, resizeMode: 'contain' },
  words: { paddingVertical: verticalScale(8) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: windowSize.height * 0.12,
    paddingHorizontal: horizontalScale(16),
  },
  control: { width: horizontalScale(80), minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  marks: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: { width: 8, height: 8, borderWidth: 1, borderRadius: 4, borderColor: COLORS.primaryBlue },
  currentMark: { width: 20, height: 8, borderRadius: 5, backgroundColor: COLORS.primaryBlue },
  arrow: { width: 30, height: 30, resizeMode: 'contain' },
  turned: { transform: [{ rotate: '180deg' }] },
})
