import { Image, StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { usePlainMoney } from '#/app/helpers/money'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { splitFee } from '../shared/feeSplit'

/** What a seller's fee consists of. `fee` includes the VAT. */
export function FeeSummary({ fee = 0 }: { fee?: number }) {
  const plain = usePlainMoney()
  const { commission, vat } = splitFee(fee, useSetting('vat_percentage'))
  return (
    <View style={styles.box}>
      <View style={styles.heading}>
        <Image source={Images.invoice} style={styles.icon} />
        <AppText accessibilityRole="header" size={16} weight="medium">
          {translate('paymentSummary')}
        </AppText>
      </View>
      <Line label={translate('paymentCommission')} amount={plain(commission)} />
      <Line label={translate('paymentVat')} amount={plain(vat)} />
      <Line label={translate('paymentTotal')} amount={plain(fee)} isTotal />
    </View>
  )
}

type LineProps = { label: string; amount: string; isTotal?: boolean }

const Line = ({ label, amount, isTotal }: LineProps) => (
  <View style={styles.row}>
    <AppText weight={isTotal ? 'medium' : 'regular'} color={isTotal ? PALETTE.grey_600 : PALETTE.grey_500}>
      {label}
    </AppText>
    <AppText weight={isTotal ? 'medium' : 'regular'}>{amount}</AppText>
  </View>
)

const styles = StyleSheet.create({
  box: {
    gap: verticalScale(10),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  icon: { width: 26, height: 26 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: horizontalScale(12) },
})
