import { Image, StyleSheet, View } from 'react-native'

import { PAYMENT_TYPE } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { MethodRow } from './MethodRow'

type Props = { method: string; onSelect: (method: string) => void; isBidding?: boolean }

export const ApplePayRow = ({ method, onSelect, isBidding }: Props) => (
  <MethodRow
    testID="row_applepay"
    name="Apple Pay"
    text="Apple Pay"
    logos={[Images.applePay]}
    note={
      isBidding && (
        <View style={styles.note}>
          <Image source={Images.applePayInfo} style={styles.icon} />
          <AppText size={12} color={PALETTE.grey_500}>
            {translate('applePayDisclaimer')}
          </AppText>
        </View>
      )
    }
    isSelected={method === PAYMENT_TYPE.APPLE_PAY}
    onPress={() => onSelect(PAYMENT_TYPE.APPLE_PAY)}
  />
)

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  icon: { width: 14, height: 14 },
})
