/*
 * Offers to reserve a product for a deposit. Beside the button stands either the full price or,
 * for a car, the way to an expert; both the layout and the size of the button's text follow from
 * that one choice. Pressing and checking are left to the caller, through `BuyButton`.
 */
import { StyleSheet, View } from 'react-native'

import { Cars } from '#/constants/tables'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { formatAmount, translate } from '#/i18n/translate'

import { BuyButton } from './BuyButton'

/**
 * For a car `price` isn't shown, and for anything else `onAskExpert` is never called.
 */
type Props = {
  price: number
  deposit: number
  currency: string
  categoryName: string | undefined
  onReserve: () => unknown
  onAskExpert: () => void
  isChecking: boolean
}

/** Cars offer a word with an expert in place of the price. */
export function ReserveBar({ price, deposit, currency, categoryName, ...props }: Props) {
  const isCar = categoryName === Cars.CategoryName
  // One string for the visible text and for the name that `BuyButton` gives itself while its
  // spinner is shown, so the two can't differ.
  const label = `${translate('reservePrice')} ${deposit} ${currency}`
  return (
    <View style={styles.row}>
      {isCar ? (
        <PressNativeTouchable onPress={props.onAskExpert} style={styles.expert}>
          <AppImage source={Images.corlan} contentFit="cover" style={styles.portrait} />
          <AppText size={13} weight="medium" color={PALETTE.BRAND_COLOR}>
            {translate('askAnExpert')}
          </AppText>
        </PressNativeTouchable>
      ) : (
        <View style={styles.price}>
          <AppText size={18} weight="bold" numberOfLines={1}>
            {`${formatAmount(price)} ${currency}`}
          </AppText>
          <AppText size={11} color={PALETTE.grey_500}>
            {translate('reserveSubTitleMessage')}
          </AppText>
        </View>
      )}
      <BuyButton
        name={label}
        onPress={props.onReserve}
        isChecking={props.isChecking}
        style={[styles.reserve, isCar && styles.wide]}
      >
        <AppText size={isCar ? 15 : 14} weight="semi_bold" color={PALETTE.WHITE} align="center">
          {label}
        </AppText>
      </BuyButton>
    </View>
  )
}

/**
 * `reserve` and `wide` reach `BuyButton` after its own style and win over it: for a car the
 * horizontal padding drops from 16 to 8 before scaling, and the button takes the room left beside
 * the expert.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch', gap: horizontalScale(12) },
  price: { flex: 1, justifyContent: 'center' },
  expert: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(12),
    borderWidth: 1.5,
    borderRadius: 30,
    borderColor: PALETTE.BRAND_COLOR,
  },
  portrait: { width: 32, height: 32, borderRadius: 16 },
  reserve: { minWidth: horizontalScale(150) },
  wide: { flex: 1, paddingHorizontal: horizontalScale(8) },
})
