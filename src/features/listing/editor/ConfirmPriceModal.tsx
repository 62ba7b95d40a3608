/*
 * Asks the seller to confirm a price, telling them how many listings are cheaper. It holds no
 * state: visibility and the count come in as props, and saving, editing again and closing go back
 * out as callbacks. The sentence is built from three pieces, so that the middle one can be bold
 * and red within the running text.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = {
  isVisible: boolean
  /** How many listings cost less. */
  betterListings: number
  /**
   * The unknown return type lets the caller pass a save that returns a promise or nothing; the
   * result isn't used here.
   */
  onSave: () => unknown
  onEdit: () => void
  onClose: () => void
}

/** A price above the market wants to be confirmed. */
export function ConfirmPriceModal({ isVisible, betterListings, onSave, onEdit, onClose }: Props) {
  // Zero is falsy and picks the second set, where the middle piece is a translated phrase rather
  // than a digit. A count of 7 gives the first text, a highlighted 7, then the second text. A
  // count that could not be fetched also arrives as 0 and so reads like a true zero.
  const [before, counted, after] = betterListings
    ? [
        translate('recommendedPrice.priceEditDesc1'),
        betterListings,
        translate('recommendedPrice.priceEditDesc2'),
      ]
    : [
        translate('recommendedPrice.priceEditDesc1WithZero'),
        translate('recommendedPrice.priceDecreaseWithZero'),
        translate('recommendedPrice.priceEditDesc2WithZero'),
      ]
  return (
    <AppModal isVisible={isVisible} closeModal={onClose} style={styles.sheet}>
      <View style={styles.content}>
        <Image source={Images.exclamationRedIcon} style={styles.icon} />
        <AppText accessibilityRole="header" size={18} weight="bold" align="center">
          {translate('recommendedPrice.titleChangePriceListing')}
        </AppText>
        <AppText align="center">
          {`${before} `}
          <AppText weight="bold" color={RED_INK}>
            {counted}
          </AppText>
          {` ${after}`}
        </AppText>
        <AppButton
          testID="savePriceBtn"
          title={translate('recommendedPrice.savePriceBtn')}
          onPress={onSave}
        />
        <AppButton variant="plain" title={translate('recommendedPrice.editPriceAgain')} onPress={onEdit} />
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  sheet: { minHeight: '44%' },
  content: { alignItems: 'center', gap: verticalScale(14), paddingHorizontal: horizontalScale(20) },
  icon: { width: 70, height: 70, resizeMode: 'contain' },
})
