import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { formatAmount, translate } from '#/i18n/translate'

type Props = {
  /** Undefined while it isn't known. */
  total: number | undefined
  /** The deposit of a reservation, which is paid in place of the total. */
  deposit?: number
  disabled: boolean
  loading: boolean
  onPress: () => unknown
}

/** What will be paid, and the button that pays it. */
export function PayBar({ total, deposit, ...button }: Props) {
  const currency = useCurrency()
  if (deposit !== undefined)
    return (
      <View style={styles.bar}>
        <AppButton
          testID={`btnCompleteOrder ${button.disabled ? 'disabled' : 'enabled'}`}
          title={translate('reserveFor', { amount: formatAmount(deposit), currency })}
          {...button}
        />
      </View>
    )
  return (
    <View style={[styles.bar, styles.row]}>
      <View style={styles.total}>
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('totalAmount')}
        </AppText>
        {total === undefined ? (
          <Skeleton style={styles.placeholder} />
        ) : (
          <AppText testID="txtTotalAmount" size={20} weight="bold" numberOfLines={1} adjustsFontSizeToFit>
            {formatAmount(total)}
            <AppText size={13} weight="medium">{` ${currency}`}</AppText>
          </AppText>
        )}
      </View>
      <AppButton
        testID="btnCompleteOrder"
        title={translate('completeOrder')}
        {...button}
        style={styles.button}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    paddingVertical: verticalScale(14),
    paddingHorizontal: horizontalScale(20),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  total: { flexGrow: 1 },
  placeholder: { width: horizontalScale(110), height: verticalScale(24), marginTop: verticalScale(4) },
  // Gives way to an amount in the millions.
  button: { width: horizontalScale(190), flexShrink: 1 },
})
