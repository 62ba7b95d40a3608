/*
 * Fills GuaranteeCard with the texts and pictures of one return offer. It keeps no state, since
 * the card opens and closes the dialog, and the two blocks below are drawn only there. The
 * pictures come in two versions, so byLanguage picks the key to look up in Images.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { GuaranteeCard } from './GuaranteeCard'

/** The free return of the marketplace's choice products. */
export const Velmo10DaysWarranty = () => (
  <GuaranteeCard
    title={translate('days10Back')}
    text={translate('days10BackNote')}
    picture={Images[byLanguage('days10WhiteEn', 'days10WhiteAr')]}
    dialogTitle={translate('days10Warrenty')}
    dialogButton={translate('understandButton')}
  >
    <View style={styles.offer}>
      <AppText size={13} style={styles.text}>
        {translate('days10WarrentyOffer')}
      </AppText>
      <Image source={Images[byLanguage('daysReturn', 'daysReturnAr')]} style={styles.picture} />
    </View>
    <View style={styles.close}>
      <AppText size={12} color={PALETTE.grey_500}>
        {translate('offerWarrenty')}
      </AppText>
      <AppText weight="bold">{translate('offerPeace')}</AppText>
    </View>
  </GuaranteeCard>
)

/**
 * The text takes the width that the 80 wide picture leaves, and wraps there instead of pushing the
 * picture out.
 */
const styles = StyleSheet.create({
  offer: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  text: { flex: 1, lineHeight: normalizeFontSize(21) },
  picture: { width: 80, height: 80 },
  close: { gap: verticalScale(4) },
})
