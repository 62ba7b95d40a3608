import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { type AddressBody, requestAddAddress, requestChangeAddress, requestUserProfile } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { addressBody, addressErrors, useCurrentAddress } from '#/features/checkout/shared/address/address'
import { AddressFields } from '#/features/checkout/shared/address/AddressFields'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { Navigation } from '#/navigation/params'

/** Enters the user's address, or changes the one on record. */
export function AddAddressScreen() {
  const navigation = useNavigation<Navigation>()
  const dispatch = useDispatch()
  const userId = useUser()?._id
  const saved = useCurrentAddress()
  const isSaving = [useParam('addAddressLoading'), useParam('changeAddressLoading')].some(Boolean)
  // Only what was typed is held, so that an address which arrives late fills in the rest.
  const [typed, setTyped] = useState<Partial<AddressBody>>({})
  const [isSubmitted, setSubmitted] = useState(false)
  const address = { ...addressBody(saved), ...typed }

  useEffect(() => void dispatch(requestUserProfile()), [dispatch])

  function save() {
    setSubmitted(true)
    if (Object.values(addressErrors(address)).some(Boolean)) return
    if (saved) dispatch(requestChangeAddress(saved, address, navigation))
    else if (userId) dispatch(requestAddAddress(address, navigation, userId))
  }

  return (
    <Screen
      testID="screenAddAddress"
      background={PALETTE.GREY_100}
      header={<HeaderWithBack title={translate('addAddress')} onBackPressHandler={() => goBack()} />}
      footer={
        <View style={styles.footer}>
          <AppButton
            testID="btnAddUpdateAddress"
            title={translate(userId ? 'changeAddress' : 'addAddress')}
            loading={isSaving}
            onPress={save}
          />
        </View>
      }
      style={styles.content}
    >
      <View style={styles.fields}>
        <AddressFields
          address={address}
          onChange={(changes) => setTyped((before) => ({ ...before, ...changes }))}
          showsErrors={isSubmitted}
          onlyListedCities
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: horizontalScale(15) },
  fields: {
    padding: horizontalScale(15),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  footer: { paddingTop: verticalScale(12), paddingBottom: verticalScale(35) },
})
