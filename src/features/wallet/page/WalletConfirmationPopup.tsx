import { Image, StyleSheet, View } from 'react-native'

import type { Profile } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'

type Props = {
  title: PlainKey
  description?: PlainKey
  noTitle: PlainKey
  yesTitle: PlainKey
  onPressNo: () => void
  onPressYes: () => unknown
  /** Whose bank account is shown. Without an account there is nothing to confirm. */
  cardDetails?: Profile
}

export function WalletConfirmationPopup({ title, description, cardDetails, ...answers }: Props) {
  const bank = cardDetails?.bankDetail
  return (
    <View style={styles.content}>
      <AppText accessibilityRole="header" size={16} weight="medium" align="center">
        {translate(title)}
      </AppText>
      {description && (
        <AppText align="center" color={PALETTE.grey_600}>
          {translate(description)}
        </AppText>
      )}
      {cardDetails && (
        <View style={styles.card}>
          <View style={styles.head}>
            <Image source={Images.debitCard} style={styles.icon} />
            <AppText weight="medium">{translate('wallet.paymentDetails')}</AppText>
          </View>
          <Row label={translate('wallet.accountHolderName')} value={bank?.accountHolderName} />
          <Row label={translate('wallet.iban')} value={bank?.accountId.toUpperCase()} />
          <Row label={translate('wallet.bankBic')} value={bank?.bankName} />
        </View>
      )}
      <AppButton variant="plain" title={translate(answers.noTitle)} onPress={answers.onPressNo} />
      <AppButton
        testID="btnConfirmTransfer"
        title={translate(answers.yesTitle)}
        disabled={Boolean(cardDetails) && !bank}
        onPress={answers.onPressYes}
        style={styles.yes}
      />
    </View>
  )
}

const Row = ({ label, value }: { label: string; value: string | undefined }) => (
  <View style={styles.row}>
    <AppText size={13} color={PALETTE.grey_500}>
      {label}
    </AppText>
    <AppText size={13} weight="medium" align="end" style={styles.value}>
      {value}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  content: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(20),
    paddingVertical: verticalScale(24),
  },
  card: {
    gap: verticalScale(10),
    padding: horizontalScale(14),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.border,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingBottom: verticalScale(10),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  value: { flex: 1 },
  yes: { width: '100%' },
})
