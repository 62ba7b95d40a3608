/*
 * Lays out the foot of a page where bids are placed: first the way into the list of bids with a
 * note below it, then the button for a new bid. It holds no state of its own. The caller says
 * whether a check is running, which blocks the button but leaves the list within reach.
 */
import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { BuyButton } from './BuyButton'
import { ViewAllBids } from './ViewAllBids'

type Props = { hasBids: boolean; onViewBids: () => void; onBid: () => unknown; isChecking: boolean }

export const BidBar = ({ hasBids, onViewBids, onBid, isChecking }: Props) => (
  <View style={styles.row}>
    <View style={styles.bids}>
      <ViewAllBids hasBids={hasBids} onPress={onViewBids} />
      <AppText size={11} color={PALETTE.grey_500}>
        {translate('secureFundsBids')}
      </AppText>
    </View>
    <BuyButton name={translate('bidNow')} onPress={onBid} isChecking={isChecking} style={styles.button}>
      <AppText testID="txtbtnBidNow" size={16} weight="semi_bold" color={PALETTE.WHITE}>
        {translate('bidNow')}
      </AppText>
    </BuyButton>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  bids: { flex: 1 },
  button: { minWidth: horizontalScale(140) },
})
