/*
 * Shows one bid as a folding card, with the product name and date in the header and a body chosen
 * by the bid's state. getBiddingType sorts the bid, and OpenBid, AcceptedBid or ClosedBid fills
 * the fold. Deleting takes two steps: OpenBid's onDelete only mounts ModalDeleteBid, which asks
 * and sends the request. After a success onDeleted tells the owner, as the card doesn't change the
 * bid itself.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Bid } from '#/data/records'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { Fold } from '#/design/FoldingCard'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { commonStyles, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'

import { AcceptedBid } from './AcceptedBid'
import { ClosedBid } from './ClosedBid'
import { ModalDeleteBid } from './ModalDeleteBid'
import { OpenBid } from './OpenBid'
import { BIDDING_CARD_TYPES, getBiddingType } from '../history/biddingType'

type Props = { item: Bid; currency: string; onDeleted: () => void }

/** A bid of the buyer's. It opens to the time that is left, to its order, or to why its amount went back. */
export function BidCard({ item, currency, onDeleted }: Props) {
  const [isOpen, setOpen] = useState(false)
  // Kept apart from isOpen, so folding the card and showing the sheet don't affect each other.
  const [isDeleting, setDeleting] = useState(false)
  // The open body needs both no type and the status 'open'. A bid that matches none of the three
  // conditions still gets its header, but the fold stays empty.
  const type = getBiddingType(item)

  // The sheet sits outside the fold and is mounted only while isDeleting is true. Its closing sets
  // the flag back, so the next press mounts a new one, which opens by itself.
  return (
    <View style={[styles.card, commonStyles.shadow]}>
      <PressNativeTouchable
        testID="containerCard"
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.header}
      >
        <AppText testID="txtProductName" size={15} weight="semi_bold" style={styles.name}>
          {byLanguage(item.productName, item.productNameAr)}
        </AppText>
        <AppText testID="txtDate" size={12} color={PALETTE.grey_500}>
          {dateText(item.createdAt, 'MM/DD/YYYY')}
        </AppText>
        <AppIcon
          name={isOpen ? ICONS.arrowUp : ICONS.arrowDown}
          size={normalizeFontSize(10)}
          color={PALETTE.INFO}
        />
      </PressNativeTouchable>
      <Fold isOpen={isOpen} testID="containerBid">
        {!type && item.status === 'open' && <OpenBid bid={item} onDelete={() => setDeleting(true)} />}
        {type === BIDDING_CARD_TYPES.BID_ACCEPTED && <AcceptedBid bid={item} />}
        {type === BIDDING_CARD_TYPES.REFUND_COMPLETE && <ClosedBid bid={item} />}
      </Fold>
      {isDeleting && (
        <ModalDeleteBid
          bid={item}
          currency={currency}
          changeStatusOpenDeleteModal={() => setDeleting(false)}
          updateProductsAfterDelete={onDeleted}
        />
      )}
    </View>
  )
}

/**
 * The name takes the width that the date and the arrow leave, so a long name wraps rather than
 * pushing them out.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: horizontalScale(16), borderRadius: 8, backgroundColor: PALETTE.WHITE },
  header: {
    minHeight: verticalScale(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingVertical: verticalScale(10),
  },
  name: { flex: 1 },
})
