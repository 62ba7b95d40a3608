import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'

import { Card, CardTitle, NextSteps } from './Card'

type Props = { isPending: boolean; isBuyer: boolean }

/** What happens next with an order. */
export function StatusBanner({ isPending, isBuyer }: Props) {
  if (isPending) {
    return (
      <Card testID="containerPendingPayment">
        <CardTitle icon={Images.IconSmile} title={translate('pendingOrderSummary')} />
      </Card>
    )
  }

  const steps = isBuyer
    ? (['pickUpProductFromSeller', 'shareDetailsShipmentPickup', 'refundAmountImmediately'] as const)
    : (['partnerCollectProduct', 'shareShipmentDetails', 'transferMoneyImmediately'] as const)
  return (
    <NextSteps
      title={translate(isBuyer ? 'weReceivedYourOrder' : 'productDeliverdedToBuyer')}
      steps={steps.map((step) => translate(step))}
    />
  )
}
