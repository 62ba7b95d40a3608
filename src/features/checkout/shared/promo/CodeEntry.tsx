import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { translate } from '#/i18n/translate'

import { CardHeading } from '../CardHeading'

type Props = {
  text: string
  onChangeText: (text: string) => void
  onApply: () => void
  error?: string
}

export const CodeEntry = ({ text, onChangeText, onApply, error }: Props) => (
  <SectionCard testID="sectionAddCoupon">
    <CardHeading
      icon={Images.activeMySalesIcon}
      iconTestID="iconAddCoupon"
      title={translate('addCouponCode')}
      titleTestID="txtAddCoupon"
    />
    <View style={styles.row}>
      <AppInput
        testID="inputCoupon"
        accessibilityLabel={translate('addCouponCode')}
        placeholder={translate('applyCoupon')}
        value={text}
        onChangeText={onChangeText}
        onSubmitEditing={onApply}
        returnKeyType="done"
        error={error}
        containerStyle={styles.field}
        inputStyle={styles.input}
        valueStyle={styles.typed}
      />
      <AppButton testID="btnApply" title={translate('apply')} onPress={onApply} style={styles.button} />
    </View>
  </SectionCard>
)

/** The marketplace's own code, once the buyer has removed it. */
export const DefaultCode = ({ code, onPress }: { code: string; onPress: () => void }) => (
  <PressNativeTouchable testID="btnAddDefaultCouponCode" hitSlop={12} onPress={onPress} style={styles.chip}>
    <AppIcon
      testID="iconDiscount"
      name={ICONS.discount}
      size={normalizeFontSize(14)}
      color={PALETTE.BRAND_COLOR}
    />
    <AppText size={13} weight="medium">
      {translate('addNamedCouponCode', { name: code })}
    </AppText>
    <AppIcon testID="iconPlus" name={ICONS.plus} size={normalizeFontSize(11)} color={GREEN_INK} />
  </PressNativeTouchable>
)

/** A code is there, but not for this way to pay. */
export const Warning = () => (
  <View accessibilityRole="alert" style={styles.warning}>
    <Image testID="iconAlert" source={Images.alertIcon} style={styles.icon} />
    <AppText testID="txtError" size={13} color={RED_INK} style={styles.text}>
      {translate('promoCodeCantBeApplied')}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  field: { flex: 1, marginBottom: 0 },
  input: { height: verticalScale(46), paddingTop: 0, paddingBottom: 0 },
  typed: { paddingTop: 0 },
  button: {
    width: horizontalScale(84),
    height: verticalScale(46),
    alignSelf: 'flex-start',
    borderRadius: 0,
    borderTopEndRadius: 8,
    borderBottomEndRadius: 8,
  },
  chip: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingVertical: verticalScale(8),
    paddingHorizontal: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 20,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.DANGER_LIGHTER,
  },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  text: { flex: 1 },
})
