import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { type BidDetail, endOfBid } from './bidState'
import { closedBidSteps } from '../purchases/progress'
import { ProgressRow } from '../shared/ProgressRow'

/** A bid that came to nothing, and what became of its amount. */
export const ClosedBid = ({ detail }: { detail: BidDetail }) => (
  <>
    <Separator />
    <View style={styles.status}>
      <AppText testID="txtOrderStatus" size={13} color={PALETTE.grey_500}>
        {translate('bidMsgs.orderStatus')}
      </AppText>
      <AppText testID="txtRefundStatus" size={13} weight="bold" color={PALETTE.INFO} style={styles.text}>
        {translate('progressRefundStatus')}
      </AppText>
    </View>
    <ProgressRow steps={closedBidSteps()} />
    <View style={styles.message}>
      <Image
        testID={detail.status === 'deleted' ? 'iconInfo' : undefined}
        source={Images.info}
        style={styles.icon}
      />
      <AppText testID="txtBidMsg" size={12} style={styles.text}>
        {endOfBid(detail)}
      </AppText>
    </View>
  </>
)

const styles = StyleSheet.create({
  status: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: horizontalScale(6),
    marginTop: verticalScale(12),
  },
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
