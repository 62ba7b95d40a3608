import { useEffect, useEffectEvent } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { closeFeePages, isFeePage } from '#/features/payment/shared/listingFee'
import { translate } from '#/i18n/translate'
import { finish, goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { windowSize } from '#/platform/window'

import { PostingLoader } from '../../kit/PostingLoader'
import { usePostedListing } from '../usePostListing'

/** Says that the fee for a listing has arrived, and posts the listing. */
export function SellerPaymentStatus({ navigation }: ScreenProps<'SellerPaymentStatus'>) {
  const { isPosted, failure, post, goOn } = usePostedListing('SellerPaymentStatus')
  const isDelayed = useSetting('delay_listing_time') > 0

  const arrive = useEffectEvent(() => {
    // Who has left the fee's page meanwhile may be changing the listing, or have given it up.
    if (navigation.getState().routes.some(({ name }) => isFeePage(name))) post()
    closeFeePages()
  })
  useEffect(() => arrive(), [])

  function next() {
    if (failure) return post()
    if (!isPosted) return goBack()
    // The page that thanks for the listing says the rest, and back must not lead to a second thanks.
    if (isDelayed) return finish('PreApprovedListingMessage')
    goOn()
    mixpanel.track(MixpanelParams.Pre_Approved_Next)
  }

  let lines = [translate('paymentSuccessMessage.line1'), translate('paymentSuccessMessage.line2')]
  // These lines are about a listing that was posted.
  if (!isPosted) lines = failure ? [translate('listingNotConfirmed'), failure] : []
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
          <Image source={Images.paymentSuccess} style={styles.picture} />
          <AppText
            testID="txtPaymentStatus"
            accessibilityRole="header"
            size={20}
            weight="bold"
            align="center"
          >
            {translate('paymentSuccessMessage.heading')}
          </AppText>
          {lines.map((line) => (
            <AppText key={line} align="center" color={PALETTE.grey_500}>
              {line}
            </AppText>
          ))}
          <View style={styles.actions}>
            <AppButton
              testID="btnNext"
              title={translate(failure ? 'priceConfirmation.postProduct' : 'paymentSuccessMessage.next')}
              onPress={next}
            />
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
