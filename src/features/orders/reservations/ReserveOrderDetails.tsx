/*
 * Shows the steps that follow a reservation and, below them, a card with its prices and deposit.
 * Two readings feed the card, the order and its detail, and the total needs both. While either is
 * loading the card stands there with gaps under a loader; when both have ended and one is missing,
 * a message with a retry takes its place. The steps need no data and stay in each case.
 */
import { StyleSheet } from 'react-native'

import { useMoney, usePlainMoney } from '#/app/helpers/money'
import type { Order, OrderDetail } from '#/data/records'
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

import { breakdownOf } from '../details/breakdown'
import { Card, CardTitle, Line, NextSteps } from '../details/Card'
import { ExtraRows } from '../details/ExtraRows'
import { LabelledValue } from '../details/LabelledValue'
import { useOrder } from '../details/useOrder'
import { useOrderDetail } from '../shared/useOrderDetailsQuery'

/**
 * Shown in this order. The constant type lets the names be joined to "reserve." as exact
 * translation keys; a new step needs a text under such a key.
 */
const STEPS = ['remainingPayment', 'finalizeAmount', 'transferOwnership'] as const

/** What comes next for a reserved product, and what its deposit is taken off. */
export function ReserveOrderDetails({ route: { params } }: ScreenProps<'ReserveOrderDetails'>) {
  const { order, isLoading: isOrderLoading, readOrder } = useOrder(params.orderId)
  const { data: detail, isLoading: isDetailLoading, refetch } = useOrderDetail(params)
  // An order that is already here doesn't count as loading, so reading it again brings no loader
  // back. The detail counts whenever its hook says that it is loading.
  const isLoading = isDetailLoading || (!order && isOrderLoading)

  // Reads both again, also when only one failed. If the order came and the detail didn't, the card
  // can't be completed, and the single retry button can't tell which one is missing.
  function readAgain() {
    readOrder()
    void refetch()
  }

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
        {isLoading || (order && detail) ? (
          <ReservationDetails order={order} detail={detail} />
        ) : (
          <ListEmptyComponent noAnswer onPress={readAgain} style={styles.missing} />
        )}
      </Screen>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

/**
 * Either can be undefined while the screen is loading, so the card reads their fields with that in
 * mind.
 */
type Props = { order: Order | undefined; detail: OrderDetail | undefined }

/** Until both have come, the amounts stay empty. */
function ReservationDetails({ order, detail }: Props) {
  // Both formatters are also called with undefined before the answers come, so they have to accept
  // it.
  const money = useMoney()
  const plain = usePlainMoney()
  // Stays undefined until both are here. The date, number and product price need the detail alone
  // and can appear earlier than the total.
  const price = order && detail && breakdownOf(detail, order, true)

  return (
    <Card testID="sectionOrderDetails">
      <CardTitle icon={Images.IconFile} title={translate('reserve.reservationDetails')} />
      <Line />
      <LabelledValue
        label={translate('reserve.date')}
        value={dateText(detail?.order_date, 'DD MMM YYYY', 'en')}
      />
      <LabelledValue label={translate('reserve.reservationNumber')} value={detail?.order_number} />
      <LabelledValue label={translate('reserve.productPrice')} value={plain(detail?.sell_price)} />
      <ExtraRows order={order} price={price} isBuyer />
      <Line />
      <LabelledValue isStrong label={translate('reserve.totalPrice')} value={money(price?.total)} />
      <Line />
      <LabelledValue
        isStrong
        label={translate('reserve.reservationAmount')}
        note={translate('reserve.deductedAmount')}
        value={plain(detail?.reservation?.reservationAmount)}
        color={GREEN_INK}
      />
    </Card>
  )
}

/**
 * The same measure separates the steps from the card and keeps both off the edges.
 */
const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(16) },
  // Leaves room for the steps above.
  missing: { height: 'auto' },
})
