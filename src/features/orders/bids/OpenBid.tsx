/*
 * Shows the time left on an open bid as hours, minutes and seconds, and offers a button to delete
 * it. Pressing the time opens the product. The delete button lies outside that pressable area, so
 * it doesn't navigate as well, and it merely calls onDelete: the confirmation and the request
 * belong to the owner's sheet.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import type { Bid } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { timeLeft } from '#/features/product/shared/bids/timeLeft'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useNow } from '#/navigation/useNow'

/** What is left of a bid, the way to its product, and the way out. */
export function OpenBid({ bid, onDelete }: { bid: Bid; onDelete: () => void }) {
  // The remaining time is derived at render from the expiry and the current time and isn't kept in
  // state, so there is no counter that could drift from expiresAt.
  const { hours, minutes, seconds } = timeLeft(bid.expiresAt, useNow())
  // The name is a fixed word for keys and test identifiers, while the label is translated.
  // Building identifiers from the label would make them change with the language.
  const parts = [
    { name: 'Hours', value: hours, label: translate('highestbiddingCard.hours') },
    { name: 'Minutes', value: minutes, label: translate('highestbiddingCard.mins') },
    { name: 'Seconds', value: seconds, label: translate('highestbiddingCard.seconds') },
  ]
  // Each value and its label are direct children of the row, so that the row's gap and baseline
  // apply to them. The Fragment is written out because the short form can't take a key.
  return (
    <>
      <PressNativeTouchable
        onPress={() => navigate('ProductDetailsScreen', { id: bid.productId })}
        style={styles.time}
      >
        <AppText testID="txtBidExpiresAt" size={13} color={PALETTE.grey_500}>
          {translate('bidExpiresAt')}
        </AppText>
        <View style={styles.row}>
          {parts.map(({ name, value, label }) => (
            <Fragment key={name}>
              <AppText testID={`txt${name}Value`} size={18} weight="bold">
                {value}
              </AppText>
              <AppText testID={`txt${name}Label`} size={12} color={PALETTE.grey_500} style={styles.label}>
                {label}
              </AppText>
            </Fragment>
          ))}
        </View>
      </PressNativeTouchable>
      <AppButton
        testID="btnDeleteBid"
        title={translate('deleteBidButton')}
        hitSlop={4}
        onPress={onDelete}
        style={styles.button}
        titleStyle={styles.buttonTitle}
      />
    </>
  )
}

/**
 * The gap of 4 separates a value from its label, and the label's end margin adds 8, so 12 (before
 * scaling) lie between one unit and the next. That keeps each number visibly with its own label.
 */
const styles = StyleSheet.create({
  time: {
    gap: verticalScale(4),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: horizontalScale(4) },
  label: { marginEnd: horizontalScale(8) },
  button: {
    width: 'auto',
    height: verticalScale(36),
    alignSelf: 'flex-start',
    marginTop: verticalScale(12),
    paddingHorizontal: horizontalScale(20),
    backgroundColor: PALETTE.DANGER_LIGHTER,
  },
  buttonTitle: { fontSize: normalizeFontSize(13), color: '#C93232' },
})
