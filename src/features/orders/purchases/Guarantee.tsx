import { Image, StyleSheet, View } from 'react-native'

import type { ISODate } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { countText } from '#/i18n/countText'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { useNow } from '#/navigation/useNow'

import { guaranteeLeft, intervalText } from './guaranteeTime'

type Props = {
  end: ISODate
  /** Its length in days. */
  interval: number
  /** The sale stands. */
  isSold: boolean
  /** Opens the order; undefined when it takes no dispute. */
  onDispute?: () => void
}

/** How long a device can still be returned. */
export function Guarantee({ end, interval, isSold, onDispute }: Props) {
  const { isExpired, days, canDispute } = guaranteeLeft(end, useNow())
  // A sale stands before that end only once a dispute was rejected, and there is no other.
  if (isSold && !isExpired) return null
  return (
    <View testID="containerGuarantee" style={styles.section}>
      <Separator />
      <View style={styles.row}>
        <View style={styles.title}>
          <Image source={isExpired ? Images.expiredIcon : Images.iconStepThree} style={styles.icon} />
          <View>
            <AppText size={13}>{translate('grantueeVelmo')}</AppText>
            <AppText testID="txtGuaranteeLeft" weight="bold">
              {isExpired ? translate('ExpiredGrantuee') : countText('daysLeft', days)}
            </AppText>
          </View>
        </View>
        <View>
          <AppText size={13} align="end">
            {translate('EndDateForGrantuee')}
          </AppText>
          <AppText testID="txtGuaranteeEnd" weight="bold" align="end">
            {dateText(end, 'DD MMM, YYYY')}
          </AppText>
        </View>
      </View>
      {canDispute && onDispute && (
        <>
          <View style={styles.note}>
            <Image source={Images.walletInfo} style={styles.noteIcon} />
            <AppText testID="txtDisputeNote" size={12} style={styles.noteText}>
              {translate('disputeGrantueeText', { interval: intervalText(interval) })}
            </AppText>
          </View>
          <PressNativeTouchable testID="btnGoToOrder" onPress={onDispute} style={styles.link}>
            <AppText weight="bold" color={PALETTE.INFO} align="center">
              {translate('goToOrderDetails')}
            </AppText>
          </PressNativeTouchable>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { paddingBottom: verticalScale(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: verticalScale(12),
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(10) },
  icon: { width: 28, height: 28, resizeMode: 'contain' },
  note: {
    flexDirection: 'row',
    gap: horizontalScale(8),
    marginTop: verticalScale(12),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  noteIcon: { width: 18, height: 18, resizeMode: 'contain' },
  noteText: { flex: 1 },
  link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
})
