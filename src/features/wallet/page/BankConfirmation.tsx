/*
 * Asks the user to confirm the bank account before a transfer, and hands the confirmed account id
 * back to the caller. It waits for a running save of bank details, reads the profile, and shows
 * placeholders, the account, or an error with a retry. The yes button of WalletConfirmationPopup
 * stays disabled until a fresh read has brought an account id.
 */
import { useQuery } from '@tanstack/react-query'
import { Image, StyleSheet, View } from 'react-native'

import { readProfile } from '#/data/profile'
import { useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { WalletConfirmationPopup } from './WalletConfirmationPopup'

/**
 * onConfirm gets the id that was on screen, so that the caller can compare it with the one on
 * record at the time of sending.
 */
type Props = { onChange: () => void; onConfirm: (iban: string) => void }

/**
 * Shows the bank account that the transfer goes to. The server takes the one on record, so it is read each time the
 * sheet opens, after a save that is still under way.
 */
export function BankConfirmation({ onChange, onConfirm }: Props) {
  // Both calls sit in an array so that both run on each render. Joined with ||, the second would
  // be skipped while the first is true, and React needs the same hooks in the same order each
  // time.
  const isSaving = [useParam('addBankDetailsLoading'), useParam('changeBankDetailsLoading')].some(Boolean)
  // While a save runs the query is disabled, and it starts once both flags have fallen. A gcTime
  // of 0 drops the answer as soon as no mounted component uses it, so a later opening does not
  // start from an old account.
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: ['Transfer Account'],
    queryFn: readProfile,
    enabled: !isSaving,
    gcTime: 0,
  })
  // Data alone is not enough, because the query keeps its last data during a new read and after a
  // failed one. An account from such a state would look confirmed while it may be out of date.
  const isRead = data !== undefined && !isFetching && !isError
  // Can be undefined even after a good read, when the profile has no bank details. The rows then
  // show a dash and the yes button stays disabled.
  const bank = isRead ? data.bankDetail : undefined

  // The account id is put in capitals for display only. onConfirm passes it on as it was read,
  // because WalletDetail compares it with === and a change of case would count as another account.
  // During a retry isFetching hides the error, and the placeholders come back.
  return (
    <WalletConfirmationPopup
      title="wallet.bankTitle"
      noTitle="wallet.bankNoTitle"
      yesTitle="wallet.bankYesTitle"
      // Nobody sends money to an account that they can't see.
      disabled={!bank?.accountId}
      onPressNo={onChange}
      onPressYes={() => bank && onConfirm(bank.accountId)}
    >
      <View style={styles.card}>
        <View style={styles.head}>
          <Image source={Images.debitCard} style={styles.icon} />
          <AppText weight="medium">{translate('wallet.paymentDetails')}</AppText>
        </View>
        {isError && !isFetching ? (
          <>
            <AppText accessibilityRole="alert" align="center" color={PALETTE.grey_600}>
              {translate('noAnswer')}
            </AppText>
            <AppButton variant="plain" title={translate('tryAgain')} onPress={() => void refetch()} />
          </>
        ) : (
          [
            { label: translate('wallet.accountHolderName'), value: bank?.accountHolderName },
            { label: translate('wallet.iban'), value: bank?.accountId.toUpperCase() },
            { label: translate('wallet.bankBic'), value: bank?.bankName },
          ].map(({ label, value }) => (
            <View key={label} style={styles.row}>
              <AppText size={13} color={PALETTE.grey_500}>
                {label}
              </AppText>
              {isRead ? (
                <AppText size={13} weight="medium" align="end" style={styles.value}>
                  {value || '–'}
                </AppText>
              ) : (
                <Skeleton style={styles.value} />
              )}
            </View>
          ))
        )}
      </View>
    </WalletConfirmationPopup>
  )
}

/**
 * The value takes the width that the label leaves, and the placeholder shares its style, so both
 * fill the same space.
 */
const styles = StyleSheet.create({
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
})
