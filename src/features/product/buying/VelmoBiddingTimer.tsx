/*
 * Shows a strip with the highest bid and its countdown, and opens the sheet of all bids on a
 * press. The strip and the sheet share one flag, isOpen. A buyer who bids from the sheet closes it
 * first and then goes on through useBuyRoad; a seller's choice goes to the parent through
 * confirmAcceptBid. Without an amount or an expiry neither the strip nor the sheet is rendered.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Bid, Product } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { type Acceptance, BidsSheet } from './BidsSheet'
import type { BidList } from './useBiddingQuery'
import { useBuyRoad } from './useBuyRoad'
import { BidAmount } from '../shared/bids/BidAmount'
import { Countdown } from '../shared/bids/Countdown'

/**
 * Leaves out onChooseBid because the same callback comes in here as confirmAcceptBid. It gets its
 * usual name back when it is handed to BidsSheet.
 */
type Props = Omit<Acceptance, 'onChooseBid'> & {
  item: Product
  /**
   * Partial, since a product may have no highest bid; amount and expiresAt have to be checked
   * before use.
   */
  highestBidData: Partial<Bid>
  biddingList: BidList | undefined
  confirmAcceptBid: Acceptance['onChooseBid']
  trackProduct: (event: string) => void
  currency: string
  isSellerProduct: boolean
  isBiddingProduct: boolean
}

/** The highest bid on a product and the time that it still has. A press shows all bids. */
export function VelmoBiddingTimer({ item, highestBidData, biddingList, ...props }: Props) {
  const { currency, isSellerProduct, isBiddingProduct, trackProduct } = props
  const { amount, expiresAt } = highestBidData
  // Outlives a render that returns null, as the component stays mounted. If the bid vanishes while
  // the sheet is open and then returns, the sheet shows again.
  const [isOpen, setOpen] = useState(false)
  // Called before the early return, as hooks must run on each render, so the amount handed over
  // may still be undefined.
  const { buy } = useBuyRoad({
    item,
    isSellerProduct,
    isBiddingProduct,
    highestBid: amount,
    trackProduct,
  })
  // An amount of 0 counts as no bid. Past this line both values are known to be set, which the
  // countdown and the amount rely on.
  if (!amount || !expiresAt) return null

  // Closes the sheet before buying starts, so that it doesn't stay open over whatever step comes
  // next. The result of buy is passed back to the button.
  function bidNow() {
    setOpen(false)
    return buy()
  }

  // The sheet is a sibling of the strip, not a child, so presses in it are no part of the strip's
  // button. It gets biddingList?.items, and an undefined list there means that no answer has come,
  // unlike an empty one.
  return (
    <>
      <PressNativeTouchable onPress={() => setOpen(!isOpen)} style={styles.strip}>
        <View>
          <AppText size={11} color={PALETTE.grey_500}>
            {translate('biddingSPP.highestBid')}
          </AppText>
          <BidAmount amount={amount} currency={currency} size={20} />
        </View>
        {isSellerProduct && (
          // Part of the strip, which is the button.
          <View testID="btnAcceptBid" style={styles.accept}>
            <AppText size={12} weight="medium" color={PALETTE.WHITE}>
              {translate('biddingSPP.accept')}
            </AppText>
          </View>
        )}
        <View style={isSellerProduct ? styles.ownTime : styles.time}>
          <View style={styles.hint}>
            <AppImage source={Images.timerIcon} contentFit="contain" style={styles.icon} />
            <AppText size={11} color={PALETTE.BRAND_COLOR} style={styles.hintText}>
              {translate(
                isSellerProduct ? 'highestbiddingCard.bidExpiresSeller' : 'highestbiddingCard.bidExpires',
              )}
            </AppText>
          </View>
          <Countdown expiresAt={expiresAt} />
        </View>
      </PressNativeTouchable>
      <BidsSheet
        item={item}
        isVisible={isOpen}
        closeModal={() => setOpen(false)}
        bidding={biddingList?.items}
        highest_bid={amount}
        currency={currency}
        isSellerProduct={isSellerProduct}
        onPressBidNow={bidNow}
        onChooseBid={props.confirmAcceptBid}
        calculationPrice={props.calculationPrice}
        highestBidRefetch={props.highestBidRefetch}
      />
    </>
  )
}

/**
 * The strip wraps. For a seller the time takes the full width and so drops to a second line, while
 * the auto margin pushes the accept label to the end of the first. For a buyer the time fills the
 * rest of the only line.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: horizontalScale(16),
    rowGap: verticalScale(6),
    marginHorizontal: horizontalScale(16),
    marginVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(12),
    paddingVertical: verticalScale(10),
    borderRadius: 8,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  time: { flex: 1 },
  // Below the amount and the button.
  ownTime: { width: '100%' },
  hint: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  icon: { width: normalizeFontSize(13), height: normalizeFontSize(13) },
  hintText: { flexShrink: 1 },
  accept: {
    marginStart: 'auto',
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(7),
    borderRadius: 4,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
})
