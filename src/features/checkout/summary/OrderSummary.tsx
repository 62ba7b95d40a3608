import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FreshChatButton } from '#/app/components/FreshChatButton'
import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { PAYMENT_STATUS } from '#/constants/tables'
import { AppButton } from '#/design/AppButton'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import type { ModalizeRef } from '#/design/Modalize'
import { Screen } from '#/design/Screen'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { DeliveryExpectations } from '#/features/product/shared/delivery/DeliveryExpectations'
import { Velmo10DaysWarranty } from '#/features/product/shared/guarantee/Velmo10DaysWarranty'
import { formatAmount, translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import type { KeyboardAwareScrollViewRef } from '#/platform/keyboard'

import { OrderedProduct } from './OrderedProduct'
import { useOrderDraft } from './useOrderDraft'
import { useProceed } from './useProceed'
import { VelmoAddOnsList } from '../addOns/VelmoAddOnsList'
import { BiddingPanel } from '../bid/BiddingPanel'
import { DestinationSection, ContactSection } from '../buyer/BuyerSections'
import { useBuyer } from '../buyer/useBuyer'
import { GuaranteeOptions } from '../guarantee/GuaranteeOptions'
import { choose } from '../shared/choice'
import { CostCard } from '../shared/costs/CostCard'
import { ReserveSummary } from '../shared/costs/ReserveSummary'
import { offersGuarantee } from '../shared/guarantee'
import { CouponCard } from '../shared/promo/CouponCard'
import { SigninModal } from '../signin/SigninModal'

/** The first step of the checkout: what is bought or bid for, by whom, where to, and what it costs. */
export function OrderSummary({ navigation, route }: ScreenProps<'OrderSummary'>) {
  const { product, isSellerProduct, isBiddingProduct = false, highestBid = 0, showWarranty } = route.params
  const currency = useCurrency()
  // A bid that the seller has accepted is paid at its own price, and takes no promo code either.
  const isAcceptedBid = route.params.status === PAYMENT_STATUS.COMPLETE_BIDDING && Boolean(product.bid_price)
  const isBid = isBiddingProduct || isAcceptedBid
  const takesBids = isBiddingProduct && product.billingSettings.activate_bidding
  const order = useOrderDraft({
    product,
    choice: route.params,
    isBid,
    isAcceptedBid,
    highestBid: takesBids ? highestBid : 0,
  })
  const [typedCode, setTypedCode] = useState(route.params.promoCodeName ?? '')
  const buyer = useBuyer(navigation)
  const isReservation = order.deposit > 0
  const setsBid = takesBids && !isReservation

  const signIn = useRef<ModalizeRef>(null)
  const page = useRef<KeyboardAwareScrollViewRef>(null)
  const addressTop = useRef(0)
  const { proceed, isProceeding, addressError } = useProceed({
    navigation,
    route,
    order,
    buyer,
    onGuest: () => signIn.current?.open(),
    onBadAddress: () => page.current?.scrollTo({ y: addressTop.current }),
  })

  function chooseGuarantee(interval: number) {
    if (interval === route.params.guaranteeIntervalValue) return
    let { promoCodeName } = route.params
    // Where no code counts, the one that was typed is meant to, also if nobody has applied it yet.
    if (promoCodeName === null || order.costs?.isReduced === false) promoCodeName = typedCode || undefined
    if (promoCodeName) mixpanel.track(MixpanelParams.Apply_Promo_Buyer)
    choose(product._id, { guaranteeIntervalValue: interval, promoCodeName })
  }

  const deliveryRules = product.delivery_rules[0]?.delivery_rule ?? []
  const title = isReservation ? 'reserve.reservationSummary' : isBiddingProduct ? 'addBid' : 'orderSummary'

  return (
    <View style={styles.screen}>
      <Screen
        testID="screenOrderSummary"
        background={PALETTE.GREY_100}
        header={<HeaderWithBack title={translate(title)} onBackPressHandler={() => navigation.goBack()} />}
        footer={
          <View style={styles.bar}>
            <AppButton
              testID="btnProceed"
              title={
                isReservation
                  ? translate('reserveFor', { amount: formatAmount(order.deposit), currency })
                  : translate('proceedToPayment')
              }
              disabled={!order.isReady}
              loading={buyer.isSaving}
              onPress={proceed}
              style={styles.button}
              titleStyle={styles.buttonTitle}
            />
          </View>
        }
        style={styles.content}
        scrollProps={{ ref: page }}
      >
        {setsBid ? (
          <BiddingPanel product={product} highestBid={highestBid} bid={order.bid} onChange={order.setBid} />
        ) : (
          <OrderedProduct product={product} />
        )}
        {buyer.user && !buyer.user.name && <ContactSection name={buyer.name} onChange={buyer.setName} />}
        {buyer.user && (
          <View onLayout={({ nativeEvent }) => (addressTop.current = nativeEvent.layout.y)}>
            <DestinationSection address={buyer.address} onChange={buyer.changeAddress} error={addressError} />
          </View>
        )}
        {deliveryRules.length > 0 && !isSellerProduct && (
          <View style={styles.delivery}>
            <DeliveryExpectations cities={deliveryRules} />
          </View>
        )}
        {showWarranty && <Velmo10DaysWarranty />}
        {!isBiddingProduct && order.hasExtras && (
          <VelmoAddOnsList
            data={order.addOnsList}
            currency={currency}
            selectedData={order.selectedAddOns}
            setSelectedData={order.setSelectedAddOns}
          />
        )}
        {!isBid && order.hasExtras && (
          <CouponCard
            productId={product._id}
            choice={route.params}
            text={typedCode}
            onChangeText={setTypedCode}
          />
        )}
        {/* Bids are priced and ordered with the guarantee that every order has. */}
        {!isBid && order.hasExtras && offersGuarantee(product) && (
          <GuaranteeOptions
            options={product.models.extended_checks}
            interval={route.params.guaranteeIntervalValue ?? 0}
            onChange={chooseGuarantee}
          />
        )}
        {isReservation && order.costs ? (
          <ReserveSummary costs={order.costs} />
        ) : (
          <CostCard
            product={product}
            price={isBid ? order.bid : product.sell_price}
            costs={order.costs}
            isBid={isBid}
            isLoading={order.isLoading}
            onRetry={order.onRetry}
          />
        )}
      </Screen>
      <FreshChatButton extraPadding={90} />
      <SigninModal
        modalRef={signIn}
        closeModal={() => signIn.current?.close()}
        openSignin={() => signIn.current?.close()}
        navigation={navigation}
      />
      <VelmoLoader isVisible={order.isPricing || isProceeding} isReading={!isProceeding} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: verticalScale(12), padding: horizontalScale(16) },
  delivery: { borderRadius: 8, backgroundColor: PALETTE.WHITE },
  bar: {
    paddingVertical: verticalScale(12),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  button: { width: horizontalScale(343) },
  buttonTitle: { ...FONTS.semi_bold, fontSize: normalizeFontSize(16) },
})
