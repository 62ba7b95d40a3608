/*
 * Draws the card in which a bid is stepped up and down, without keeping the amount itself. The
 * parent passes the current bid in; a press works out the next amount with the helpers of
 * bidAmount and hands it to onChange, and the new amount shows once the parent renders again with
 * it. The highest bid is only displayed here and puts no limit on the buttons.
 */
import { Image, StyleSheet, View } from 'react-native'

import { useMoney } from '#/app/helpers/money'
import type { Product } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { translate } from '#/i18n/translate'

import { decreaseBid, increaseBid } from './bidAmount'

type Props = {
  product: Product
  /**
   * With 0 the row for the highest bid is left out.
   */
  highestBid: number
  bid: number
  /**
   * Receives the whole new amount, not the step.
   */
  onChange: (bid: number) => void
}

/** Where a buyer sets the amount of a bid. */
export function BiddingPanel({ product, highestBid, bid, onChange }: Props) {
  const money = useMoney()
  // The order of the three parts is fixed here, so their translations have to read well in this
  // order in each language.
  const duration = [
    translate('bidding.YourBidIsAddedFor'),
    translate('bidding.24'),
    translate('bidding.hour'),
  ].join(' ')
  // The minus button is off when a step down would change nothing, which decreaseBid shows by
  // returning the bid it was given. With a sell_price of 400, a bid of 450 can go down to 400, but
  // 440 stays as it is, since 390 would be too low. The plus button has no upper end.
  return (
    <SectionCard testID="panelBidding">
      <Image source={Images.sitBiddingCover} style={styles.cover} />
      {highestBid !== 0 && (
        <View style={styles.highest}>
          <AppText color={PALETTE.grey_500}>{translate('bidding.HighestBid')}</AppText>
          <AppText testID="txtHighestBid" size={16} weight="bold">
            {money(highestBid, { precision: 0 })}
          </AppText>
        </View>
      )}
      <View style={styles.notes}>
        <AppText weight="medium">{duration}</AppText>
        <View style={styles.note}>
          <Image source={Images.clock} style={styles.clock} />
          <AppText size={13} color={PALETTE.grey_500}>
            {translate('bidding.YouCanDeleteItAnyTime')}
          </AppText>
        </View>
      </View>
      <View>
        <AppText accessibilityRole="header" size={16} weight="semi_bold" align="center">
          {translate('bidding.AddaHigherBid')}
        </AppText>
        <AppText size={13} color={PALETTE.grey_500} align="center">
          {translate('bidding.MakeTheSellersDecisionFaster')}
        </AppText>
      </View>
      <View style={styles.stepper}>
        <Step
          testID="btnDecreaseBid"
          sign="−"
          label={translate('decreaseBid')}
          isOff={decreaseBid(bid, product) === bid}
          onPress={() => onChange(decreaseBid(bid, product))}
        />
        <AppText testID="txtBidAmount" accessibilityLiveRegion="polite" size={22} weight="bold">
          {money(bid, { precision: 0 })}
        </AppText>
        <Step
          testID="btnIncreaseBid"
          sign="+"
          label={translate('increaseBid')}
          onPress={() => onChange(increaseBid(bid))}
        />
      </View>
    </SectionCard>
  )
}

type StepProps = { testID: string; sign: string; label: string; isOff?: boolean; onPress: () => void }

/**
 * The one flag isOff both blocks the press and greys the button, so the two can't disagree. The
 * label gives screen readers words in place of the bare sign.
 */
const Step = ({ testID, sign, label, isOff = false, onPress }: StepProps) => (
  <PressNativeTouchable
    testID={testID}
    accessibilityLabel={label}
    disabled={isOff}
    takesQuickTaps
    onPress={onPress}
    style={[styles.step, isOff && styles.off]}
  >
    <AppText size={22} weight="medium" color={isOff ? PALETTE.grey_300 : PALETTE.BRAND_COLOR} align="center">
      {sign}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  cover: { width: '100%', height: verticalScale(130), borderRadius: 8, resizeMode: 'cover' },
  highest: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  notes: { gap: verticalScale(4) },
  note: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  clock: { width: 14, height: 14, resizeMode: 'contain' },
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: horizontalScale(6),
    borderWidth: 1,
    borderRadius: 12,
    borderColor: PALETTE.GREY_200,
  },
  step: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: PALETTE.BRAND_LIGHTER,
  },
  off: { backgroundColor: PALETTE.GREY_100 },
})
