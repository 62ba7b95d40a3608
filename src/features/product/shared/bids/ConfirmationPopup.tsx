/*
 * Draws the question put to a seller before a bid is accepted: the bid beside the seller's share,
 * the device's name, and buttons to accept or cancel. It keeps no state. Its owner passes in the
 * amounts and the loading state, and both buttons only call back. Accepting stays disabled until
 * the share is known.
 */
import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { BidAmount } from './BidAmount'

type Props = {
  /** The name of the device that would be sold. */
  device: string
  /**
   * The bid that would be accepted, shown beneath the label for the selected bid.
   */
  highestBid: number
  /** Empty until it is known. */
  yourCalculationPrice: string
  /**
   * Follows both amounts, so they must be in the same currency.
   */
  currency: string
  /**
   * True while the bid is being accepted. The accept button then shows that it is loading and
   * cancelling is disabled, since the request can't be called back.
   */
  isLoading: boolean
  /**
   * May return a promise, but nothing here waits for it: progress is seen through isLoading alone.
   */
  acceptBid: () => unknown
  closePopup: () => void
}

/** Asks the seller to confirm a bid, and says what it brings. */
export const ConfirmationPopup = ({ device, isLoading, acceptBid, closePopup, currency, ...bid }: Props) => (
  <View testID="modalAcceptBid" style={styles.popup}>
    <View style={styles.amounts}>
      <View style={styles.amount}>
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('biddingSPP.bidSelected')}
        </AppText>
        <BidAmount amount={bid.highestBid} currency={currency} size={20} />
      </View>
      <View style={styles.amount}>
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('biddingSPP.yourCutPopup')}
        </AppText>
        <BidAmount
          testID="txtYourCut"
          amount={bid.yourCalculationPrice}
          currency={currency}
          size={20}
          color={PALETTE.grey_600}
        />
      </View>
    </View>
    <AppText accessibilityRole="header" size={18} weight="semi_bold" align="center" style={styles.question}>
      {translate('biddingSPP.question')}
    </AppText>
    <AppText testID="txtDeviceName" size={16} weight="medium" align="center" style={styles.device}>
      {device}
    </AppText>
    <AppText size={14} color={PALETTE.grey_500} align="center">
      {`${translate('biddingSPP.answerLine1')} ${translate('biddingSPP.answerLine2')}`}
    </AppText>
    <AppButton
      testID="btnAcceptBid"
      title={translate('biddingSPP.acceptBidBtn')}
      disabled={bid.yourCalculationPrice === ''}
      loading={isLoading}
      onPress={acceptBid}
      style={styles.accept}
    />
    <AppButton
      testID="btnCancel"
      variant="plain"
      title={translate('biddingSPP.cancelBtn')}
      disabled={isLoading}
      onPress={closePopup}
      style={styles.button}
    />
  </View>
)

/**
 * Both amounts have flex 1, so they share the row equally however long their numbers are.
 * AcceptBidSheet passes a share of 84.5 as "84.50" and an unknown one as "", which alone disables
 * the accept button.
 */
const styles = StyleSheet.create({
  popup: { paddingHorizontal: horizontalScale(20), paddingVertical: verticalScale(24) },
  amounts: { flexDirection: 'row', gap: horizontalScale(12) },
  amount: {
    flex: 1,
    gap: verticalScale(4),
    padding: horizontalScale(14),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  question: { marginTop: verticalScale(24) },
  device: { marginVertical: verticalScale(8) },
  button: { width: '100%' },
  accept: { width: '100%', marginTop: verticalScale(24), marginBottom: verticalScale(8) },
})
