/*
 * Shows one sale to its seller: the order card, the tracker and a footer with the wallet, the
 * invoices and sometimes the payout. The route brings two ids with separate uses: `dmOrderId`
 * selects the sale's query, whose result feeds card and tracker, while `orderId` goes to the
 * footer for payout and invoices. The payout has a second query of its own, which runs only once
 * that part of the footer is mounted.
 */
import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { useCurrency } from '#/app/helpers/money'
import { isRefunded } from '#/data/orderStatus'
import type { Id } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { APP_COLORS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { useOrderDetail } from '#/features/orders/shared/useOrderDetailsQuery'
import { UserInvoices } from '#/features/orders/shared/UserInvoices'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

import { OrderCardComponent } from './OrderCardComponent'
import { OrderTrackerComponent } from './OrderTrackerComponent'
import { soldOrderQuery } from './soldOrder'

/** A sale as its seller follows it, from the question whether the device is there to the money. */
export function SoldOrdersDetailsScreen({ route: { params } }: ScreenProps<'SoldOrdersDetailsScreen'>) {
  const { dmOrderId = '', orderId = '' } = params.order
  // Enabled on focus, so that the order is as it is now on each return.
  const enabled = useIsOnScreen() && Boolean(dmOrderId)
  // A falsy `dmOrderId` keeps the query disabled, so no request goes out without an id.
  // `isLoading` is about a first read without data, so a later refetch doesn't bring the loader
  // back over an order that is already shown.
  const { data, isLoading, refetch } = useQuery({ ...soldOrderQuery(dmOrderId), enabled })

  // `data` is checked before anything else, so an order that was read once stays on screen while a
  // refetch runs, and also if it fails. The error text needs both no data and no loading. The
  // footer waits for `data` too, because `isEarning` is worked out from its `statusName`: a
  // refunded sale gives false and gets no payout, but keeps the wallet and invoice buttons.
  return (
    <>
      <Screen
        testID="screenSoldOrder"
        header={
          <HeaderWithBack title={translate('orderDetailsScreen.title')} onBackPressHandler={() => goBack()} />
        }
        footer={data && <ActionArea orderId={orderId} isEarning={!isRefunded(data.statusName)} />}
      >
        {data ? (
          <>
            <OrderCardComponent order={data} />
            <View style={styles.gap} />
            <OrderTrackerComponent orderDetails={data} />
          </>
        ) : (
          !isLoading && (
            <ListEmptyComponent
              message={translate('errMessageOrderFetching')}
              buttonTitle={translate('tryAgain')}
              onPress={() => void refetch()}
            />
          )
        )}
      </Screen>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

/**
 * The setting's hook has to stay first in the `&&` chain, so that it runs on every render. Behind
 * `isEarning` it would be skipped for a refunded sale, and the number of hooks would change when a
 * refetch brings a new status. `Payout` is a component of its own for a similar reason: its query
 * isn't made at all for those who don't get to see it.
 */
const ActionArea = ({ orderId, isEarning }: { orderId: Id; isEarning: boolean }) => (
  <View style={styles.area}>
    {useSetting('Show_payouts_only_to_sellers') && isEarning && <Payout orderId={orderId} />}
    <View style={styles.buttons}>
      <AppButton
        testID="btnGoToWallet"
        title={translate('orderDetailsScreen.goToWallet')}
        onPress={() => navigate('WalletDetail')}
        style={styles.button}
      />
      <View style={styles.button}>
        <UserInvoices
          orderId={orderId}
          type="sold"
          printTitle={translate('orderDetailsScreen.printInvoice')}
          printBtnStyle={styles.invoices}
          btnTitleStyle={styles.invoicesTitle}
        />
      </View>
    </View>
  </View>
)

/** Shown once it is known: a seller would take a 0 for their earning. */
function Payout({ orderId }: { orderId: Id }) {
  const currency = useCurrency()
  // Looked up by `orderId`, not by the tracker's `dmOrderId`, and apart from the query of the
  // screen, so the amount may arrive later than the rest.
  const { data } = useOrderDetail({ orderId, type: 'sold' })
  // Covers a read under way and a failed one alike. The buttons are rendered outside this
  // component and don't wait for it.
  if (!data) return null
  // The currency is nested in the amount's text, so it follows the number on the same baseline in
  // a smaller size, and `txtPayout` spans both.
  return (
    <View style={styles.payout}>
      <View>
        <AppText testID="txtPayout" size={32} weight="medium" color={PALETTE.BRAND_COLOR}>
          {data.grand_total ?? 0} <AppText size={10}>{currency}</AppText>
        </AppText>
        <AppText size={12}>{translate('earningText')}</AppText>
      </View>
      <View style={styles.pill}>
        <AppText size={11} color={PALETTE.grey_500} align="center">
          {translate('sellingText')}
        </AppText>
      </View>
    </View>
  )
}

/**
 * `button` has `flex: 1`, which splits the row into equal halves for the wallet button and the
 * view around the invoices. `invoices` repeats the height of 44 because it styles the button
 * inside that view, and the two sides should line up.
 */
const styles = StyleSheet.create({
  gap: { height: verticalScale(8), backgroundColor: PALETTE.GREY_100 },
  area: {
    gap: verticalScale(12),
    padding: horizontalScale(16),
    borderTopWidth: 2,
    borderColor: APP_COLORS.rgbaBlack(0.05),
    backgroundColor: PALETTE.WHITE,
  },
  payout: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pill: {
    minWidth: 100,
    minHeight: 24,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 14,
    backgroundColor: PALETTE.GREY_200,
  },
  buttons: { flexDirection: 'row', gap: horizontalScale(12) },
  button: { flex: 1, width: 'auto', height: 44 },
  invoices: { height: 44, borderRadius: 30, backgroundColor: APP_COLORS.sgreen },
  invoicesTitle: { fontSize: normalizeFontSize(14), color: PALETTE.grey_600 },
})
