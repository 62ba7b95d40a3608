import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { trackEvent } from '#/platform/engagement'
import { askForReview } from '#/platform/storeReview'
import { windowSize } from '#/platform/window'

import { usePostListing } from '../usePostListing'
import { InfoRow } from './InfoRow'

/** Says that a listing is looked at before it goes on sale. Its button is what posts the listing. */
export function PreApprovedListingMessage() {
  const draft = useParam('selling')
  const isPosting = useParam('postProductLoading') ?? false
  const post = usePostListing()

  useEffect(() => void askForReview(), [])

  function finish() {
    if (!post()) return
    const { sell_price, category_name, model, brand_name, isBiddingProduct } = draft
    trackEvent('Post Listing', {
      SellPrice: sell_price,
      CategoryName: category_name,
      ModelName: model?.model_name,
      BrandName: brand_name,
      'Product Type': isBiddingProduct ? 'Bid' : 'Direct Sale',
      'Starting Bid Price': sell_price,
    })
    mixpanel.track(MixpanelParams.Pre_Approved_Next)
    mixpanel.track(MixpanelParams.Post_listing_fee_recieved)
  }

  return (
    <>
      <Screen
        testID="screenSellNowPreApprovedListing"
        background={COLORS.appBackground}
        footer={
          <View style={styles.footer}>
            <AppButton
              testID="btnOk"
              title={translate('preApprovedListing.okay')}
              onPress={finish}
              titleStyle={styles.title}
            />
          </View>
        }
        style={styles.content}
      >
        <Image testID="imgPreApprovedListing" source={Images.preApprovedListing} style={styles.picture} />
        <AppText
          testID="txtPreApprovedListingTitle"
          accessibilityRole="header"
          size={18}
          weight="bold"
          align="center"
          color={PALETTE.BRAND_COLOR}
        >
          {translate('preApprovedListing.title1')}
        </AppText>
        <AppText testID="txtPreApprovedListingSubTitle" size={16} weight="medium" align="center">
          {[
            translate('preApprovedListing.subTitle11'),
            translate('preApprovedListing.subTitle12'),
            translate('preApprovedListing.subTitle13'),
          ].join(' ')}
        </AppText>
        <View style={styles.info}>
          <InfoRow
            stem="txtPreApprovedListing"
            question={translate('preApprovedListing.title2')}
            answer={[
              translate('preApprovedListing.subTitle21'),
              translate('preApprovedListing.subTitle22'),
              translate('preApprovedListing.subTitle23'),
              translate('preApprovedListing.subTitle24'),
              translate('preApprovedListing.subTitle25'),
            ]}
          />
        </View>
      </Screen>
      <VelmoLoader isVisible={isPosting} />
    </>
  )
}

const PICTURE = windowSize.width * 0.6

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(8),
    paddingHorizontal: horizontalScale(28),
    paddingBottom: verticalScale(24),
  },
  picture: {
    width: PICTURE,
    height: PICTURE,
    alignSelf: 'center',
    marginTop: verticalScale(80),
    marginBottom: verticalScale(12),
    resizeMode: 'contain',
  },
  info: { marginTop: verticalScale(42) },
  footer: { paddingVertical: verticalScale(16), backgroundColor: COLORS.white },
  title: { fontFamily: 'IBMPlexSansArabic-Bold', fontSize: verticalScale(16) },
})
