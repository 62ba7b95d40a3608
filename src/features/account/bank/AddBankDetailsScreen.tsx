import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useRegionConfig } from '#/app/config/regionConfig'
import { requestAddBankDetails, requestBanks, requestChangeBankDetails } from '#/data/actions'
import { DEFAULT_REGION } from '#/data/country'
import type { Bank } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { sessionRecording } from '#/platform/sessionRecording'

import { BankPicker } from './BankPicker'
import { accountHolderError, ibanDigits, ibanError, ibanPrefix, withoutPrefix } from './iban'

/** Enters or changes the bank account that a seller is paid to. */
export function AddBankDetailsScreen({ route, navigation }: ScreenProps<'AddBankDetailsScreen'>) {
  const isNew = route.params?.status === 'add'
  const dispatch = useDispatch()
  const isSaving = [useParam('addBankDetailsLoading'), useParam('changeBankDetailsLoading')].some(Boolean)
  const { countryCode } = useRegionConfig()
  const bankDetail = useUser()?.bankDetail

  const [accountHolderName, setHolder] = useState(bankDetail?.accountHolderName ?? '')
  const [accountId, setAccount] = useState(withoutPrefix(bankDetail?.accountId))
  const [bank, setBank] = useState({
    bankName: bankDetail?.bankName ?? '',
    bankBIC: bankDetail?.bankBIC ?? '',
  })
  const [prefix, setPrefix] = useState(
    ibanPrefix(isNew ? countryCode !== DEFAULT_REGION : bankDetail?.isNonSaudiBank),
  )
  const [isChecked, setChecked] = useState(false)
  const [isSubmitted, setSubmitted] = useState(false)

  const errors = [accountHolderError(accountHolderName), ibanError(accountId, prefix)] as const
  const [holderError, accountError] = errors.map((error) =>
    isChecked && error ? translate(error) : undefined,
  )

  useEffect(() => {
    dispatch(requestBanks())
    sessionRecording.stop()
  }, [dispatch])

  const changeBy = (set: (text: string) => void) => (text: string) => {
    set(text)
    setChecked(true)
  }

  function pick({ bankName, bankName_ar, bankCode, isNonSaudiBank }: Bank) {
    setBank({ bankName: byLanguage(bankName, bankName_ar), bankBIC: bankCode })
    setPrefix(ibanPrefix(isNonSaudiBank))
    setChecked(true)
  }

  function save() {
    setChecked(true)
    setSubmitted(true)
    if (errors.some(Boolean) || !bank.bankName) return
    const request = isNew ? requestAddBankDetails : requestChangeBankDetails
    dispatch(request({ accountHolderName, accountId: prefix + accountId, ...bank }, navigation))
  }

  return (
    <Screen
      testID="screenAddBankDetails"
      background={PALETTE.GREY_100}
      header={<HeaderWithBack title={translate('BankDetails')} onBackPressHandler={() => goBack()} />}
      style={styles.content}
    >
      <View style={styles.fields}>
        <AppInput
          testID="inputAccountHolder"
          label={translate('bankAccountName')}
          placeholder={translate('bankAccountName')}
          value={accountHolderName}
          onChangeText={changeBy(setHolder)}
          onBlur={() => setChecked(true)}
          returnKeyType="next"
          error={holderError}
        />
        <AppInput
          testID="inputIBAN"
          label={translate('IBAN')}
          placeholder={translate('IBAN')}
          value={accountId}
          onChangeText={changeBy((text) => setAccount(ibanDigits(text)))}
          autoCapitalize="characters"
          returnKeyType="done"
          error={accountError}
          inputStyle={styles.iban}
          renderOnTheRight={() => (
            <View style={styles.prefix}>
              <AppText testID="txtCountryCode" size={14}>
                {prefix}
              </AppText>
            </View>
          )}
        />
        <BankPicker
          bankName={bank.bankName}
          onPick={pick}
          error={isSubmitted && !bank.bankName ? translate('required') : undefined}
        />
      </View>
      <AppButton
        testID="btnAddUpdateBankDetails"
        title={translate(isNew ? 'addBankDetails' : 'updateBankDetails')}
        loading={isSaving}
        onPress={save}
        style={styles.save}
      />
    </Screen>
  )
}

const PREFIX = horizontalScale(50)

const styles = StyleSheet.create({
  content: { padding: horizontalScale(15) },
  fields: {
    padding: horizontalScale(15),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  iban: { paddingEnd: PREFIX + horizontalScale(10) },
  prefix: {
    width: PREFIX,
    height: '60%',
    alignItems: 'center',
    justifyContent: 'center',
    borderStartWidth: 1,
    borderColor: COLORS.darkGray,
  },
  save: { marginTop: verticalScale(24) },
})
