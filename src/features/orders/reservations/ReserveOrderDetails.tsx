import { StyleSheet } from 'react-native'

import { useMoney, usePlainMoney } from '#/app/helpers/money'
import type { Id, OrderDetail } from '#/data/records'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { GREEN_INK } from '#/design/inks'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { Card, CardTitle, Line, NextSteps } from '../details/Card'
import { LabelledValue } from '../details/LabelledValue'
import { ShippingRow } from '../details/OrderSection'
import { useOrder } from '../details/useOrder'
import { useOrderDetail } from '../shared/useOrderDetailsQuery'

const STEPS = ['remainingPayment', 'finalizeAmount', 'transferOwnership'] as const

/** What comes next for a reserved product, and what its deposit is taken off. */
export function ReserveOrderDetails({ route: { params } }: ScreenProps<'ReserveOrderDetails'>) {
  const { data, isLoading, isLoadingError, refetch } = useOrderDetail(params)

  return (
    <>
      <Screen
        testID="screenSummary"
        background={PALETTE.GREY_100}
        header={
          <HeaderWithBack
            title={translate('reserve.reservationSummary')}
            onBackPressHandler={() => goBack()}
          />
        }
        scrollProps={{ testID: 'elementScrollSummaryScreen' }}
        style={styles.content}
      >
        <NextSteps
          title={translate('reserve.nextStep')}
          steps={STEPS.map((step) => translate(`reserve.${step}`))}
        />
        {isLoadingError ? (
          <ListEmptyComponent noAnswer onPress={() => void refetch()} />
        ) : (
          <ReservationDetails orderId={params.orderId} details={data} />
        )}
      </Screen>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

function ReservationDetails({ orderId, details }: { orderId: Id; details: OrderDetail | undefined }) {
  const { order } = useOrder(orderId)
  const money = useMoney()
  const plain = usePlainMoney()
  const { commission = 0, vat = 0 } = details?.original_break_down ?? {}

  return (
    <Card testID="sectionOrderDetails">
      <CardTitle icon={Images.IconFile} title={translate('reserve.reservationDetails')} />
      <Line />
      <LabelledValue
        label={translate('reserve.date')}
        value={dateText(details?.order_date, 'DD MMM YYYY', 'en')}
      />
      <LabelledValue label={translate('reserve.reservationNumber')} value={details?.order_number} />
      <LabelledValue label={translate('reserve.productPrice')} value={plain(details?.sell_price)} />
      {order && <ShippingRow charge={order.shipping_charge} />}
      <LabelledValue label={translate('serviceFeeWithVat')} value={money(details && commission + vat)} />
      <Line />
      <LabelledValue isStrong label={translate('reserve.totalPrice')} value={money(details?.grand_total)} />
      <Line />
      <LabelledValue
        isStrong
        label={translate('reserve.reservationAmount')}
        note={translate('reserve.deductedAmount')}
        value={plain(details?.reservation?.reservationAmount)}
        color={GREEN_INK}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(16) },
})
