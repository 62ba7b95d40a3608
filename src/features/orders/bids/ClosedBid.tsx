/*
 * Fills the fold of a bid that ended without an order: a refund status, a row of progress steps
 * and a message. The status and the steps are the same for any closed bid, as neither is given the
 * bid; endOfBid alone words the message by it. The info icon carries a test identifier only for a
 * deleted bid.
 */
import { Image, StyleSheet, View } from 'react-native'

import type { Bid } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { BidStatus } from './BidStatus'
import { endOfBid } from './endOfBid'
import { closedBidSteps } from '../purchases/progress'
import { ProgressRow } from '../purchases/ProgressRow'

/** A bid that came to nothing, and what became of its amount. */
export const ClosedBid = ({ bid }: { bid: Bid }) => (
  <>
    <Separator />
    <BidStatus testID="txtRefundStatus" text={translate('progressRefundStatus')} />
    <ProgressRow steps={closedBidSteps()} />
    <View style={styles.message}>
      <Image
        testID={bid.status === 'deleted' ? 'iconInfo' : undefined}
        source={Images.info}
        style={styles.icon}
      />
      <AppText testID="txtBidMsg" size={12} style={styles.text}>
        {endOfBid(bid)}
      </AppText>
    </View>
  </>
)

/**
 * The icon has a fixed size and the text takes the rest, so a long message wraps beside it.
 */
const styles = StyleSheet.create({
  message: {
    flexDirection: 'row',
    gap: horizontalScale(10),
    marginTop: verticalScale(16),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  text: { flex: 1 },
})
