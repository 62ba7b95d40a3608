/*
 * Holds two sheets that ask the seller to confirm a decision on a bid, each with a breakdown of
 * the costs. The parent opens them through the ref: onShowBidInfo picks the bid, stores it with
 * its listing and opens the sheet for the decision. Confirming closes the sheet and dispatches the
 * request for the stored pair, so later changes to the list don't alter which bid is decided.
 */
import { useNavigation } from '@react-navigation/native'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { usePlainMoney } from '#/app/helpers/money'
import { requestAcceptBid, requestRejectBid } from '#/data/actions'
import type { Listing } from '#/data/records'
import { useDispatch } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { Navigation } from '#/navigation/params'

import { sellerNet } from './sellerNet'

type Bid = Listing['bidding'][number]
type Decision = 'accept' | 'reject'

export type BidDecisionRef = { onShowBidInfo: (listing: Listing, decision: Decision) => void }

type Props = { ref: Ref<BidDecisionRef>; onRejected?: () => void }

/** Accepts or rejects the last bid that came with a listing, with what it leaves for the seller. */
export function BidDecisionSheets({ ref, onRejected }: Props) {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  // Undefined until the first request to show a bid. It isn't cleared on closing, so the costs
  // stay drawn while a sheet closes.
  const [decided, setDecided] = useState<{ listing: Listing; bid: Bid }>()
  const acceptSheet = useRef<ModalizeRef>(null)
  const rejectSheet = useRef<ModalizeRef>(null)

  // One pair of sheets serves a whole list of cards, since the listing comes with the call and not
  // as a prop.
  useImperativeHandle(ref, () => ({
    onShowBidInfo(listing, decision) {
      // The last entry is taken, whatever the length of the list; with an empty one at(-1) gives
      // undefined, and no sheet opens.
      const bid = listing.bidding.at(-1)
      if (!bid) return
      // Stored along with the opening, so that the sheet shows the costs of this bid and not of
      // the one before.
      setDecided({ listing, bid })
      ;(decision === 'accept' ? acceptSheet : rejectSheet).current?.open()
    },
  }))

  // The ids come from the stored pair, not from the current list. Navigation goes along as well,
  // which the rejection does without.
  function accept() {
    acceptSheet.current?.close()
    if (decided) dispatch(requestAcceptBid(decided.listing._id, decided.bid.bid_id, navigation))
  }

  function reject() {
    rejectSheet.current?.close()
    if (decided) dispatch(requestRejectBid(decided.listing._id, decided.bid.bid_id))
    onRejected?.()
  }

  return (
    <>
      <Modalize ref={acceptSheet} accessibilityLabel={translate('acceptTheBid')}>
        <View style={styles.content}>
          {decided && <BidCosts bid={decided.bid} />}
          <AppButton
            testID="btnAcceptBid"
            titleTestID="txtAcceptBid"
            title={translate('acceptTheBid')}
            onPress={accept}
          />
          <AppButton
            testID="btnCancel"
            titleTestID="txtCancel"
            variant="plain"
            title={translate('cancel')}
            onPress={() => acceptSheet.current?.close()}
          />
        </View>
      </Modalize>
      <Modalize ref={rejectSheet}>
        <View style={styles.content}>
          <AppText testID="txtAreYouSure" accessibilityRole="header" align="center" color={RED_INK}>
            {translate('areYouSure')}
          </AppText>
          {decided && <BidCosts bid={decided.bid} />}
          <AppButton
            testID="btnCancel"
            titleTestID="txtCancel"
            variant="plain"
            title={translate('cancel')}
            onPress={() => rejectSheet.current?.close()}
          />
          <AppButton
            testID="btnRejectBid"
            titleTestID="txtRejectBid"
            variant="danger"
            title={translate('rejectTheBid')}
            onPress={reject}
          />
        </View>
      </Modalize>
    </>
  )
}

/**
 * Lists what the bid is made of, from the amount down to what is left for the seller. The total
 * comes from sellerNet and isn't worked out from the rows here.
 */
function BidCosts({ bid }: { bid: Bid }) {
  const plain = usePlainMoney()
  // Zero and a missing charge both count as free: a charge of 0 gives the word for free in green
  // under the test ID txtFree, while 25 gives the formatted amount, without a colour of its own,
  // under txtShippingFeeValue.
  const shipping = bid.shipping_charge
  return (
    <View style={styles.card}>
      <Row
        testIDs={['txtTheBidLabel', 'txtBidAmountValue']}
        label={translate('theBid')}
        value={plain(bid.buy_amount)}
      />
      <Row
        testIDs={['txtCommisionLabel', 'txtBidCommisionValue']}
        label={translate('commissionFee')}
        value={plain(bid.commission)}
      />
      <Row
        testIDs={['txtShippingFeeLabel', shipping ? 'txtShippingFeeValue' : 'txtFree']}
        label={translate('shippingFee')}
        value={shipping ? plain(shipping) : translate('free')}
        color={shipping ? undefined : GREEN_INK}
      />
      <Row testIDs={['txtVATLabel', 'txtVATValue']} label={translate('vat')} value={plain(bid.vat)} />
      <View style={styles.rule} />
      <Row
        testIDs={['txtTotalForSeller', 'txtTotalBidAmount']}
        label={translate('totalForSeller')}
        value={plain(sellerNet(bid))}
        color={GREEN_INK}
        isBold
      />
    </View>
  )
}

type RowProps = {
  testIDs: [label: string, value: string]
  label: string
  value: string
  /**
   * Colours the value alone, while isBold works on both texts.
   */
  color?: string
  isBold?: boolean
}

const Row = ({ testIDs: [labelID, valueID], label, value, color, isBold }: RowProps) => (
  <View style={styles.row}>
    <AppText testID={labelID} weight={isBold ? 'bold' : 'regular'}>
      {label}
    </AppText>
    <AppText testID={valueID} weight={isBold ? 'bold' : 'medium'} color={color}>
      {value}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  content: { gap: verticalScale(14), padding: horizontalScale(20) },
  card: {
    gap: verticalScale(10),
    padding: horizontalScale(14),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: horizontalScale(12) },
  rule: { height: 1, backgroundColor: COLORS.border },
})
