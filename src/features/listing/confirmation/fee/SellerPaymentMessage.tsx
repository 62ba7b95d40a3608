import { Image, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { formatAmount, translate } from '#/i18n/translate'
import { finish, goBack } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { windowSize } from '#/platform/window'

import { useListingFee } from './useListingFee'
import { ButtonText } from '../../kit/ListingStep'
import { InfoRow } from '../posted/InfoRow'

const { Back_Listing_Presonal_Details, Cancel_Listing_Presonal_Details, Paynow_listing_fee } = MixpanelParams

/** Asks for the small fee that stays with the marketplace. */
export function SellerPaymentMessage() {
  const { amount, pay, isChecking } = useListingFee()
  const fee = { amount: formatAmount(amount), currency: useCurrency() }

  function back() {
    goBack()
    crash.log(Back_Listing_Presonal_Details)
  }

  function cancel() {
    finish('ProductsScreen')
    mixpanel.track(Cancel_Listing_Presonal_Details)
    crash.log(Cancel_Listing_Presonal_Details)
  }

  async function payNow() {
    await pay()
    mixpanel.track(Paynow_listing_fee)
  }

  return (
    <Screen
      testID="screenSellerPaymentMessage"
      header={
        <HeaderWithTitle
          hasBackButton
          onBackPressHandler={back}
          CommandButtonComponent={CancelText}
          onCommandPressHandler={cancel}
        />
      }
      footer={
        <View style={styles.footer}>
          <AppButton
            testID="btnPayNow"
            title={translate('paymentMessage.payNow')}
            loading={isChecking}
            onPress={payNow}
          />
        </View>
      }
      background={PALETTE.GREY_100}
    >
      <Image source={Images.paymentMessage} style={styles.picture} />
      <View style={styles.panel}>
        <AppText testID="txtFeeHint" accessibilityRole="header" size={18} weight="bold" align="center">
          {`${translate('paymentMessage.hint1', fee)}${translate('paymentMessage.hint2', fee)}`}
        </AppText>
        <InfoRow
          question={translate('paymentMessage.question')}
          answer={[
            translate('paymentMessage.answer1'),
            translate('paymentMessage.answer2'),
            translate('paymentMessage.answer3'),
            translate('paymentMessage.answer4'),
            translate('paymentMessage.answer5'),
          ]}
        />
      </View>
    </Screen>
  )
}

const CancelText = () => <ButtonText text={translate('cancel')} />

const styles = StyleSheet.create({
  picture: { width: windowSize.width, height: windowSize.height * 0.3, resizeMode: 'contain' },
  panel: {
    flex: 1,
    gap: verticalScale(28),
    padding: horizontalScale(24),
    borderTopStartRadius: 15,
    borderTopEndRadius: 15,
    backgroundColor: PALETTE.WHITE,
  },
  footer: { paddingVertical: verticalScale(16), backgroundColor: PALETTE.WHITE },
})
