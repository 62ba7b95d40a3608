/*
 * Shows a seller's security fee as a card with a picture, a hint, a coloured status pill and a
 * longer text that unfolds on a press. The status string is turned into one set of pictures, texts
 * and colour by lookOf, and the component draws that set without looking at the status again.
 * Whether the card is open is its own state, apart from the status.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * Shared by the held state and the fallback, whose pills differ in their text and not in their
 * colour.
 */
const GREY = '#6B7172'

/**
 * Gives each branch the same six fields, so a new status needs one more case and no change to the
 * component. The texts are translated on each call and not once at load, so a render after a
 * change of language picks up the new one.
 */
const lookOf = (status: string) => {
  switch (status) {
    // The strings have to match exactly, capitals included. 'onHold' would miss this case and end
    // up in the default one.
    case 'OnHold':
      return {
        image: Images.securityFeesPending,
        icon: Images.checkCircleGreen,
        hint: translate('wallet.pendingSubText'),
        name: translate('wallet.pending'),
        color: GREY,
        details: translate('wallet.pendingDescription'),
      }
    case 'Available':
      return {
        image: Images.securityFeesAvailable,
        icon: Images.checkCircleGreen,
        hint: translate('wallet.availableSubText'),
        name: translate('wallet.available'),
        color: PALETTE.SUCCESS,
        details: translate('wallet.availableDescription'),
      }
    case 'Penalized':
      return {
        image: Images.securityFeesPenalized,
        icon: Images.crossCircleRed,
        hint: translate('wallet.penalizedSubText'),
        name: translate('wallet.penalized'),
        color: COLORS.red,
        details: translate('wallet.penalizedDescription'),
      }
    // Catches any other string, so a status that is not known here reads as not set and does not
    // throw. A new status therefore goes unnoticed until it gets a case of its own.
    default:
      return {
        image: Images.securityFeesNotSet,
        icon: Images.iconBanner,
        hint: translate('wallet.notsetSubText'),
        name: translate('wallet.notset'),
        color: GREY,
        details: translate('wallet.notsetDescription'),
      }
  }
}

/** The state of the fee that a seller leaves as a security. */
export function SecurityFee({ status }: { status: string }) {
  // Starts folded on each mount. A new status while the card is mounted leaves it open or closed
  // as it was, and only the text inside changes.
  const [isOpen, setOpen] = useState(false)
  // Worked out again on each render. With 'Penalized' this gives the red cross, the red pill and
  // the text on penalties.
  const { image, icon, hint, name, color, details } = lookOf(status)
  // The details are mounted only while open. The toggle also reports its state as expanded, since
  // the arrow alone says nothing to a screen reader.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Image source={image} style={styles.image} />
        <View style={styles.words}>
          <AppText weight="semi_bold">{translate('wallet.securityFeesLine1')}</AppText>
          <View style={styles.hint}>
            <Image source={icon} style={styles.icon} />
            <AppText size={11} color={PALETTE.grey_600} style={styles.words}>
              {hint}
            </AppText>
          </View>
        </View>
        <AppText
          testID="txtSecurityFeeStatus"
          size={11}
          weight="medium"
          color={COLORS.white}
          style={[styles.pill, { backgroundColor: color }]}
        >
          {name}
        </AppText>
      </View>
      {isOpen && (
        <AppText size={13} style={styles.details}>
          {details}
        </AppText>
      )}
      <PressNativeTouchable
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.toggle}
      >
        <AppText size={12} weight="medium" color={COLORS.primaryBlue}>
          {translate(isOpen ? 'wallet.showLess' : 'wallet.showMore')}
        </AppText>
        <Image source={isOpen ? Images.upArrow : Images.downArrow} style={styles.arrow} />
      </PressNativeTouchable>
    </View>
  )
}

/**
 * The pill needs overflow hidden because iOS does not otherwise clip the background of a text to
 * its rounded corners. The style words is used twice, for the column beside the picture and for
 * the hint inside it, so that a long hint wraps and does not push the pill away. A minHeight of 44
 * keeps the toggle easy to hit.
 */
const styles = StyleSheet.create({
  // The toggle's height leaves room enough at the foot.
  card: {
    padding: horizontalScale(14),
    paddingBottom: 0,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: COLORS.border,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  image: { width: 40, height: 40, resizeMode: 'contain' },
  words: { flex: 1 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 14, height: 14, resizeMode: 'contain' },
  pill: { overflow: 'hidden', paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12 },
  details: { marginTop: verticalScale(8) },
  toggle: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6, alignSelf: 'flex-end' },
  arrow: { width: 12, height: 12, resizeMode: 'contain' },
})
