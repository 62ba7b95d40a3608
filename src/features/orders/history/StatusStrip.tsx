import { StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = { status: string; color: string; date?: string }

/** The first line of a history card. The bar has the status's colour; the words are dark enough to read. */
export const StatusStrip = ({ status, color, date }: Props) => (
  <View style={styles.row}>
    <View style={[styles.bar, { backgroundColor: color }]} />
    <AppText testID="txtOrderStatus" size={13} weight="semi_bold" color={PALETTE.grey_600}>
      {status}
    </AppText>
    {date && (
      <>
        <View style={[styles.separator, { backgroundColor: color }]} />
        <AppText testID="txtOrderDate" size={12} color={PALETTE.grey_500}>
          {date}
        </AppText>
      </>
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  bar: { width: 4, height: verticalScale(18), borderRadius: 2 },
  separator: { width: 1, height: verticalScale(12) },
})
