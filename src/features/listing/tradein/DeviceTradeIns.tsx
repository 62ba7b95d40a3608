import { useNavigation } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestPostProduct, updateSelling } from '#/data/actions'
import { store, useDispatch, useParam } from '#/data/store'
import { usePostProductStatus } from '#/data/useDraft'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import type { ModalizeRef } from '#/design/Modalize'
import { COLORS, horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { finish, navigate } from '#/navigation/navigate'
import type { Navigation } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'

import { SentSheet } from './SentSheet'
import { ListingStep } from '../kit/ListingStep'
import { PostingLoader } from '../kit/PostingLoader'
import { priceStepOf } from '../kit/priceStep'
import { OfficeSheet } from '../shared/tradein/OfficeSheet'
import { TradeInSteps } from '../shared/tradein/TradeInSteps'

/** Offers the seller to hand the device in at an office instead of waiting for a buyer. */
export function DeviceTradeIns() {
  const navigation = useNavigation<Navigation>()
  const dispatch = useDispatch()
  const draft = useParam('selling')
  const userId = useUser()?._id
  const isSent = usePostProductStatus() === 'success' && Boolean(draft.trade_in)
  const [showsOffices, setShowsOffices] = useState(false)
  const sentSheet = useRef<ModalizeRef>(null)

  useEffect(() => {
    if (isSent) sentSheet.current?.open()
  }, [isSent])

  function saveTradeInData() {
    dispatch(updateSelling({ trade_in: true, pick_up_address: userId }))
    dispatch(requestPostProduct(store.getState().params.selling, navigation))
  }

  const followOrder = () =>
    sentSheet.current?.close(() => finish('MySalesScreen', { routeName: 'MySales', showPopup: false }))

  return (
    <>
      <ListingStep
        title={translate('recommendedPrice.devicePrice')}
        stage={4}
        bannerColor={COLORS.white}
        onCancelled={() => mixpanel.track(MixpanelParams.Cancel_Listing_Selling_Details)}
        footer={
          <View style={styles.footer}>
            <AppButton
              testID="btnTradeIn"
              title={translate('tradeIn.tradeInAction')}
              onPress={saveTradeInData}
              disabled={isSent}
              style={[styles.button, styles.tradeIn]}
              titleStyle={styles.bold}
            />
            <AppButton
              variant="outline"
              title={translate('tradeIn.sellToPeopleAction')}
              onPress={() => navigate(priceStepOf(draft))}
              style={styles.button}
            />
          </View>
        }
        sheets={
          <>
            <SentSheet ref={sentSheet} onFollow={followOrder} />
            <OfficeSheet isVisible={showsOffices} onClose={() => setShowsOffices(false)} />
          </>
        }
      >
        <LinearGradient colors={['#EFF9FE', '#FDFDFD']} style={styles.head}>
          <Image source={Images.tradeIn} style={styles.icon} />
          <AppText>{translate('tradeIn.title')}</AppText>
          <AppText accessibilityRole="header" size={20} weight="bold" align="center">
            {translate('tradeIn.cash')}
          </AppText>
          <TradeInBenefits />
        </LinearGradient>
        <View style={styles.steps}>
          <AppText accessibilityRole="header" size={16} weight="semi_bold">
            {translate('tradeIn.howItWorks')}
          </AppText>
          <TradeInSteps showOfficeLocations={() => setShowsOffices(true)} />
        </View>
      </ListingStep>
      <PostingLoader />
    </>
  )
}

const TradeInBenefits = () => (
  <View style={styles.benefits}>
    {[
      {
        image: Images.tradeInProcess,
        line: translate('tradeIn.quickAndEasy'),
        bold: translate('tradeIn.process'),
      },
      {
        image: Images.tradeInEstimate,
        line: translate('tradeIn.getAQuick'),
        bold: translate('tradeIn.estimate'),
      },
      {
        image: Images.tradeInBuyer,
        line: translate('tradeIn.noNeedToSearch'),
        bold: translate('tradeIn.forABuyer'),
      },
    ].map(({ image, line, bold }) => (
      <View key={bold} style={styles.benefit}>
        <Image source={image} style={styles.benefitImage} />
        <AppText size={11} align="center" color={PALETTE.grey_500}>
          {line}
        </AppText>
        <AppText size={12} weight="bold" align="center">
          {bold}
        </AppText>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: verticalScale(6), paddingVertical: verticalScale(20) },
  icon: { width: 40, height: 43, resizeMode: 'contain' },
  benefits: { flexDirection: 'row', paddingHorizontal: horizontalScale(12), paddingTop: verticalScale(12) },
  benefit: { flex: 1, alignItems: 'center', gap: 2 },
  benefitImage: { width: 70, height: 64, marginBottom: verticalScale(6), resizeMode: 'contain' },
  steps: {
    gap: verticalScale(16),
    marginHorizontal: '5%',
    paddingTop: verticalScale(20),
    borderTopWidth: 1,
    borderColor: COLORS.border,
  },
  footer: {
    ...SHADOWS.M_SHADOW,
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: COLORS.white,
  },
  button: { width: '42%', height: 48, borderRadius: 5 },
  tradeIn: { backgroundColor: PALETTE.DARK_BRAND },
  bold: { fontFamily: 'IBMPlexSansArabic-Bold' },
})
