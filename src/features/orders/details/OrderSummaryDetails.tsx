/*
 * Puts together the page of an order after its payment. The order itself, its details with the
 * status, and the answers about the product are read separately, so parts of the page appear as
 * their data comes. The order decides whether there are cards at all; the details and the status
 * decide what is said about money and guarantee. A dispute starts in the guarantee's card, goes
 * through the sheets beside the screen, and ends with a new read of the order.
 */
import { useQuery } from '@tanstack/react-query'
import { useRef } from 'react'
import { StyleSheet } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { MixpanelParams } from '#/constants/events'
import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { isRefunded } from '#/data/orderStatus'
import { AppButton } from '#/design/AppButton'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import type { ModalizeRef } from '#/design/Modalize'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { answersQuery } from '#/features/product/shared/answersQuery'
import { translate } from '#/i18n/translate'
import { backTo, goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import { DisputeSheets } from './DisputeSheets'
import { GuaranteeBlock } from './GuaranteeBlock'
import { OrderSection } from './OrderSection'
import { PhotosCard } from './PhotosCard'
import { ConditionCard, SpecificationsCard } from './ProductCards'
import { StatusBanner } from './StatusBanner'
import { useOrder } from './useOrder'
import { useOrderDetailsQuery } from '../shared/useOrderDetailsQuery'

/** An order after its payment, as its buyer or its seller sees it. */
export function OrderSummaryDetails({ route: { params } }: ScreenProps<'OrderSummaryDetails'>) {
  // fromOrderPage changes the way back: with it the header leads to ProductsScreen, without it to
  // the page before.
  const { orderId, productId, type, fromOrderPage } = params
  const isBuyer = type === TYPE_ITEM_HISTORY.BOUGHT_ITEM
  const { order, isLoading, readOrder } = useOrder(orderId)
  // What is left in queries is used below: isMissing decides whether the banner offers another
  // try, and refetch carries it out.
  const { orderDetails, orderStatus, ...queries } = useOrderDetailsQuery({ orderId, type })
  // enabled comes after the spread so that it wins over a value from answersQuery. Without a
  // product id nothing is asked, and the condition card gets undefined questions.
  const answers = useQuery({ ...answersQuery(productId), enabled: Boolean(productId) })
  /** The payment is still being checked. */
  const isPending = order?.transaction_status === 'Pending'
  // Shared by two places: the guarantee's card opens the sheet through it, and DisputeSheets
  // attaches and closes it.
  const disputeQuestion = useRef<ModalizeRef>(null)

  // Serves the "try again" button of a missing order and the end of a dispute. Both sources are
  // read, because the order holds the dispute while the status comes with the details; reading one
  // alone could leave the guarantee's card with old data. The banner's own retry needs just the
  // second.
  function readAgain() {
    readOrder()
    queries.refetch()
  }

  // There are three cases: with an order the cards are shown, without one the loader while it is
  // being read, and after that a message with another try. A pending payment hides price and
  // guarantee but keeps banner, photos and product. The guarantee also needs a buyer, the details
  // and a status that is not refunded. The contact button waits for the order or the end of
  // loading, so it never stands alone under the loader.
  return (
    <>
      <Screen
        testID="screenSummary"
        background={PALETTE.GREY_100}
        header={
          <HeaderWithBack
            title={translate(isBuyer ? 'buyerOrderSummary' : 'sellerOrderSummary')}
            onBackPressHandler={() => (fromOrderPage ? backTo('ProductsScreen') : goBack())}
          />
        }
        scrollProps={{ testID: 'elementScrollSummaryScreen' }}
        style={styles.content}
      >
        {order ? (
          <>
            <StatusBanner
              order={order}
              isBuyer={isBuyer}
              status={orderStatus}
              onRetry={queries.isMissing ? queries.refetch : undefined}
            />
            {!isPending && (
              <OrderSection
                order={order}
                // Without the status nobody knows whether the seller earns anything.
                detail={isBuyer || orderStatus ? orderDetails : undefined}
                isBuyer={isBuyer}
                isRefunded={isRefunded(orderStatus)}
              />
            )}
            {!isPending && isBuyer && orderDetails && !isRefunded(orderStatus) && (
              <GuaranteeBlock
                order={order}
                detail={orderDetails}
                status={orderStatus}
                onDispute={() => disputeQuestion.current?.open()}
              />
            )}
            <PhotosCard photos={order.product.product_images} />
            <SpecificationsCard product={order.product} />
            <ConditionCard order={order} questions={answers.data?.responseData} isBuyer={isBuyer} />
          </>
        ) : (
          !isLoading && (
            <ListEmptyComponent
              message={translate('errMessageOrderFetching')}
              buttonTitle={translate('tryAgain')}
              onPress={readAgain}
              style={styles.missing}
            />
          )
        )}
        {(order || !isLoading) && (
          <AppButton
            testID="btnContactUs"
            variant="outline"
            title={translate('contactUs')}
            onPress={contactUsHandler}
          />
        )}
      </Screen>
      <DisputeSheets orderId={orderId} question={disputeQuestion} onAnswer={readAgain} />
      <VelmoLoader isVisible={!order && isLoading} isReading />
    </>
  )
}

/**
 * Needs nothing from the component and so stays outside it. The event is recorded before WhatsApp
 * is asked for, so it counts even if that fails.
 */
async function contactUsHandler() {
  mixpanel.track(MixpanelParams.Contact_Us_Payment_Failed)
  crash.log(MixpanelParams.Contact_Us_Payment_Failed)
  await sendWhatsApp()
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(16) },
  // Leaves room for the button below.
  missing: { height: 'auto' },
})
