import { useEffect, useEffectEvent } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS } from '#/constants/tables'
import { useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { closeFeePages, isFeePage } from '#/features/payment/shared/listingFee'
import { useIsChecking } from '#/features/payment/shared/settle'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { windowSize } from '#/platform/window'

import { PostingLoader } from '../../kit/PostingLoader'
import { reportStep } from '../../kit/report'
import { usePostedListing } from '../usePostListing'
import { usePayFee } from './useListingFee'

/** Whether the fee for a listing has arrived. If it has, the listing is posted. */
export function SellerPaymentStatus({ route, navigation }: ScreenProps<'SellerPaymentStatus'>) {
  const { status, productId = '', isListingFeeEnabled = false, productAmount } = route.params ?? {}
  const isPaid = status === PAYMENT_STATUS.SUCCESS
  const draft = useParam('selling')
  const { isPosted, failure, post, goOn } = usePostedListing('SellerPaymentStatus')
  const payFee = usePayFee()
  const isChecking = useIsChecking('fee')
  const isDelayed = useSetting('delay_listing_time') > 0

  const arrive = useEffectEvent(() => {
    // Who has left the fee's page meanwhile may be changing the listing, or have given it up.
    if (navigation.getState().routes.some(({ name }) => isFeePage(name))) post()
    closeFeePages()
  })
  useEffect(() => {
    if (isPaid) arrive()
  }, [isPaid])

  function next() {
    if (failure) return post()
    if (!isPosted) return goBack()
    if (isDelayed) navigate('PreApprovedListingMessage')
    else goOn()
    mixpanel.track(MixpanelParams.Pre_Approved_Next)
  }

  async function tryAnother() {
    await payFee({ productId, amount: productAmount || 1, isListingFeeEnabled })
    reportStep(MixpanelParams.Post_Product, draft)
  }

  const message = isPaid ? 'paymentSuccessMessage' : 'paymentFailedMessage'
  let lines = [translate(`${message}.line1`), translate(`${message}.line2`)].filter(Boolean)
  // Those about a paid fee speak of a listing that is there.
  if (isPaid && !isPosted) lines = failure ? [translate('listingNotConfirmed'), failure] : []
  return (
    <>
      <Screen
        testID="screenSellerPaymentStatus"
        isFixed
        background={PALETTE.GREY_100}
        // What was refused may have to be changed.
        header={failure && <HeaderWithTitle hasBackButton onBackPressHandler={() => goBack()} />}
      >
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
              <AppButton
                testID="btnNext"
                title={translate(failure ? 'priceConfirmation.postProduct' : 'paymentSuccessMessage.next')}
                onPress={next}
              />
            ) : (
              <>
                <AppButton
                  testID="btnTryAnother"
                  title={translate('paymentFailedMessage.tryAnother')}
                  loading={isChecking}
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
      <PostingLoader />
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
