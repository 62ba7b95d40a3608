/*
 * Shows three promise cards and a numbered row of purchase steps, for products of the cars
 * category. Both parts are drawn from constant tables whose entries are translation keys, so
 * changing the content mostly means editing a table. The category name is the sole input, and
 * there is no state. The line behind the step numbers is placed by fixed measures in the styles,
 * which have to suit the number of steps.
 */
import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

/**
 * `icon` picks an image out of `Images` and is also the React key, so it must be unique. The other
 * two are translation keys. `as const` keeps the literal types, so that a misspelt image name
 * fails to compile.
 */
const PROMISES = [
  { icon: 'guaranteed', heading: 'guaranteed', subtitle: 'year20K/M' },
  { icon: 'inspected', heading: 'inspected', subtitle: '+200Points' },
  { icon: 'transparency', heading: 'transparency', subtitle: 'allDefectsListed' },
] as const

/**
 * The order is what the buyer sees, as the numbers come from the position: `reserveIt` gets 1 and
 * `carTransfer` gets 4. Another step would also move the last number, so the width of
 * `styles.line` would need a new value.
 */
const STEPS = ['reserveIt', 'checkIt', 'payTheAmount', 'carTransfer'] as const

/** What the marketplace promises for a car, and the way to buy one. */
export function VelmoCarsChecked({ categoryName }: { categoryName: string | undefined }) {
  // The name has to match exactly. An undefined name or another category draws nothing at all, not
  // even the spacing of the section.
  if (categoryName !== Cars.CategoryName) return null
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" size={16} weight="medium">
        {translate('inspectedAndGuaranteedByVelmo')}
      </AppText>
      <View style={styles.cards}>
        {PROMISES.map(({ icon, heading, subtitle }) => (
          <View key={icon} style={styles.card}>
            <View style={styles.disc}>
              <AppImage
                source={Images[icon]}
                tintColor={PALETTE.WHITE}
                contentFit="contain"
                style={styles.icon}
              />
            </View>
            <AppText size={14} weight="medium" color={PALETTE.BRAND_COLOR} align="center">
              {translate(heading)}
            </AppText>
            <AppText size={12} weight="medium" color={PALETTE.grey_400} align="center">
              {translate(subtitle)}
            </AppText>
          </View>
        ))}
      </View>
      <View style={styles.process}>
        <AppText size={14} weight="medium" color={PALETTE.grey_600}>
          {translate('purchaseProcess')}
        </AppText>
        <View style={styles.steps}>
          <View style={styles.line} />
          {STEPS.map((step, index) => (
            <StepCard key={step} title={translate(step)} number={String(index + 1)} />
          ))}
        </View>
      </View>
    </View>
  )
}

/**
 * The number arrives as text and sits in a white circle, which covers the part of the line that
 * runs behind it. That works because the line is drawn before the steps.
 */
const StepCard = ({ title, number }: { title: string; number: string }) => (
  <View style={styles.step}>
    <View style={styles.number}>
      <AppText size={10} weight="medium" color={PALETTE.grey_600} align="center">
        {number}
      </AppText>
    </View>
    <AppText size={12} weight="medium" color={PALETTE.grey_500}>
      {title}
    </AppText>
  </View>
)

/**
 * Shared by width, height and radius so that the disc stays round: a size of 40 gives a radius of
 * 20.
 */
const DISC = horizontalScale(40)
const CIRCLE = horizontalScale(18)

/**
 * These styles read `DISC` and `CIRCLE` while the module loads, so both must be declared above.
 */
const styles = StyleSheet.create({
  section: { gap: verticalScale(12), paddingHorizontal: horizontalScale(16) },
  cards: { flexDirection: 'row', gap: horizontalScale(8) },
  card: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: verticalScale(12),
    paddingHorizontal: 4,
    borderRadius: 6,
    backgroundColor: PALETTE.GREY_100,
  },
  disc: {
    width: DISC,
    height: DISC,
    marginBottom: verticalScale(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DISC / 2,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  icon: { width: horizontalScale(27), height: horizontalScale(24) },
  process: {
    gap: verticalScale(12),
    padding: horizontalScale(12),
    borderRadius: 6,
    backgroundColor: PALETTE.GREY_100,
  },
  steps: { flexDirection: 'row', justifyContent: 'space-between' },
  // It ends behind the last number, which stands at the start of its title.
  line: {
    position: 'absolute',
    top: CIRCLE / 2 - 1.5,
    start: 0,
    width: isRTL ? '91%' : '81%',
    height: 3,
    backgroundColor: PALETTE.GREY_200,
  },
  step: { gap: verticalScale(8) },
  number: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
    backgroundColor: PALETTE.WHITE,
  },
})
