/*
 * Lays out the message of an order from top to bottom: banner, header, lines and link, each left
 * out when the message lacks it. OrderMessage hands the lines to Line in the order they come. The
 * button of a line carries its own action, while the link has no action in the data and runs
 * onOpenOrder from the parent. No state is kept here, so what is shown follows the message passed
 * in.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

import type { OrderMessageLine, OrderProgressMessage } from './messages'

type Props = { message: OrderProgressMessage; onOpenOrder: () => void }

/** What the current stage of an order means for the buyer. */
export const OrderMessage = ({ message, onOpenOrder }: Props) => {
  // The default lets an empty message render as an empty view, which the purchase card relies on
  // for stages with nothing to say. The lines are keyed by their body, so two lines of one message
  // must not share a text.
  const { banner, messageHeader, messageBody = [], link } = message
  return (
    <View style={styles.message}>
      {banner && (
        <View style={[styles.banner, banner.isAlert && styles.alert]}>
          <Image testID="iconMsg" source={banner.icon} style={styles.icon} />
          <AppText testID="txtPurchaseMsg" size={13} weight="bold" color={PALETTE.INFO} style={styles.text}>
            {banner.title}
          </AppText>
        </View>
      )}
      {messageHeader && (
        <AppText testID="txtPurchaseMsg" weight="bold" color={PALETTE.INFO}>
          {messageHeader}
        </AppText>
      )}
      {messageBody.map((line) => (
        <Line key={line.body} {...line} />
      ))}
      {link && (
        <PressNativeTouchable onPress={onOpenOrder} style={styles.link}>
          <AppText testID="txtPurchaseMsg" weight="bold" color={PALETTE.INFO} align="center">
            {link.title}
          </AppText>
        </PressNativeTouchable>
      )}
    </View>
  )
}

/**
 * A line with a button gets a border and space above it, and the button sits below the row of icon
 * and texts. A footer is bold, centred and of size 12 instead of 13. In the refund message the
 * first line has a button and so is framed, and the second is the footer. TITLE_INK is declared
 * further down, which works because Line runs at render, after the module has loaded.
 */
const Line = ({ title, body, icon, button, isFooter = false }: OrderMessageLine) => (
  <View style={[styles.line, button && styles.framed]}>
    <View style={styles.row}>
      {icon && <Image testID="iconMsg" source={icon} style={styles.icon} />}
      <View style={styles.text}>
        {title && (
          <AppText testID="txtPurchaseMsg" size={13} weight="bold" color={TITLE_INK}>
            {title}
          </AppText>
        )}
        {body && (
          <AppText
            testID="txtPurchaseMsg"
            size={isFooter ? 12 : 13}
            weight={isFooter ? 'bold' : 'regular'}
            align={isFooter ? 'center' : undefined}
          >
            {body}
          </AppText>
        )}
      </View>
    </View>
    {button && (
      <PressNativeTouchable onPress={button.onPress} style={styles.button}>
        <Image testID="iconMsg" source={button.icon} style={styles.buttonIcon} />
        <AppText testID="txtPurchaseMsg" size={13} weight="bold" color={PALETTE.INFO}>
          {button.title}
        </AppText>
      </PressNativeTouchable>
    )}
  </View>
)

/** The turquoise of the icons, as dark as text on white needs it. */
const TITLE_INK = '#127C7C'

/**
 * In the banner's style array alert comes after banner, so its border colour wins over the green.
 */
const styles = StyleSheet.create({
  message: { gap: verticalScale(12) },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: APP_COLORS.secondaryGreen,
  },
  alert: { borderColor: APP_COLORS.errorRed },
  icon: { width: 30, height: 30, resizeMode: 'contain' },
  text: { flex: 1 },
  line: { gap: verticalScale(4) },
  framed: { paddingTop: verticalScale(12), borderTopWidth: 1, borderColor: PALETTE.GREY_200 },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  buttonIcon: { width: 20, height: 20, resizeMode: 'contain' },
  link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
