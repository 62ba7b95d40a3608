/*
 * Picks what to show for an order's progress through a chain of early returns, in which the first
 * match wins. A pending payment comes first, then a failed read, a read still under way and a
 * status to put in words. Only an order that awaits confirmation reaches the end, where the next
 * steps are listed for the buyer or the seller.
 */
import { StyleSheet } from 'react-native'

import { meaningOf } from '#/data/orderStatus'
import type { Order } from '#/data/records'
import { Images } from '#/design/images'
import { Skeleton } from '#/design/Skeleton'
import { UnreadLine } from '#/design/UnreadSection'
import { translate } from '#/i18n/translate'

import { Card, CardTitle, NextSteps } from './Card'
import { ConfirmAvailability } from './ConfirmAvailability'
import { statusText } from './statusText'

type Props = {
  order: Order
  isBuyer: boolean
  /** Undefined until it has been read, and empty when the order has none. */
  status: string | undefined
  /** Given when no answer came. */
  onRetry?: () => void
}

/** How far an order is, and what happens next with a new one. */
export function StatusBanner({ order, isBuyer, status, onRetry }: Props) {
  // Comes before the checks of the status, so a pending payment looks the same whether the status
  // was read, failed or is still on its way.
  if (order.transaction_status === 'Pending') {
    return (
      <Card testID="containerPendingPayment">
        <CardTitle icon={Images.IconSmile} title={translate('pendingOrderSummary')} />
      </Card>
    )
  }
  // Has to precede the check for undefined: with no answer the status can still be undefined, and
  // the skeleton would then hide the retry.
  if (onRetry) {
    return (
      <Card>
        <UnreadLine onTryAgain={onRetry} />
      </Card>
    )
  }
  // Only undefined waits here. An empty status goes on to the next check.
  if (status === undefined) {
    return (
      <Card>
        <Skeleton style={styles.title} />
      </Card>
    )
  }
  // The optional chaining also sends a status without a known meaning this way, so it never gets
  // the steps of a new order.
  if (meaningOf(status)?.stage !== 'awaitingConfirmation') {
    return (
      <Card testID="containerOrderStatus">
        <CardTitle icon={Images.IconFile} title={statusText(status, isBuyer)} />
      </Card>
    )
  }

  // Both lists hold translation keys, and "as const" keeps them as literal types instead of plain
  // strings. Only the seller also gets the part that confirms availability.
  const steps = isBuyer
    ? (['pickUpProductFromSeller', 'shareDetailsShipmentPickup', 'refundAmountImmediately'] as const)
    : (['partnerCollectProduct', 'shareShipmentDetails', 'transferMoneyImmediately'] as const)
  return (
    <>
      <NextSteps
        title={translate(isBuyer ? 'weReceivedYourOrder' : 'productDeliverdedToBuyer')}
        steps={steps.map((step) => translate(step))}
      />
      {!isBuyer && <ConfirmAvailability orderId={order._id} status={status} />}
    </>
  )
}

const styles = StyleSheet.create({
  title: { width: '60%', height: 24 },
})
