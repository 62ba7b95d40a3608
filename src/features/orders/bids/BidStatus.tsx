/*
 * Puts a fixed label and the given text side by side, for accepted and closed bids alike.
 */
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * The testID marks the text, not the row or the label, so ClosedBid can give its refund status a
 * name of its own.
 */
type Props = { text: string; testID?: string }

/** What became of a bid. */
export const BidStatus = ({ text, testID = 'txtBidStatus' }: Props) => (
  <View style={styles.row}>
    <AppText testID="txtOrderStatus" size={13} color={PALETTE.grey_500}>
      {translate('bidMsgs.orderStatus')}
    </AppText>
    <AppText testID={testID} size={13} weight="bold" color={PALETTE.INFO} style={styles.text}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: horizontalScale(6), marginTop: verticalScale(12) },
  text: { flex: 1 },
})
