/*
 * Shows a buyer where the guarantee of an order stands. guaranteeState turns the order's dispute
 * and the current status into a set of flags, and each flag switches one part of the card on:
 * badge, hint, one of the messages, or the button. The button just calls onDispute; the question
 * and the request belong to the caller.
 */
import { Image, StyleSheet, View } from 'react-native'

import { Tags } from '#/constants/tables'
import type { Order, OrderDetail } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { Card } from './Card'
import { guaranteeState, isExpired } from './guaranteeState'
import { intervalText } from '../purchases/guaranteeTime'

/**
 * The status may still be undefined; guaranteeState receives it as it is.
 */
type Props = { order: Order; detail: OrderDetail; status?: string; onDispute: () => void }

/** What the buyer's guarantee covers, and the way to raise a dispute. */
export function GuaranteeBlock({ order, detail, status, onDispute }: Props) {
  const state = guaranteeState(order.dispute, status)
  // A product with this tag gets neither the heading about 24 hours nor a badge, and its hint is
  // centred as nothing stands beside it.
  const isChoice = detail.product.tags === Tags.VelmoChoice
  // An interval of 0 or none at all counts as 1 day, so the hint and the badge have a number to
  // work with.
  const days = order.billingSettings.extended_check_interval || 1

  return (
    <Card style={styles.block}>
      {!isChoice && (
        <AppText accessibilityRole="header" size={16} weight="semi_bold" align="center">
          {translate('24HourGuarantee')}
        </AppText>
      )}
      <View style={styles.row}>
        {!isChoice && state.hasBadge && <Image source={badgeOf(days)} />}
        <View style={styles.words}>
          {state.hasHint && (
            <AppText align={isChoice ? 'center' : undefined}>
              {translate('disputeOrder', { interval: intervalText(days) })}
            </AppText>
          )}
          {state.isRaised && (
            <Message
              title={translate('disputeRaisedSuccessfully1')}
              text={translate('disputeRaisedSuccessfully2')}
            />
          )}
          {state.isRejected && <Message title={translate('disputeRejected')} />}
          {state.isOver && <GuaranteeOver hasExpired={isExpired(order.warrantyEOD)} />}
        </View>
      </View>
      {state.canDispute && (
        <AppButton
          testID="btnRaiseDispute"
          variant="danger"
          title={translate('dispute')}
          onPress={onDispute}
          style={styles.button}
        />
      )}
    </Card>
  )
}

/**
 * A guarantee that is over has two wordings: one when the order's warrantyEOD has expired, and
 * another with a second line for the remaining cases.
 */
const GuaranteeOver = ({ hasExpired }: { hasExpired: boolean }) =>
  hasExpired ? (
    <Message title={translate('EODExpired')} />
  ) : (
    <Message title={translate('moreThan24Hours1')} text={translate('moreThan24Hours2')} />
  )

/**
 * Without a text just the title is drawn, as for a rejected dispute.
 */
const Message = ({ title, text }: { title: string; text?: string }) => (
  <>
    <AppText weight="medium">{title}</AppText>
    {!!text && <AppText color={PALETTE.grey_500}>{text}</AppText>}
  </>
)

/**
 * There are pictures for 7 and 14 days; any other number, such as 1 or 30, gets the 24-hour
 * picture. Each comes in an English and an Arabic version.
 */
function badgeOf(days: number) {
  if (days === 7) return byLanguage(Images.velmoGuarantee7En, Images.velmoGuarantee7Ar)
  if (days === 14) return byLanguage(Images.velmoGuarantee14En, Images.velmoGuarantee14Ar)
  return byLanguage(Images.velmoGuarantee24En, Images.velmoGuarantee24Ar)
}

const styles = StyleSheet.create({
  block: { gap: verticalScale(12) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: horizontalScale(16) },
  words: { flex: 1, gap: verticalScale(4) },
  button: { width: 255, height: 44 },
})
