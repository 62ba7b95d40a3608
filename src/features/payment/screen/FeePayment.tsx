import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { CardHeading } from '#/features/checkout/shared/CardHeading'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { PaymentParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { platformName } from '#/platform/device'

import { ApplePayRow } from './ApplePayRow'
import { BankPageNotice } from './BankPageNotice'
import { CardRows } from './CardRows'
import { DEFAULT_METHOD } from './methods'
import { PaymentCheck } from './PaymentCheck'
import { checkAllowListingFee } from './payRule'
import { usePayment } from './usePayment'
import { useCardForm } from '../cards/useCardForm'
import { FeeSummary } from '../fee/FeeSummary'
import { useFee } from '../fee/useFee'

/** A seller pays the fee for a listing. */
export function FeePayment({ params }: { params: PaymentParams }) {
  const [method, setMethod] = useState(params.paymentMethod ?? DEFAULT_METHOD)
  const form = useCardForm()
  const { fee, confirm } = useFee(params)
  const { onPayNowPressHandler, isPaying } = usePayment(
    { params, total: fee, reservationAmount: 0, promoCodeId: null, getPaymentId: () => '', confirm },
    method,
    form.card,
  )

  function pay() {
    mixpanel.track(MixpanelParams.Listing_fee_billing_pay)
    return onPayNowPressHandler()
  }

  return (
    <View style={styles.screen}>
      <Screen
        testID="screenPayment"
        header={<HeaderWithBack title={translate('headingCheckout')} onBackPressHandler={() => goBack()} />}
        footer={
          <>
            <BankPageNotice subject="fee" isPaying={isPaying} />
            <View style={styles.bar}>
              <AppButton
                testID="btnPayListingFee"
                title={translate('payListingFee')}
                disabled={!checkAllowListingFee(method, form.isFilled)}
                loading={isPaying}
                onPress={pay}
              />
            </View>
          </>
        }
        style={styles.content}
      >
        <CardHeading icon={Images.debitCard} title={translate('headingPayListingFee')} />
        <CardRows method={method} onSelect={setMethod} form={form} />
        {platformName === 'ios' && <ApplePayRow method={method} onSelect={setMethod} />}
        <FeeSummary fee={fee} />
      </Screen>
      <FreshChatButton extraPadding={90} />
      <PaymentCheck subject="fee" isPaying={isPaying} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: verticalScale(12), padding: horizontalScale(16) },
  bar: {
    paddingVertical: verticalScale(14),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
})
