import { useEffect, useEffectEvent } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { useParam } from '#/data/store'
import { useDraft } from '#/data/useDraft'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { COLORS, FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { trackEvent } from '#/platform/engagement'
import { askForReview } from '#/platform/storeReview'
import { windowSize } from '#/platform/window'

import { usePostedListing } from '../usePostListing'
import { InfoRow } from './InfoRow'
import { PostingLoader } from '../../kit/PostingLoader'

/** Posts a confirmed listing, and says that it is looked at before it goes on sale. */
export function PreApprovedListingMessage() {
  const { isPosted, failure, post, goOn } = usePostedListing('PreApprovedListingMessage')
  const selling = useParam('selling')
  const productId = useDraft()?.answer?.product_id
  const open = useEffectEvent(post)
  useEffect(() => open(), [])

  const celebrate = useEffectEvent(() => {
    void askForReview()
    const { sell_price, category_name, model, brand_name, isBiddingProduct } = selling
    trackEvent('Post Listing', {
      ProductID: productId,
      SellPrice: sell_price,
      CategoryName: category_name,
      ModelName: model?.model_name,
      BrandName: brand_name,
      'Product Type': isBiddingProduct ? 'Bid' : 'Direct Sale',
      'Starting Bid Price': sell_price,
    })
    mixpanel.track(MixpanelParams.Post_listing_fee_recieved)
  })
  useEffect(() => {
    if (isPosted) celebrate()
  }, [isPosted])

  function finish() {
    goOn()
    mixpanel.track(MixpanelParams.Pre_Approved_Next)
  }

  return (
    <>
      <Screen
        testID="screenSellNowPreApprovedListing"
        background={COLORS.appBackground}
        header={
          // What was refused may have to be changed.
          failure && (
            <HeaderWithTitle
              title={translate('priceConfirmation.title')}
              hasBackButton
              onBackPressHandler={() => goBack()}
            />
          )
        }
        footer={
          (isPosted || failure) && (
            <View style={styles.footer}>
              <AppButton
                testID="btnOk"
                title={translate(isPosted ? 'preApprovedListing.okay' : 'priceConfirmation.postProduct')}
                onPress={isPosted ? finish : post}
                titleStyle={styles.title}
              />
            </View>
          )
        }
        style={styles.content}
      >
        {isPosted && <Received />}
        {failure && <ListEmptyComponent title={translate('listingNotConfirmed')} message={failure} />}
      </Screen>
      <PostingLoader />
    </>
  )
}

const Received = () => (
  <>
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
  </>
)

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
  title: { ...FONTS.bold, fontSize: normalizeFontSize(16) },
})
