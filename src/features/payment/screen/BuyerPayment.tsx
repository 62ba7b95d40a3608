import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { CHECKOUT_PROCESS_STAGES, PAYMENT_TYPE } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { CheckoutProcess } from '#/design/CheckoutProcess'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { isAddressComplete } from '#/features/checkout/shared/address/address'
import { guaranteeDays } from '#/features/checkout/shared/guarantee'
import { NoAnswer } from '#/features/checkout/shared/NoAnswer'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { PaymentParams } from '#/navigation/params'

import { AddressSection } from './AddressSection'
import { ApplePayRow } from './ApplePayRow'
import { BankPageNotice } from './BankPageNotice'
import { CardRows } from './CardRows'
import { CostSection } from './CostSection'
import { InstalmentRows } from './InstalmentRows'
import { methodFor } from './methods'
import { PayBar } from './PayBar'
import { PaymentCheck } from './PaymentCheck'
import { checkAllowCompleteOrder } from './payRule'
import { useDeliveryAddress } from './useDeliveryAddress'
import { usePayment } from './usePayment'
import { type Offers, usePaymentOptions } from './usePaymentOptions'
import { usePrice } from './usePrice'
import { useCardForm } from '../cards/useCardForm'

/** The row that is selected until the buyer selects one. Bids aren't paid by card. */
function firstRow({ isBidding, paymentMethod }: PaymentParams, { applepay }: Offers) {
  const first = isBidding ? PAYMENT_TYPE.TABBY_PAY : PAYMENT_TYPE.MADA_PAY
  return paymentMethod ?? (applepay ? PAYMENT_TYPE.APPLE_PAY : first)
}

/** A buyer pays for a purchase, a reservation or a bid. */
export function BuyerPayment({ params }: { params: PaymentParams }) {
  const { isBidding, isActiveBid } = params
  const offers = usePaymentOptions(params)
  const [chosenRow, setRow] = useState<string>()
  const row = chosenRow ?? firstRow(params, offers)
  const [nationalId, setNationalId] = useState<string | null>(null)
  const form = useCardForm()
  const method = methodFor(row, form.card)

  const price = usePrice(params, method, offers)
  const { address, addressId, isKnown, isSaving, save, ...delivery } = useDeliveryAddress(params)

  const total = price.costs?.total
  const deposit = price.costs?.deposit ?? 0
  const isReserveProduct = price.isReserved
  const latest = {
    ...params,
    isReserveProduct,
    addOns: price.addOns,
    // The marketplace may have begun to take a deposit since a guarantee was chosen.
    guaranteeIntervalValue: isReserveProduct ? undefined : params.guaranteeIntervalValue,
  }
  const { onPayNowPressHandler, isPaying } = usePayment(
    {
      params: latest,
      total: total ?? 0,
      reservationAmount: deposit,
      bidTotal: price.isBid ? total : undefined,
      addressId,
      promoCodeId: price.promoCodeId,
      getPaymentId: offers.getPaymentId,
      async confirm() {
        const reading = delivery.readLatest()
        return (await price.confirm()) && delivery.confirm(await reading)
      },
    },
    row,
    form.card,
    nationalId ?? '',
  )
  const isAllowed = checkAllowCompleteOrder({
    method: row,
    isCardFilled: form.isFilled,
    nationalId,
    isActiveBid,
    ...offers,
  })
  // Nobody pays a sum that is about to change, or that isn't there.
  const isSettled =
    Boolean(isReserveProduct ? deposit : total) &&
    !offers.isLoading &&
    !price.isLoading &&
    !price.hasFailed &&
    !isSaving &&
    isAddressComplete(address)

  return (
    <View style={styles.screen}>
      <Screen
        testID="screenPayment"
        background={PALETTE.GREY_100}
        header={
          <>
            <HeaderWithBack title={translate('headingCheckout')} onBackPressHandler={() => goBack()} />
            <CheckoutProcess checkoutProcessStage={CHECKOUT_PROCESS_STAGES.PAYMENT} />
          </>
        }
        footer={
          <>
            <BankPageNotice subject={params.product._id} isPaying={isPaying} />
            <PayBar
              total={price.isLoading ? undefined : total}
              deposit={isReserveProduct ? deposit : undefined}
              disabled={!isAllowed || !isSettled}
              loading={isPaying}
              onPress={onPayNowPressHandler}
            />
          </>
        }
        style={styles.content}
      >
        <AddressSection address={address} isKnown={isKnown} isSaving={isSaving} onSave={save} />
        <AppText accessibilityRole="header" size={16} weight="semi_bold" style={styles.heading}>
          {translate('choosePaymentMethod')}
        </AppText>
        {offers.isLoading ? (
          ['mada', 'visa', 'tabby'].map((key) => <Skeleton key={key} style={styles.placeholder} />)
        ) : (
          <View accessibilityRole="radiogroup" style={styles.rows}>
            <CardRows method={row} onSelect={setRow} form={form} mada={offers.mada} visa={offers.visa} />
            {offers.applepay && <ApplePayRow method={row} onSelect={setRow} isBidding={isBidding} />}
            <InstalmentRows
              method={row}
              onSelect={setRow}
              offers={offers}
              fee={price.costs?.instalmentFee}
              promoCode={price.promoCode}
              hasGuarantee={(guaranteeDays(params.guaranteeIntervalValue) ?? 0) > 1}
              onNationalId={setNationalId}
            />
            {offers.hasNone && (
              <AppText testID="txtNoPaymentMethod" color={PALETTE.grey_500}>
                {translate('noPaymentMethod')}
              </AppText>
            )}
            {offers.retry && <NoAnswer testID="btnRetryOptions" onRetry={offers.retry} />}
          </View>
        )}
        <CostSection params={latest} method={method} price={price} />
      </Screen>
      <FreshChatButton extraPadding={90} />
      <PaymentCheck subject={params.product._id} isPaying={isPaying} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: verticalScale(12), padding: horizontalScale(16) },
  heading: { marginTop: verticalScale(4) },
  rows: { gap: verticalScale(10) },
  placeholder: { height: verticalScale(60), borderRadius: 8, backgroundColor: PALETTE.WHITE },
})
