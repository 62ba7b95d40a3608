import { Image, StyleSheet, View } from 'react-native'

import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { code: string; onDelete: () => void }

/** The promo code that the price has been reduced by. */
export const AppliedCode = ({ code, onDelete }: Props) => (
  <View testID="containerCoupon" style={styles.panel}>
    <View style={styles.head}>
      <Image testID="iconCheckmark" source={Images.checkmarkIcon} style={styles.icon} />
      <AppText testID="txtCouponApplied" weight="medium" style={styles.title}>
        {translate('couponCodeApplied')}
      </AppText>
      <PressNativeTouchable hitSlop={12} onPress={onDelete} style={styles.delete}>
        <AppIcon testID="iconDelete" name={ICONS.trash} size={normalizeFontSize(14)} color={RED_INK} />
        <AppText testID="txtDeleteCoupon" size={12} weight="medium" color={RED_INK}>
          {translate('deleteCoupon')}
        </AppText>
      </PressNativeTouchable>
    </View>
    <AppText testID="txtCouponName" size={20} weight="bold">
      {code}
    </AppText>
    <AppText testID="txtCancelCoupon" size={12} color={PALETTE.grey_500}>
      {translate('canCancelCoupon')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  panel: {
    gap: verticalScale(6),
    padding: horizontalScale(16),
    borderTopWidth: 3,
    borderRadius: 8,
    borderColor: PALETTE.SUCCESS,
    backgroundColor: PALETTE.SUCCESS_LIGHTER,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
  title: { flex: 1 },
  delete: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
