/*
 * Shows an order's status text under a small caption, with a rating button and a view more or less
 * sign beside the caption where they apply. Optional props switch the two: onRate brings the
 * button, and a defined isOpen brings the sign. The sign has no press handler of its own, so the
 * parent has to make the area around it pressable, as PurchaseCard does.
 */
import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { FoldArrow } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * For isOpen, false and undefined differ: false shows the sign for more, undefined shows no sign.
 * Test it against undefined, not for truth.
 */
type Props = {
  text: string
  /** Whether the message below is open; undefined without a message. */
  isOpen?: boolean
  /**
   * PurchaseCard leaves this out when the buyer can't rate the seller or has already done so.
   */
  onRate?: () => void
}

/** An order's status in words, with the way to its message or to the seller's rating. */
export const PurchaseStatus = ({ text, isOpen, onRate }: Props) => (
  <View testID="containerStatusView">
    <View style={styles.row}>
      <AppText testID="txtOrderStatus" size={13} color={PALETTE.grey_500}>
        {translate('progressOrderStatus')}
      </AppText>
      {onRate && (
        <AppButton
          testID="btnRateSeller"
          title={translate('sellerProfile.rateSeller')}
          variant="outline"
          hitSlop={6}
          onPress={onRate}
          style={styles.rate}
          titleStyle={styles.rateTitle}
        />
      )}
      {isOpen !== undefined && (
        <View style={styles.more}>
          <AppText testID="btnViewMoreLess" size={12} color={PALETTE.INFO} style={styles.underlined}>
            {translate(isOpen ? 'messageViewLess' : 'messageViewMore')}
          </AppText>
          <FoldArrow isOpen={isOpen} size={normalizeFontSize(10)} color={PALETTE.INFO} />
        </View>
      )}
    </View>
    <AppText testID="txtOrderStatusDetails" size={16} weight="bold" color={PALETTE.INFO}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: horizontalScale(8),
  },
  rate: {
    width: 'auto',
    minWidth: '25%',
    height: verticalScale(34),
    paddingHorizontal: horizontalScale(14),
  },
  rateTitle: { fontSize: normalizeFontSize(12) },
  more: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  underlined: { textDecorationLine: 'underline' },
})
