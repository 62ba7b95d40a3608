import { Image, StyleSheet, View } from 'react-native'

import { useCurrency, useMoney } from '#/app/helpers/money'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { Separator } from '#/design/Separator'
import { commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { GREEN_INK } from '#/features/checkout/shared/inks'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { LabelledValue } from '../shared/LabelledValue'
import { useOrderDetailsQuery } from '../shared/useOrderDetailsQuery'

/** What comes next for a reserved product, and what its deposit is taken off. */
export function ReserveOrderDetails({ route: { params } }: ScreenProps<'ReserveOrderDetails'>) {
  const { isOrderDetailsLoading, isOrderDetailsMissing, ...order } = useOrderDetailsQuery(params)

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
        <NextSteps />
        {isOrderDetailsMissing ? (
          <ListEmptyComponent noAnswer onPress={() => void order.refetchOrderDetails()} />
        ) : (
          <ReservationDetails details={order.orderDetails} />
        )}
      </Screen>
      <VelmoLoader isVisible={isOrderDetailsLoading} />
    </>
  )
}

const NextSteps = () => (
  <View testID="containerOrderReceived" style={[styles.card, styles.steps]}>
    <View style={styles.step}>
      <Image source={Images.IconSmile} style={styles.smile} />
      <AppText size={16} weight="medium" style={styles.text}>
        {translate('reserve.nextStep')}
      </AppText>
    </View>
    {(['remainingPayment', 'finalizeAmount', 'transferOwnership'] as const).map((name) => (
      <View key={name} style={styles.step}>
        <View style={styles.smile}>
          <Image source={Images.IconDot} style={styles.dot} />
        </View>
        <AppText style={styles.text}>{translate(`reserve.${name}`)}</AppText>
      </View>
    ))}
  </View>
)

type Details = ReturnType<typeof useOrderDetailsQuery>['orderDetails']

function ReservationDetails({ details }: { details: Details }) {
  const currency = useCurrency()
  const money = useMoney()
  const { commission = 0, vat = 0 } = details?.original_break_down ?? {}
  /** As the server sends it. */
  const plain = (amount: number | undefined) => (amount === undefined ? '' : `${amount} ${currency}`)

  return (
    <View testID="sectionOrderDetails" style={[styles.card, commonStyles.shadow]}>
      <View style={styles.step}>
        <Image source={Images.IconFile} style={styles.smile} />
        <AppText accessibilityRole="header" size={16} weight="semi_bold" style={styles.text}>
          {translate('reserve.reservationDetails')}
        </AppText>
      </View>
      <Separator style={styles.line} />
      <LabelledValue
        label={translate('reserve.date')}
        value={dateText(details?.order_date, 'DD MMM YYYY', 'en')}
      />
      <LabelledValue label={translate('reserve.reservationNumber')} value={details?.order_number} />
      <LabelledValue label={translate('reserve.productPrice')} value={plain(details?.sell_price)} />
      <LabelledValue label={translate('reserve.serviceFee')} value={money(details && commission + vat)} />
      <Separator style={styles.line} />
      <LabelledValue isStrong label={translate('reserve.totalPrice')} value={money(details?.grand_total)} />
      <Separator style={styles.line} />
      <LabelledValue
        isStrong
        label={translate('reserve.reservationAmount')}
        note={translate('reserve.deductedAmount')}
        value={plain(details?.reservation?.reservationAmount)}
        color={GREEN_INK}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(16) },
  card: { padding: horizontalScale(16), borderRadius: 8, backgroundColor: PALETTE.WHITE },
  steps: { gap: verticalScale(10) },
  step: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  smile: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', resizeMode: 'contain' },
  dot: { width: 8, height: 8, resizeMode: 'contain' },
  text: { flex: 1 },
  line: { marginVertical: verticalScale(8) },
})
