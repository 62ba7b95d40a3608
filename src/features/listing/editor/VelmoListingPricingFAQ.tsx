/*
 * Draws the foot of a price step: a header that folds a list of questions open or shut, with the
 * step's button beneath. The parent owns the open state; this panel reports presses and animates
 * its height to follow. The questions are mounted only while needed, and they load the seller's
 * preferences to choose between general answers and those for key sellers. The VAT rate from the
 * settings is filled into the latter.
 */
import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { preferencesQuery } from '#/data/preferences'
import { useUser } from '#/data/user'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { FoldingCard } from '#/design/FoldingCard'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, SHADOWS, verticalScale } from '#/design/tokens'
import { useLeaving } from '#/design/useLeaving'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { ScrollView } from '#/platform/lists'
import { windowSize } from '#/platform/window'

import { data } from './questions'

/**
 * In milliseconds, and shared by the height animation and the unmounting of the questions. If they
 * differed, the list could vanish before the panel has closed or linger after it.
 */
const DURATION = 250
/** Leaves room for the header of the step and its own button. */
const LIST_HEIGHT = windowSize.height * 0.55

/**
 * Open or shut is the parent's state, passed in inverted as isCollapsedParent; the panel can't
 * open unless the parent changes it in response to the press.
 */
type Props = {
  isCollapsedParent: boolean
  onPressCollapsedParent: () => void
  /** The button of the step, which stays below the questions. */
  ListFooterComponent: ReactNode
}

/** The foot of a price step: questions about prices and fees that open above the step's button. */
export function VelmoListingPricingFAQ({ isCollapsedParent, onPressCollapsedParent, ...props }: Props) {
  const isOpen = !isCollapsedParent
  // Separate from isOpen, because the questions have to stay visible while the panel shrinks.
  const isDrawn = useLeaving(isOpen, DURATION)
  const height = useSharedValue(0)
  // Runs on mount and whenever the panel opens or shuts. The target is a fixed share of the window
  // height, 440 for a window of 800, rather than the height of the content, so longer lists scroll
  // inside it.
  useEffect(() => {
    height.set(withTiming(isOpen ? LIST_HEIGHT : 0, { duration: DURATION }))
  }, [height, isOpen])
  // Reads the shared value within the animated style, so the height can change frame by frame
  // without rendering the component again.
  const list = useAnimatedStyle(() => ({ height: height.get() }))

  // Counts a view on opening only. The flag still holds the state from before the press, so true
  // means that the panel is about to open.
  function toggle() {
    if (isCollapsedParent) mixpanel.track(MixpanelParams.Seller_Views_QA)
    onPressCollapsedParent()
  }

  return (
    <View style={[styles.panel, isOpen && styles.openPanel]}>
      <PressNativeTouchable accessibilityState={{ expanded: isOpen }} onPress={toggle} style={styles.head}>
        <AppText testID="txtHaveAQuestion" size={15} weight="medium" color={COLORS.grayText2}>
          {translate('recommendedPrice.havAccount')}
        </AppText>
        <View style={styles.toggle}>
          <AppText testID="txtMoreLessDetails" size={15} weight="medium">
            {translate(`recommendedPrice.${isOpen ? 'lessDetails' : 'moreDetails'}`)}
          </AppText>
          <AppIcon name={isOpen ? ICONS.arrowDown : ICONS.arrowUp} size={10} color={COLORS.black} />
        </View>
      </PressNativeTouchable>
      <Animated.View style={[styles.list, list]}>{isDrawn && <Questions />}</Animated.View>
      {props.ListFooterComponent}
    </View>
  )
}

/** Mounted anew each time the panel opens, so that all answers are closed and the kind of seller is asked again. */
function Questions() {
  // The user may be absent, and the id is then undefined. Until preferences arrive they are
  // undefined too, so the general answers show first and may change once loaded.
  const { data: preferences } = useQuery(preferencesQuery(useUser()?._id))
  // Only a missing setting falls back to 15; a rate of 0 is kept. It becomes a string because it
  // is used as replacement text.
  const vat = String(useSetting('vat_percentage') ?? 15)

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.questions}>
      <AppText testID="txtProductPriceFAQHeader" accessibilityRole="header" size={18} weight="bold">
        {translate('recommendedPrice.productPriceQandA')}
      </AppText>
      {data.map((entry) => {
        const answer = byLanguage(entry.answer_en, entry.answer_ar)
        // Not every entry needs a separate key seller answer: where it is empty, key sellers read
        // the general one. The placeholder is replaced once per answer, so a second {{vat}} in the
        // same text would stay as written.
        const keySellerAnswer = byLanguage(entry.answer_en_kSeller, entry.answer_ar_kSeller)
        return (
          <FoldingCard
            key={entry.question_en}
            title={byLanguage(entry.question_en, entry.question_ar)}
            titleTestID="txtQuestion"
          >
            <AppText testID="txtAnswer" size={13} color={COLORS.grayText2}>
              {preferences?.isKeySeller && keySellerAnswer ? keySellerAnswer.replace('{{vat}}', vat) : answer}
            </AppText>
          </FoldingCard>
        )
      })}
    </ScrollView>
  )
}

/**
 * The list hides its overflow so that the questions are clipped, not drawn over the step's button,
 * while the height is still growing or shrinking.
 */
const styles = StyleSheet.create({
  panel: {
    gap: verticalScale(8),
    paddingHorizontal: horizontalScale(16),
    paddingBottom: verticalScale(16),
    borderTopWidth: 1,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  openPanel: { ...SHADOWS.S_SHADOW, borderTopWidth: 0, borderTopStartRadius: 15, borderTopEndRadius: 15 },
  head: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  list: { overflow: 'hidden' },
  questions: { paddingBottom: verticalScale(8) },
})
