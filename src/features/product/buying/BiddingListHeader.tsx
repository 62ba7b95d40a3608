/*
 * Draws the coloured panel above the bids: a title and a hint worded for the seller or the buyer,
 * then the highest bid beside the starting one. It only turns props into views, with no state and
 * no callbacks.
 */
import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { BidAmount } from '../shared/bids/BidAmount'

/**
 * The highest bid may be left out, but startBid has to be passed even when it is undefined, so a
 * caller can't forget it unnoticed.
 */
type Props = { isSellerProduct: boolean; highestBid?: number; startBid: number | undefined; currency: string }

/**
 * The default turns only an undefined highest bid into 0, so a product without bids still shows an
 * amount. The starting bid has no such default and reaches BidAmount as it is. The picture comes
 * first among the children because later siblings are painted over it. The test ids of both texts
 * change with the role, so a test for one role won't find the other's.
 */
export const BiddingListHeader = ({ isSellerProduct, highestBid = 0, startBid, currency }: Props) => (
  <View style={styles.header}>
    <AppImage source={Images.backgroundBidding} contentFit="cover" style={styles.background} />
    <View style={styles.title}>
      <AppImage
        testID="iconNote"
        source={Images.biddingNote}
        tintColor={PALETTE.WHITE}
        contentFit="contain"
        style={styles.note}
      />
      <View style={styles.lines}>
        <AppText
          testID={isSellerProduct ? 'txtCheckBids' : 'txtWaitingSellerConfirmation'}
          accessibilityRole="header"
          size={16}
          weight="semi_bold"
          color={PALETTE.WHITE}
        >
          {translate(isSellerProduct ? 'biddingSPP.checkBids' : 'biddingSPP.sellerConfirm')}
        </AppText>
        <AppText
          testID={isSellerProduct ? 'txtBidsPaid' : 'txtAddHigherBidTitle'}
          size={12}
          color={PALETTE.WHITE}
        >
          {translate(isSellerProduct ? 'biddingSPP.bidsPaid' : 'biddingSPP.highBidFirstTitle')}
        </AppText>
      </View>
    </View>
    <View style={styles.amounts}>
      <BidAmount
        testID="txtHighestBidValue"
        amount={highestBid}
        currency={currency}
        size={26}
        color={PALETTE.WHITE}
      />
      <View>
        <AppText testID="txtStartingBidLabel" size={12} color={PALETTE.WHITE}>
          {translate('biddingSPP.startingBid2')}
        </AppText>
        <BidAmount
          testID="txtStartingBidValue"
          amount={startBid}
          currency={currency}
          size={16}
          color={PALETTE.WHITE}
        />
      </View>
    </View>
  </View>
)

/**
 * The picture fills the panel without taking part in its layout, and overflow hidden cuts it to
 * the rounded corners. It is mirrored from right to left, by a direction read once at load. The
 * more specific marginBottom wins over margin, so the content below sets its own distance.
 */
const styles = StyleSheet.create({
  header: {
    gap: verticalScale(16),
    margin: horizontalScale(16),
    marginBottom: 0,
    padding: horizontalScale(16),
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  background: { ...StyleSheet.absoluteFill, transform: [{ scaleX: isRTL ? -1 : 1 }] },
  title: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10), paddingEnd: 32 },
  note: { width: normalizeFontSize(24), height: normalizeFontSize(24) },
  lines: { flex: 1 },
  amounts: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
})
