import { useRef, useState } from 'react'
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
  /** Answers whether the address was taken. */
  onSubmitAddress: (address: AddressBody) => Promise<boolean>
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
  const form = useRef<View>(null)
  const isComplete = Object.values(addressErrors(entries)).every((error) => !error)

  async function save() {
    // What wasn't taken stays here, to be corrected. So does what was typed into a sheet opened meanwhile.
    if ((await onSubmitAddress(entries)) && form.current) onClose()
  }

  return (
    <View ref={form} style={styles.form}>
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

const styles = StyleSheet.create({
  form: {
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(20),
    paddingBottom: verticalScale(12),
  },
})
