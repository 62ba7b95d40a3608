import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { AddressBody } from '#/data/actions'
import { AppButton } from '#/design/AppButton'
import { DragSheet } from '#/design/DragSheet'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { addressErrors } from '#/features/checkout/shared/address/address'
import { AddressFields } from '#/features/checkout/shared/address/AddressFields'
import { translate } from '#/i18n/translate'

type Props = {
  isVisible: boolean
  onClose: () => void
  address: AddressBody
  isSaving: boolean
  onSubmitAddress: (address: AddressBody) => void
}

/** Changes where the order goes to. */
export const AddressModal = ({ isVisible, onClose, ...props }: Props) => (
  <DragSheet isVisible={isVisible} onClose={onClose} title={translate('address')}>
    <Form {...props} onClose={onClose} />
  </DragSheet>
)

/** Lives as long as the sheet is open, so each opening begins with the address that holds. */
function Form({ address, isSaving, onSubmitAddress, onClose }: Omit<Props, 'isVisible'>) {
  const [entries, setEntries] = useState(address)
  /** What held before the last press. */
  const [replaced, setReplaced] = useState<AddressBody>()
  const isComplete = Object.values(addressErrors(entries)).every((error) => !error)

  const finish = useEffectEvent(() => {
    // What the server refused stays here, to be corrected.
    if (isSame(address, entries) || !isSame(address, replaced)) onClose()
  })
  useEffect(() => {
    if (replaced && !isSaving) finish()
  }, [replaced, isSaving])

  function save() {
    setReplaced(address)
    onSubmitAddress(entries)
  }

  return (
    <View style={styles.form}>
      <AddressFields
        address={entries}
        onChange={(changes) => setEntries((before) => ({ ...before, ...changes }))}
      />
      <AppButton
        testID="btnSaveAddress"
        title={translate('saveButton')}
        disabled={!isComplete}
        loading={isSaving}
        onPress={save}
      />
    </View>
  )
}

const isSame = (one: AddressBody, other?: AddressBody) => JSON.stringify(one) === JSON.stringify(other)

const styles = StyleSheet.create({
  form: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(20),
    paddingBottom: verticalScale(12),
  },
})
