/*
 * Draws one bid as a card in one of three forms: a highlighted one with a badge and a note, a
 * plain paid one, and a faded expired one. The caller picks the form, and the cards keep no state
 * of their own. Amount, currency and expiry come in as props, and the one way out is onAccept,
 * fired by the accept button. That button needs both a seller's view and a product that isn't
 * closed. The smaller parts and the styles are constants declared further down, which works
 * because they are read at render, after the module has loaded.
 */
import { StyleSheet, View } from 'react-native'

import type { ISODate } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { BidAmount } from '../shared/bids/BidAmount'
import { Countdown } from '../shared/bids/Countdown'

/**
 * The two props that an expired card reads. The live cards add their own to these, so a list can
 * hand the same full set to whichever card it picks.
 */
type Expired = { amount: number; currency: string }
type Props = Expired & {
  expiresAt: ISODate
  /**
   * In the highest card it decides between the two notes. In both live cards it must be true for
   * the accept button to show.
   */
  isSellerProduct: boolean
  /** The product is sold or paused: no bid can be accepted or outbid. */
  isClosed: boolean
  /**
   * Gets no bid id, so the caller has to bind it to the right bid, with a closure for each card.
   */
  onAccept: () => void
}

/**
 * A closed product loses the note, the countdown and the button together, which leaves the badge
 * and the amount. The badge is positioned absolutely, so it takes no room in the column and the
 * label below starts at the card's own padding.
 */
export const HighestBidCard = ({ amount, currency, expiresAt, isSellerProduct, ...props }: Props) => (
  <View style={[styles.card, styles.highest]}>
    <View style={styles.badge}>
      <AppImage source={Images.highestBidBadgeBg} contentFit="cover" style={styles.ribbon} />
      <AppImage source={Images.highestBidBadge} contentFit="contain" style={styles.crown} />
      <AppText testID="txtHighest" size={11} weight="semi_bold" color={PALETTE.WHITE}>
        {translate('biddingSPP.highestBadge')}
      </AppText>
      <AppText testID="txtBid" size={11} weight="semi_bold" color={PALETTE.WHITE}>
        {translate('biddingSPP.bidBadge')}
      </AppText>
    </View>
    <AppText size={12} color={PALETTE.grey_500}>
      {translate('biddingSPP.bid')}
    </AppText>
    <BidAmount amount={amount} currency={currency} size={22} />
    {!props.isClosed && (
      <>
        <View style={styles.note}>
          <AppImage testID="iconTimer" source={Images.timerIcon} contentFit="contain" style={styles.timer} />
          {isSellerProduct ? <SellersNote /> : <BuyersNote />}
        </View>
        <Countdown expiresAt={expiresAt} size={18} />
        {isSellerProduct && <AcceptButton onPress={props.onAccept} />}
      </>
    )}
  </View>
)

/**
 * The wrapping view carries noteText, so both lines shrink beside the timer icon instead of
 * running past the card's edge.
 */
const SellersNote = () => (
  <View style={styles.noteText}>
    <AppText testID="txtAcceptIt" size={12} weight="medium" color={PALETTE.BRAND_COLOR}>
      {translate('biddingSPP.acceptIt')}
    </AppText>
    <AppText testID="txtPaidBid" size={12} color={PALETTE.grey_500}>
      {translate('biddingSPP.paidBid')}
    </AppText>
  </View>
)

const BuyersNote = () => (
  <AppText
    testID="txtAddHigherBid"
    size={12}
    weight="medium"
    color={PALETTE.BRAND_COLOR}
    style={styles.noteText}
  >
    {translate('biddingSPP.addHigher')}
  </AppText>
)

/**
 * Closing the product takes away the countdown and the button in two separate places, because the
 * button stands below the row and not in it. A change to that rule has to reach both.
 */
export const PaidBidCard = ({ amount, currency, expiresAt, isSellerProduct, ...props }: Props) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <PaidAmount amount={amount} currency={currency} />
      {!props.isClosed && (
        <View style={styles.end}>
          <AppText testID="txtEndsIn" size={12} color={PALETTE.grey_500}>
            {translate('biddingSPP.endsIn')}
          </AppText>
          <Countdown expiresAt={expiresAt} />
        </View>
      )}
    </View>
    {isSellerProduct && !props.isClosed && <AcceptButton variant="outline" onPress={props.onAccept} />}
  </View>
)

/**
 * The later styles win in the array: row turns the card's column into a line, and expired fades
 * the card with everything in it.
 */
export const ExpiredBidCard = ({ amount, currency }: Expired) => (
  <View style={[styles.card, styles.row, styles.expired]}>
    <PaidAmount amount={amount} currency={currency} />
    <AppText testID="txtBidExpired" size={12} weight="medium" style={styles.tag}>
      {translate('biddingSPP.bidExpired')}
    </AppText>
  </View>
)

const PaidAmount = ({ amount, currency }: Expired) => (
  <View>
    <AppText testID="txtPaidBid" size={12} color={PALETTE.grey_500}>
      {translate('biddingSPP.paidBidCard')}
    </AppText>
    <BidAmount amount={amount} currency={currency} color={PALETTE.grey_600} />
  </View>
)

/**
 * Without a variant the button gets undefined and keeps AppButton's own default look, as in the
 * highest card. The paid card asks for the outline.
 */
const AcceptButton = ({ variant, onPress }: { variant?: 'outline'; onPress: () => void }) => (
  <AppButton
    testID="btnAcceptBid"
    variant={variant}
    title={translate('biddingSPP.acceptBid')}
    onPress={onPress}
    style={styles.accept}
  />
)

/**
 * Built once when the module loads, so the ribbon's mirroring follows the direction known at that
 * moment. The highest card needs overflow hidden, because its badge lies in the corner and would
 * otherwise cover the rounded edge.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: verticalScale(12),
    padding: horizontalScale(16),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  highest: { overflow: 'hidden', borderWidth: 1.5, borderColor: PALETTE.BRAND_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  end: { width: '58%' },
  expired: { opacity: 0.5 },
  badge: {
    position: 'absolute',
    top: 0,
    end: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(4),
    height: verticalScale(28),
    paddingStart: horizontalScale(20),
    paddingEnd: horizontalScale(24),
  },
  // Its notch is at the start in both directions.
  ribbon: { ...StyleSheet.absoluteFill, transform: [{ scaleX: isRTL ? -1 : 1 }] },
  crown: { width: normalizeFontSize(14), height: normalizeFontSize(14) },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(6),
    marginTop: verticalScale(12),
    marginBottom: verticalScale(6),
  },
  noteText: { flexShrink: 1 },
  timer: { width: normalizeFontSize(16), height: normalizeFontSize(16) },
  tag: {
    paddingHorizontal: horizontalScale(8),
    paddingVertical: verticalScale(4),
    borderRadius: 4,
    backgroundColor: PALETTE.GREY_200,
  },
  accept: { width: '100%', height: verticalScale(44), marginTop: verticalScale(12) },
})
