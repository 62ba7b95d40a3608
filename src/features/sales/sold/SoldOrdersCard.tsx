/*
 * Draws one sale as a card with a coloured strip, its status, the device, and a foot with the date
 * and an arrow to the sale's page. The status alone picks the look, which sets the colours and the
 * icon together. A trade-in differs in three places: a logo replaces the timer, the date is worded
 * differently, and the arrow opens another screen.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { formatDate } from '#/app/helpers/dates'
import { getVariants } from '#/app/helpers/products'
import { MixpanelParams } from '#/constants/events'
import { isRefunded, meaningOf } from '#/data/orderStatus'
import { TRADE_IN } from '#/data/sales'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { saleStatusText } from '#/features/orders/shared/saleStatusText'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { isRTL } from '#/platform/direction'

import type { Sale } from './useSales'
import { TimerOrderSoldComonent } from '../order/TimerOrderSoldComonent'

/** Devices handed in at the office wait for their seller too. */
function lookOf({ statusName }: Sale) {
  // Asked first, so a refunded sale gets the red look whatever outcome its status has.
  if (isRefunded(statusName)) return LOOKS.cancelled
  // A status unknown to meaningOf has no outcome and falls to the shipping look.
  return meaningOf(statusName)?.outcome === 'sold' ? LOOKS.success : LOOKS.shipping
}

/**
 * Stands below lookOf, which reads it only when a card renders, after the module has loaded. The
 * const assertion keeps each strip a fixed pair of colours instead of a list of any length.
 */
const LOOKS = {
  shipping: {
    // A function, so the image is looked up when a card renders and not when this module loads.
    icon: () => Images.checkSquare,
    background: '#f2fbfd',
    strip: ['#0071F2', '#31CDCD'],
    ink: APP_COLORS.primaryBlue,
  },
  success: {
    icon: () => Images.deliveredProduct,
    background: '#f2fcf6',
    strip: ['#24C081', '#17E237'],
    ink: GREEN_INK,
  },
  cancelled: {
    icon: () => Images.cancelledProduct,
    background: '#fef6f5',
    strip: ['#df5545', '#f6892b'],
    ink: RED_INK,
  },
} as const

/**
 * containerStyle is applied after the card's own style, so a list can override the width or the
 * alignment.
 */
type Props = { order: Sale; containerStyle?: StyleProp<ViewStyle> }

/** A sold order in the seller's lists, with the way to its page. */
export function SoldOrdersCard({ order, containerStyle }: Props) {
  const { icon, background, strip, ink } = lookOf(order)
  const isTradeIn = order.statusName === TRADE_IN
  // The first attribute shows twice: beside the name, and again at the head of the full list below
  // it.
  const attributes = getVariants(order)
  // The fallback keeps the word "undefined" out of the arrow's accessibility label when the sale
  // has no name.
  const name = byLanguage(order.modelName, order.modelNameAr) ?? ''

  function open() {
    // Analytics gets a shallow copy, so fields added to it don't end up on the order that goes to
    // the next screen.
    mixpanel.track(MixpanelParams.Seller_views_tracking_page, { ...order })
    crash.log(MixpanelParams.Seller_views_tracking_page)
    // Both screens take the whole order as their parameter, not just its id.
    navigate(isTradeIn ? 'TradeInProductTracker' : 'SoldOrdersDetailsScreen', { order })
  }

  // Only the arrow reacts to a press; the rest of the card is plain views. The strip's gradient
  // runs horizontally, since its start and end differ in x alone.
  return (
    <View testID="cardSoldOrder" style={[styles.card, containerStyle]}>
      <LinearGradient colors={strip} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.strip} />
      <View style={[styles.head, { backgroundColor: background }]}>
        <View style={[styles.disc, { backgroundColor: ink }]}>
          <Image testID="iconOrderStatus" source={icon()} style={styles.discIcon} />
        </View>
        <AppText testID="txtOrderStatus" weight="semi_bold" color={ink} style={styles.words}>
          {saleStatusText(order.statusName)}
        </AppText>
      </View>
      <View style={styles.body}>
        <View style={styles.words}>
          <AppText testID="txtProductName" weight="bold">
            {joinTexts([name, attributes[0]])}
          </AppText>
          <AppText testID="txtProductAttributes" size={12} numberOfLines={1} color={PALETTE.grey_600}>
            {joinTexts(attributes, ', ')}
          </AppText>
        </View>
        {isTradeIn ? (
          <Image source={byLanguage(Images.tradeInLogoEn, Images.tradeInLogoAr)} style={styles.logo} />
        ) : (
          <TimerOrderSoldComonent timeLeft={order.timeLeft} />
        )}
      </View>
      <View style={styles.foot}>
        <Image source={Images.clockSold} style={styles.clock} />
        <AppText testID="txtOrderDate" size={12} color={PALETTE.grey_600} style={styles.words}>
          {`${translate(isTradeIn ? 'soldOrder.addedAt' : 'soldOrder.soldIn')} ${formatDate(order.createdAt)}`}
        </AppText>
        <PressNativeTouchable
          testID="iconArrow"
          accessibilityLabel={`${translate('myOrderDetails')} ${name}`}
          onPress={open}
          style={styles.open}
        >
          <View style={[styles.arrow, { backgroundColor: ink }]}>
            <Image source={Images.redirect} style={[styles.arrowIcon, isRTL && styles.mirrored]} />
          </View>
        </PressNativeTouchable>
      </View>
    </View>
  )
}

/**
 * The card's hidden overflow clips the strip and the tinted head to the rounded corners, and the
 * strip takes the place of the top border. The arrow's touch area is 44 wide and high around a
 * drawn disc of 26. Both discs are round because their radius is half their side, 16 of 32 and 13
 * of 26, so the two numbers must change together. Start and end paddings follow the writing
 * direction by themselves, but an image doesn't, which is why the arrow is flipped for
 * right-to-left languages.
 */
const styles = StyleSheet.create({
  card: {
    width: '95%',
    alignSelf: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderTopWidth: 0,
    borderRadius: 6,
    borderColor: APP_COLORS.disabled,
    backgroundColor: COLORS.white,
  },
  strip: { height: 3 },
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(12),
    paddingVertical: 4,
  },
  disc: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  discIcon: { width: 18, height: 18, resizeMode: 'contain' },
  words: { flex: 1 },
  body: {
    minHeight: verticalScale(86),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(12),
    paddingTop: verticalScale(8),
  },
  logo: { width: 64, height: 64, resizeMode: 'contain' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingStart: horizontalScale(12),
    paddingEnd: horizontalScale(4),
  },
  clock: { width: 14, height: 14, resizeMode: 'contain' },
  open: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 26, height: 26, alignItems: 'center', justifyContent: 'center', borderRadius: 13 },
  arrowIcon: { width: 12, height: 12, resizeMode: 'contain' },
  mirrored: { transform: [{ scaleX: -1 }] },
})
