/*
 * Draws one reservation as a card with two separate touch areas. The upper one holds the product,
 * its date and its amounts, and opens the order through the function passed in. The lower one
 * starts a WhatsApp chat for paying the rest. The amounts go through a small helper that leaves
 * out what isn't known, so a card with gaps in its prices can still be drawn.
 */
import { Image, StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { Id, Reservation } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { BidAmount } from '#/features/product/shared/bids/BidAmount'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'

/**
 * The card doesn't navigate by itself. It hands over the order's id, not the reservation number
 * that it shows, because the details are looked up by order.
 */
type Props = { reservation: Reservation; currency: string; navigateTo: (orderId: Id) => void }

/** A reserved product: what is paid, what is still to pay, and the way to settle it. */
export function ReservationCard({ reservation, currency, navigateTo }: Props) {
  // The inner field is renamed, as it would clash with the prop of the same name. The summary and
  // the deposit in it have to be there, since fields are read from both without a check; the
  // single amounts may be undefined.
  const { grandTotal, reservation: deposit } = reservation.productPriceSummary
  // The WhatsApp button stands beside the upper touch area and not inside it, so a press on it
  // doesn't open the order as well. The product name follows the app's language, while the date is
  // always written in English. The three amounts come from the record as they are: nothing is
  // subtracted here, so the remaining amount is right only if the record's is.
  return (
    <View style={[styles.card, commonStyles.shadow]}>
      <PressNativeTouchable
        testID="btnReservation"
        onPress={() => navigateTo(reservation.orderId)}
        style={styles.content}
      >
        <View style={styles.status}>
          <View style={styles.bar} />
          <AppText size={13} weight="semi_bold" color={PALETTE.BRAND_COLOR}>
            {translate('confirmedReservation')}
          </AppText>
        </View>
        <View style={styles.row}>
          <View style={styles.texts}>
            <AppText testID="txtProductName" size={16} weight="semi_bold">
              {byLanguage(reservation.productName, reservation.productNameAr)}
            </AppText>
            <AppText testID="txtReservationNumber" size={12} color={PALETTE.grey_500}>
              {reservation.reservationNumber}
            </AppText>
            <AppText testID="txtReservationDate" size={12} color={PALETTE.grey_500}>
              {dateText(reservation.reservationDate, 'DD MMMM, YYYY', 'en')}
            </AppText>
          </View>
          <Photo
            testID="imgProduct"
            url={reservation.imageUrl}
            caller={IMAGE_OPTIMIZATION.CALLER.MPP}
            style={styles.photo}
          />
        </View>
        <Amount label={translate('totalPrice')} amount={grandTotal} currency={currency} />
        <View style={styles.row}>
          <Amount
            label={translate('reservationPaid')}
            amount={deposit.reservationAmount}
            currency={currency}
          />
          <Amount
            label={translate('toBePaid')}
            amount={deposit.reservationRemainingAmount}
            currency={currency}
          />
        </View>
      </PressNativeTouchable>
      <PressNativeTouchable testID="btnWhatsApp" onPress={() => sendWhatsApp()} style={styles.button}>
        <Image source={Images.whatsAppIcon} style={styles.icon} />
        <AppText weight="semi_bold" color={PALETTE.WHITE}>
          {translate('whatsAppUsToPay')}
        </AppText>
      </PressNativeTouchable>
    </View>
  )
}

/**
 * The amount is undefined when unknown, which makes the helper give false, and React draws nothing
 * for that. A 0 passes the check and is shown as an amount. In the row of two, one left alone
 * takes the full width, because each has a flex of 1.
 */
type AmountProps = { label: string; amount: number | undefined; currency: string }

/** Nothing where the amount isn't known: a 0 would say that there is nothing to pay. */
const Amount = ({ label, amount, currency }: AmountProps) =>
  amount !== undefined && (
    <View style={styles.texts}>
      <AppText size={12} color={PALETTE.grey_500}>
        {label}
      </AppText>
      <BidAmount amount={amount} currency={currency} size={16} color={PALETTE.grey_600} />
    </View>
  )

/**
 * Both sides of the photo are scaled by the same horizontal measure, which keeps its shape of 89
 * to 81 on every screen. The button has no margin at its top because the padding of the content
 * above already makes that gap.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8, backgroundColor: PALETTE.WHITE },
  content: { gap: verticalScale(12), padding: horizontalScale(16) },
  status: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  bar: { width: 4, height: verticalScale(18), borderRadius: 2, backgroundColor: PALETTE.BRAND_COLOR },
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  texts: { flex: 1, gap: verticalScale(2) },
  photo: { width: horizontalScale(89), height: horizontalScale(81), borderRadius: 8 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: horizontalScale(8),
    margin: horizontalScale(16),
    marginTop: 0,
    borderRadius: 30,
    backgroundColor: PALETTE.SUCCESS,
  },
  icon: { width: 20, height: 20, resizeMode: 'contain' },
})
