import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS } from '#/constants/tables'
import { useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { closeScreens } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { windowSize } from '#/platform/window'

import { reportStep } from '../../kit/report'
import { usePublishPaidListing } from '../usePostListing'
import { payFee } from './useListingFee'

/** Whether the fee for a listing has arrived. If it has, the listing goes on from here. */
export function SellerPaymentStatus({ route }: ScreenProps<'SellerPaymentStatus'>) {
  const { status, productId = '', isListingFeeEnabled = false, productAmount } = route.params ?? {}
  const isPaid = status === PAYMENT_STATUS.SUCCESS
  const isPosting = useParam('postProductLoading') ?? false
  const draft = useParam('selling')
  const publish = usePublishPaidListing()

  useEffect(() => {
    // Back must not lead to a fee that is paid.
    if (isPaid) {
      closeScreens(
        'Payment',
        'ListingSecurityMessage',
        'UnfulfillmentSecurityFeePage',
        'SellerPaymentMessage',
      )
    }
  }, [isPaid])

  function goOn() {
    if (publish()) mixpanel.track(MixpanelParams.Pre_Approved_Next)
  }

  async function tryAnother() {
    await payFee({ productId, amount: productAmount || 1, isListingFeeEnabled })
    reportStep(MixpanelParams.Post_Product, draft)
  }

  const message = isPaid ? 'paymentSuccessMessage' : 'paymentFailedMessage'
  const lines = [translate(`${message}.line1`), translate(`${message}.line2`)].filter(Boolean)
  return (
    <>
      <Screen testID="screenSellerPaymentStatus" isFixed background={PALETTE.GREY_100}>
        <View style={styles.band} />
        <View style={styles.panel}>
          <Image source={isPaid ? Images.paymentSuccess : Images.paymentFailed} style={styles.picture} />
          <AppText
            testID="txtPaymentStatus"
            accessibilityRole="header"
            size={20}
            weight="bold"
            align="center"
          >
            {translate(`${message}.heading`)}
          </AppText>
          {lines.map((line) => (
            <AppText key={line} align="center" color={PALETTE.grey_500}>
              {line}
            </AppText>
          ))}
          <View style={styles.actions}>
            {isPaid ? (
              <AppButton testID="btnNext" title={translate('paymentSuccessMessage.next')} onPress={goOn} />
            ) : (
              <>
                <AppButton
                  testID="btnTryAnother"
                  title={translate('paymentFailedMessage.tryAnother')}
                  onPress={tryAnother}
                />
                <AppButton
                  testID="btnContactUs"
                  variant="plain"
                  title={translate('paymentFailedMessage.contactus')}
                  onPress={() => sendWhatsApp()}
                />
              </>
            )}
          </View>
        </View>
      </Screen>
      <VelmoLoader isVisible={isPosting} />
    </>
  )
}

const PICTURE = windowSize.height * 0.3
/** How far the picture reaches into the panel. */
const OVERLAP = 90

const styles = StyleSheet.create({
  band: { flex: 4 },
  panel: {
    flex: 6,
    gap: verticalScale(10),
    paddingTop: windowSize.height * 0.15,
    paddingHorizontal: horizontalScale(28),
    backgroundColor: PALETTE.WHITE,
  },
  picture: {
    position: 'absolute',
    top: OVERLAP - PICTURE,
    alignSelf: 'center',
    width: windowSize.width,
    height: PICTURE,
    resizeMode: 'contain',
  },
  actions: { marginTop: verticalScale(16) },
})
