/*
 * Shows one purchase as a card: names and date, status with progress, a message that folds out,
 * the seller's rating and the guarantee. PurchaseCard takes the texts and steps from
 * getProgressByStatus and the outcome and dispute from meaningOf, and lets the status decide which
 * parts appear. Two local flags hold whether the message and the rating dialog are open, while the
 * parent keeps whether the order has been reviewed. The header, the message's link and the
 * guarantee's dispute lead to the same order screen.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { isRefunded, meaningOf } from '#/data/orderStatus'
import type { Purchase } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Fold } from '#/design/FoldingCard'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { trackEvent } from '#/platform/engagement'

import { Guarantee } from './Guarantee'
import { OrderMessage } from './OrderMessage'
import { getProgressByStatus } from './progress'
import { ProgressRow } from './ProgressRow'
import { PurchaseStatus } from './PurchaseStatus'
import { BuyerModalRate } from '../rating/BuyerModalRate'

type Props = {
  item: Purchase
  /** The buyer has rated the seller for this order. */
  orderReviewed: boolean
  /**
   * Handed to the rating dialog as checkOrderReviewed. The rating button goes once the parent
   * passes orderReviewed as true.
   */
  onReviewed: () => void
}

/** A purchase with its progress, what the buyer can do about it, and its guarantee. */
export function PurchaseCard({ item, orderReviewed, onReviewed }: Props) {
  const { order, brand, model, productId } = item
  const [isOpen, setOpen] = useState(false)
  const [isRating, setRating] = useState(false)
  // An order can lack its status, as old ones do.
  const status = order.dmStatus.name
  // A warranty end date stands for a delivery here: with it a disputed order shows four ticks,
  // without it three ticks and a 4. An unknown or missing status yields no message, hence the
  // default.
  const { displayStatus, progress, message = {} } = getProgressByStatus(status, Boolean(order.warrantyEOD))
  // For a status without a meaning the empty object leaves both undefined, so the guarantee counts
  // as not sold and gets no dispute action.
  const { outcome, dispute } = meaningOf(status) ?? {}
  // Known stages with nothing to say give an empty object, so its keys are counted rather than its
  // presence tested.
  const hasMessage = Object.keys(message).length > 0
  // This leaves orderReviewed out on purpose of the dialog below: it stays mounted when the review
  // comes in, and just the button goes.
  const canRate = status === 'transferred' && item.isMerchant

  const openOrder = () =>
    navigate('OrderSummaryDetails', { orderId: order.id, productId, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM })

  function rate() {
    setRating(true)
    trackEvent('Clicked_Merchant_Rating', {})
  }

  // Built once for two wrappers: a pressable one when there is a message to unfold, a plain view
  // otherwise, so that a card without a message doesn't react to a press there.
  const body = (
    <>
      {displayStatus ? (
        <PurchaseStatus
          text={displayStatus}
          isOpen={hasMessage ? isOpen : undefined}
          onRate={canRate && !orderReviewed ? rate : undefined}
        />
      ) : (
        <AppText testID="txtOrderNoStatus" color={PALETTE.grey_500}>
          {translate('orderNoStatus')}
        </AppText>
      )}
      {progress.length > 0 && <ProgressRow steps={progress} />}
    </>
  )

  return (
    <View testID="containerPurchaseCard" style={[styles.card, commonStyles.shadow]}>
      <PressNativeTouchable onPress={openOrder} style={styles.header}>
        <AppText testID="txtProductName" size={16} weight="semi_bold" style={styles.name}>
          {joinTexts(byLanguage([brand.enName, model.enName], [brand.arName, model.arName]))}
        </AppText>
        <AppText testID="txtDate" size={12} color={PALETTE.grey_500} style={styles.date}>
          {dateText(order.date, 'DD MMM, YYYY')}
        </AppText>
      </PressNativeTouchable>
      {hasMessage ? (
        <PressNativeTouchable
          testID="containerCard"
          accessibilityState={{ expanded: isOpen }}
          onPress={() => setOpen(!isOpen)}
          style={styles.body}
        >
          {body}
        </PressNativeTouchable>
      ) : (
        <View testID="containerCard" style={styles.body}>
          {body}
        </View>
      )}
      <Fold isOpen={isOpen} testID="containerMessage">
        <OrderMessage message={message} onOpenOrder={openOrder} />
      </Fold>
      {canRate && (
        <BuyerModalRate
          modalRateVisible={isRating}
          closeRateBuyerModal={() => setRating(false)}
          checkOrderReviewed={onReviewed}
          orderDetails={item}
        />
      )}
      {order.warrantyEOD && !isRefunded(status) && (
        <Guarantee
          end={order.warrantyEOD}
          interval={order.warrantyInterval}
          isSold={outcome === 'sold'}
          onDispute={dispute === 'open' ? openOrder : undefined}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: horizontalScale(16), borderRadius: 8, backgroundColor: PALETTE.WHITE },
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: horizontalScale(12),
    paddingTop: verticalScale(8),
  },
  name: { flexShrink: 1, textDecorationLine: 'underline' },
  date: { flexShrink: 0 },
  body: { paddingTop: verticalScale(4), paddingBottom: verticalScale(16) },
})
