/*
 * Shows the outcome of an accepted bid and, when the bid carries an orderId, a button to that
 * order. Without one the status stands alone, since there would be nothing to open.
 */
import { StyleSheet } from 'react-native'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import type { Bid } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { Separator } from '#/design/Separator'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { BidStatus } from './BidStatus'

/** The seller took the bid, which made it an order. */
export function AcceptedBid({ bid: { orderId, productId } }: { bid: Bid }) {
  // The type BOUGHT_ITEM goes along with the identifiers because this is the buyer's view of the
  // order.
  return (
    <>
      <Separator />
      <BidStatus text={translate('bidAccepted')} />
      {orderId && (
        <AppButton
          testID="btnBidOrder"
          variant="outline"
          title={translate('myOrderDetails')}
          onPress={() =>
            navigate('OrderSummaryDetails', { orderId, productId, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM })
          }
          style={styles.button}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ button: { width: '100%', marginTop: verticalScale(12) } })
