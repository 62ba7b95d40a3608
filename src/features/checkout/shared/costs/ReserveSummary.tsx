/*
 * Draws the bill of a product that is reserved with a deposit: the price, the fee and any real
 * estate VAT, then their total, and below it the deposit. The amounts are taken from `costs` as
 * they are, except for the fee line, which is whatever the others leave of the total. A note about
 * refunds folds out at the end and keeps its own state.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useMoney, usePlainMoney } from '#/app/helpers/money'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { translate } from '#/i18n/translate'

import { CardHeading } from '../CardHeading'
import { CostRow } from './CostRow'
import type { Costs } from './costs'

/** The deposit that reserves a product, beside its whole price. */
export function ReserveSummary({ costs }: { costs: Costs }) {
  const money = useMoney()
  const plain = usePlainMoney()

  // With a total of 1100, a price of 1000 and a real estate VAT of 30, the fee line reads 70, and
  // the three lines add up to 1100 again. An amount that gets a line of its own must therefore be
  // subtracted from the fee too, or it would be counted twice. The deposit is a part of the total
  // and not an extra charge, so it stands apart, below a second separator.
  return (
    <SectionCard testID="containerCostSummary">
      <CardHeading
        icon={Images.orderSummaryIcon}
        iconTestID="iconCostSummarySection"
        title={`${translate('reservationSummary')}:`}
        titleTestID="txtCostSummarySection"
      />
      <CostRow name="DevicePrice" label={translate('reservationPrice')} value={plain(costs.price)} />
      <CostRow
        name="ServiceFee"
        label={translate('serviceFeeWithVat')}
        // With all that has no line of its own here, such as delivery.
        value={money(costs.total - costs.price - costs.realEstateVat)}
      />
      {costs.realEstateVat > 0 && (
        <CostRow name="RealEstateVat" label={translate('realEstateTax')} value={money(costs.realEstateVat)} />
      )}
      <Separator />
      <CostRow isTotal name="TotalPrice" label={translate('reservationTotal')} value={money(costs.total)} />
      <Separator />
      <View>
        <CostRow
          isTotal
          name="ReservationAmount"
          label={translate('reservationAmount')}
          value={money(costs.deposit)}
          color={GREEN_INK}
        />
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('deductAmount')}
        </AppText>
      </View>
      <RefundNote />
    </SectionCard>
  )
}

/**
 * Translation keys, listed in this order when the note is open. Each is also the React key of its
 * row, so none may occur twice.
 */
const EXCEPTIONS = ['messageSaw', 'messageTime', 'messageRefund'] as const

function RefundNote() {
  // Closed at first. As the state lives here and not in the card, new costs don't fold an open
  // note away.
  const [isOpen, setOpen] = useState(false)
  return (
    <View>
      <PressNativeTouchable
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={styles.link}
      >
        <AppText
          testID="linkMoreAboutFee"
          size={13}
          weight="bold"
          color={PALETTE.BRAND_COLOR}
          style={styles.linkText}
        >
          {translate('amountRefundable')}
        </AppText>
      </PressNativeTouchable>
      {isOpen && (
        <View style={styles.note}>
          <AppText size={13} weight="bold">
            {translate('messageHeader')}
          </AppText>
          {EXCEPTIONS.map((exception) => (
            <View key={exception} style={styles.exception}>
              <View style={styles.dot} />
              <AppText size={13} color={PALETTE.grey_500} style={styles.text}>
                {translate(exception)}
              </AppText>
            </View>
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * A radius of 3 is more than half of the 5 that `dot` measures, which makes it round; its top
 * margin lowers it towards the middle of the first line of text.
 */
const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  linkText: { textDecorationLine: 'underline' },
  note: {
    gap: verticalScale(8),
    padding: horizontalScale(16),
    borderRadius: 7,
    backgroundColor: PALETTE.GREY_200,
  },
  exception: { flexDirection: 'row', gap: horizontalScale(8) },
  dot: { width: 5, height: 5, marginTop: 8, borderRadius: 3, backgroundColor: PALETTE.grey_500 },
  text: { flex: 1 },
})
