/*
 * Draws a strip with the highest bid, a countdown to its expiry and a button to accept it. It
 * holds no state and fetches nothing: the amount, the currency and the expiry come in as props,
 * and a press goes straight to acceptBid, with isLoading shown on the button meanwhile.
 */
import { Image, StyleSheet, View } from 'react-native'

import type { ISODate } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { Countdown } from '#/features/product/shared/bids/Countdown'
import { translate } from '#/i18n/translate'

/**
 * The component gathers isLoading and acceptBid in one rest object named accept, so a prop added
 * here lands there too unless it is taken out by name.
 */
type Props = {
  highestBid: number
  currency: string
  /**
   * May be undefined, and is passed on to the countdown as it is.
   */
  bidExpiryTime: ISODate | undefined
  isLoading: boolean
  acceptBid: () => void
}

/** The best offer for a listing, as long as it stands. */
export const HighestBidWithAccept = ({ highestBid, currency, bidExpiryTime, ...accept }: Props) => (
  <View style={styles.strip}>
    <View>
      <AppText testID="txtHighestBid" size={10}>
        {translate('biddingSPP.highestBid')}
      </AppText>
      <AppText testID="txtHighestBidValue" size={18} weight="bold" color={COLORS.primaryBlue}>
        {highestBid}
        <AppText testID="txtCurrency" size={12}>{` ${currency}`}</AppText>
      </AppText>
    </View>
    <View style={styles.time}>
      <View style={styles.hint}>
        <Image testID="iconTimer" source={Images.timerIcon} style={styles.icon} />
        <AppText testID="txtFullyPaid" size={10} color={COLORS.primaryBlue} style={styles.words}>
          {translate('biddingSPP.fullyPaid')}
        </AppText>
      </View>
      <Countdown expiresAt={bidExpiryTime} />
    </View>
    <AppButton
      testID="btnAcceptBid"
      title={translate('biddingSPP.accept')}
      hitSlop={6}
      loading={accept.isLoading}
      onPress={accept.acceptBid}
      style={styles.accept}
      titleStyle={styles.acceptTitle}
    />
  </View>
)

/**
 * The rounded bottom corners use start and end, so they hold for right-to-left layouts too. The
 * middle column takes the width that the amount and the fixed-width button leave.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    padding: horizontalScale(10),
    borderBottomStartRadius: 8,
    borderBottomEndRadius: 8,
    backgroundColor: 'rgba(0, 113, 242, 0.08)',
  },
  time: { flex: 1 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  icon: { width: 13, height: 13, resizeMode: 'contain' },
  words: { flex: 1 },
  accept: { width: horizontalScale(56), height: verticalScale(34), borderRadius: 4 },
  acceptTitle: { fontSize: normalizeFontSize(12) },
})
