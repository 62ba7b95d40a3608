/*
 * Draws the checkout strip from a fixed table of steps. Each entry ties a stage to its text keys
 * and its two images, and the component compares that stage with the one passed in to choose the
 * image, the colours and the header role. It keeps no state, so the highlight moves when the
 * caller passes another stage.
 */
import { Image, StyleSheet, View } from 'react-native'

import { CHECKOUT_PROCESS_STAGES } from '#/constants/tables'
import { translate } from '#/i18n/translate'

import { AppText } from './AppText'
import { Images } from './images'
import { COLORS, horizontalScale, verticalScale } from './tokens'

/**
 * The order here is the order on screen. `as const` keeps the titles and descriptions as literal
 * keys rather than plain strings.
 */
const STEPS = [
  {
    stage: CHECKOUT_PROCESS_STAGES.SUMMARY,
    title: 'stepOneTitle',
    description: 'stepOneDesc',
    active: Images.imageOneActive,
    inactive: Images.imageOneInactive,
  },
  {
    stage: CHECKOUT_PROCESS_STAGES.PAYMENT,
    title: 'stepTwoTitle',
    description: 'stepTwoDesc',
    active: Images.imageTwoActive,
    inactive: Images.imageTwoInactive,
  },
] as const

/**
 * Taken from the table, so the prop accepts the stages of its entries and follows when an entry is
 * added.
 */
type Stage = (typeof STEPS)[number]['stage']

/** The two checkout steps, with the current one highlighted. */
export function CheckoutProcess({ checkoutProcessStage }: { checkoutProcessStage: Stage }) {
  return (
    <View style={styles.strip}>
      {STEPS.map(({ stage, title, description, active, inactive }, index) => {
        // Only an exact match is highlighted. At PAYMENT the first step goes back to its inactive
        // image and dark gray text, and the header role moves to the second title.
        const current = stage === checkoutProcessStage
        return (
          <View key={stage} style={[styles.half, index > 0 && styles.lastHalf]}>
            <View testID="containerCheckOutProcess" style={styles.step}>
              <Image testID="iconStep" source={current ? active : inactive} style={styles.image} />
              <View style={styles.texts}>
                <AppText
                  testID="txtTitleCheckout"
                  accessibilityRole={current ? 'header' : undefined}
                  size={16}
                  color={current ? COLORS.primaryBlue : COLORS.darkGray}
                  style={styles.title}
                >
                  {translate(title)}
                </AppText>
                <AppText
                  testID="txtDescCheckout"
                  size={12}
                  color={current ? COLORS.grayText : COLORS.darkGray}
                  style={styles.desc}
                >
                  {translate(description)}
                </AppText>
              </View>
            </View>
          </View>
        )
      })}
    </View>
  )
}

/**
 * `flex: 1` gives both halves the same width. The end border of the first half is the line between
 * them; `lastHalf` comes later in the style array than `half`, so it can take that border off the
 * second.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', backgroundColor: COLORS.white },
  half: {
    flex: 1,
    borderTopWidth: 0.5,
    borderBottomWidth: 0.5,
    borderEndWidth: 0.5,
    borderColor: COLORS.progressBorder,
    shadowColor: '#D0D0D0',
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.25,
    shadowRadius: 5,
  },
  lastHalf: { borderEndWidth: 0 },
  step: {
    flexDirection: 'row',
    paddingVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(15),
  },
  image: {
    width: horizontalScale(20),
    height: verticalScale(20),
    marginTop: verticalScale(3),
    marginHorizontal: horizontalScale(10),
    resizeMode: 'contain',
  },
  texts: { flex: 1 },
  title: { lineHeight: verticalScale(21) },
  desc: {
    marginTop: verticalScale(8),
    lineHeight: verticalScale(15),
  },
})
