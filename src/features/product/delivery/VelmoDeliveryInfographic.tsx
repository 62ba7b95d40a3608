import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { openURL } from '#/platform/linking'
import { ScrollView } from '#/platform/lists'

type Step = { title: PlainKey; desc: PlainKey; link?: PlainKey }

const SALE: Step[] = [
  { title: 'processSteps.prepare.title', desc: 'processSteps.prepare.desc' },
  { title: 'processSteps.head.title', desc: 'processSteps.head.desc', link: 'processSteps.head.link' },
  { title: 'processSteps.track.title', desc: 'processSteps.track.desc' },
  { title: 'processSteps.transfer.title', desc: 'processSteps.transfer.desc' },
]

const PLATE_TRANSFER: Step[] = [
  { title: 'plateSteps.document.title', desc: 'plateSteps.document.desc' },
  { title: 'plateSteps.transfer.title', desc: 'plateSteps.transfer.desc' },
  { title: 'plateSteps.completion.title', desc: 'plateSteps.completion.desc' },
  { title: 'plateSteps.delivery.title', desc: 'plateSteps.delivery.desc' },
]

const COLOURS = [
  { ink: PALETTE.grey_600, background: PALETTE.GREY_100 },
  { ink: PALETTE.PROGRESS, background: PALETTE.PROGRESS_LIGHTER },
  { ink: PALETTE.BRAND_COLOR, background: 'rgba(0, 113, 242, 0.05)' },
  { ink: PALETTE.SUCCESS, background: PALETTE.SUCCESS_LIGHTER },
]

/** What follows a sale, step by step: for a car plate the change of its owner, else the shipping. */
export const VelmoDeliveryInfographic = ({ isBuyer }: { isBuyer: boolean }) => (
  <View style={styles.section}>
    <AppText
      testID="saleProcessHeaderTxt"
      accessibilityRole="header"
      size={16}
      weight="semi_bold"
      style={styles.heading}
    >
      {translate(isBuyer ? 'transferProcess' : 'saleProcessTitle')}
    </AppText>
    <ScrollView
      testID="stepsScrollView"
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.steps}
    >
      {(isBuyer ? PLATE_TRANSFER : SALE).map((step, index) => (
        <StepCard key={step.title} step={step} index={index} />
      ))}
    </ScrollView>
  </View>
)

function StepCard({ step: { title, desc, link }, index }: { step: Step; index: number }) {
  const { ink, background } = COLOURS[index]!
  const card = [styles.card, { backgroundColor: background }]
  const content = (
    <>
      <View style={styles.number}>
        <AppText testID="stepNo" size={12} weight="bold" color={ink}>
          {index + 1}
        </AppText>
      </View>
      <AppText testID="title" size={12} weight="semi_bold" color={ink}>
        {translate(title)}
      </AppText>
      <AppText testID="descripotion" size={10} color={PALETTE.grey_500}>
        {translate(desc)}
        {link && ' '}
        {link && (
          <AppText testID="smsaLink" style={styles.link}>
            {translate(link)}
          </AppText>
        )}
      </AppText>
    </>
  )
  // The link alone would be too small for a finger.
  return link ? (
    <PressNativeTouchable accessibilityRole="link" onPress={openBranches} style={card}>
      {content}
    </PressNativeTouchable>
  ) : (
    <View style={card}>{content}</View>
  )
}

const openBranches = () =>
  openURL(config.COURIER_SITE + byLanguage('sa/map-location', 'sa/ar/map-location')).catch(crash.recordError)

const NUMBER = normalizeFontSize(22)

const styles = StyleSheet.create({
  section: { marginVertical: verticalScale(12) },
  heading: { marginHorizontal: horizontalScale(16), marginBottom: verticalScale(12) },
  steps: { gap: horizontalScale(16), paddingHorizontal: horizontalScale(16) },
  card: {
    width: horizontalScale(136),
    minHeight: verticalScale(140),
    gap: verticalScale(4),
    padding: horizontalScale(10),
    borderRadius: 8,
  },
  number: {
    width: NUMBER,
    height: NUMBER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: NUMBER / 2,
    backgroundColor: PALETTE.WHITE,
  },
  link: { textDecorationLine: 'underline' },
})
