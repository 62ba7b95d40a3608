import { StyleSheet } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'

import { Card, IconRow } from './Card'

type Props = { isPending: boolean; isBuyer: boolean }

/** What happens next with an order. */
export function StatusBanner({ isPending, isBuyer }: Props) {
  if (isPending) {
    return (
      <Card testID="containerPendingPayment">
        <IconRow icon={Images.IconSmile}>
          <AppText weight="medium" style={styles.text}>
            {translate('pendingOrderSummary')}
          </AppText>
        </IconRow>
      </Card>
    )
  }

  const steps = isBuyer
    ? (['pickUpProductFromSeller', 'shareDetailsShipmentPickup', 'refundAmountImmediately'] as const)
    : (['partnerCollectProduct', 'shareShipmentDetails', 'transferMoneyImmediately'] as const)
  return (
    <Card testID="containerOrderReceived">
      <IconRow icon={Images.IconSmile}>
        <AppText testID="txtOrderRecieved" weight="medium" style={styles.text}>
          {translate(isBuyer ? 'weReceivedYourOrder' : 'productDeliverdedToBuyer')}
        </AppText>
      </IconRow>
      {steps.map((step) => (
        <IconRow key={step} icon={Images.IconDot}>
          <AppText size={12} style={styles.text}>
            {translate(step)}
          </AppText>
        </IconRow>
      ))}
    </Card>
  )
}

const styles = StyleSheet.create({ text: { flex: 1 } })
