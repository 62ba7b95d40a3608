/*
 * Adds a strip to a listing card with buttons to accept or reject and the current bid price. It
 * draws nothing unless bidding is switched on in the settings and the listing has an open bid. The
 * strip sends no request itself: a press goes through onShowBidInfo to the sheets that ask for
 * confirmation, and accepting first checks that the listing hasn't run out.
 */
import { Image, StyleSheet, View } from 'react-native'

import { useShortMoney } from '#/app/helpers/money'
import type { Listing } from '#/data/records'
import { useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'

import type { BidDecisionRef } from './BidDecisionSheets'

/**
 * The callback takes its type from the sheets' handle, so that a change of its signature there
 * shows up here.
 */
type Props = { listing: Listing; onShowBidInfo: BidDecisionRef['onShowBidInfo'] }

/** A field of the settings themselves, not one of their entries: servers that send a list have it off. */
const useIsBiddingEnabled = () =>
  (useParam('settings') as { is_bidding_enabled?: boolean } | undefined)?.is_bidding_enabled === true

/** Accept or reject the bid that came with the listing. */
export function BidDecision({ listing, onShowBidInfo }: Props) {
  const money = useShortMoney()
  const isEnabled = useIsBiddingEnabled()
  // One bid with either status is enough; an empty list gives false, and the strip stays away.
  const isOpen = listing.bidding.some(({ bid_status }) => bid_status === 'open' || bid_status === 'active')
  if (!isEnabled || !isOpen) return null

  // The moment of expiry already counts as expired, and so does a date that can't be parsed, as a
  // comparison with NaN is false. The seller then gets an alert that asks for a renewal, and no
  // sheet opens. Rejecting has no such check.
  function accept() {
    if (Date.now() < Date.parse(listing.expiryDate)) return onShowBidInfo(listing, 'accept')
    showAlert(translate('yourProductExpired'), translate('pleaseRenewYourProduct'), [
      { text: translate('ok') },
    ])
  }

  return (
    <View style={styles.row}>
      <PressNativeTouchable onPress={accept} style={[styles.button, styles.accept]}>
        <Image source={Images.checkCircleWhite} style={styles.icon} />
        <AppText testID="txtAcceptBid" size={12} color={COLORS.white}>
          {translate('shortAcceptBidMessage')}
        </AppText>
      </PressNativeTouchable>
      <PressNativeTouchable
        onPress={() => onShowBidInfo(listing, 'reject')}
        style={[styles.button, styles.reject]}
      >
        <Image source={Images.xCircleWhite} style={styles.icon} />
        <AppText testID="txtRejectBid" size={12} color={COLORS.white}>
          {translate('shortRejectBidMessage')}
        </AppText>
      </PressNativeTouchable>
      <View style={styles.bid}>
        <AppText testID="txtHighestBid" size={11} color={PALETTE.grey_500}>
          {translate('highestBid')}
        </AppText>
        <AppText testID="txtBidPrice" weight="bold">
          {money(listing.current_bid_price)}
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    padding: horizontalScale(10),
    borderTopWidth: 1,
    borderColor: COLORS.border,
  },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: horizontalScale(12),
    borderRadius: 8,
  },
  accept: { backgroundColor: COLORS.primaryBlue },
  reject: { backgroundColor: RED_INK },
  icon: { width: 16, height: 16, resizeMode: 'contain' },
  bid: { flex: 1, alignItems: 'flex-end' },
})
