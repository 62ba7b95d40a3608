import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { validateUsername } from '#/app/helpers/freeText'
import { requestChangeUserData } from '#/data/actions'
import { useDispatch } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { AppModalWithKeyboardAvoid } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { RED_INK } from '#/design/inks'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { isVisible: boolean; name: string; onClose: () => void }

export const NameSheet = ({ isVisible, name, onClose }: Props) => (
  <AppModalWithKeyboardAvoid isVisible={isVisible} closeModal={onClose}>
    <NameForm name={name} onClose={onClose} />
  </AppModalWithKeyboardAvoid>
)

/** Mounted with the sheet, so that each opening begins with the name as it is. */
function NameForm({ name, onClose }: Omit<Props, 'isVisible'>) {
  const dispatch = useDispatch()
  const [typed, setTyped] = useState(name)
  const [refusal, setRefusal] = useState('')
  const hasContact = validateUsername(typed)
  const hasDigit = /[0-9]/.test(typed)

  function save() {
    const { length } = typed.trim()
    if (length < 5) {
      return setRefusal(translate(length ? 'validateMsgSetProfileName' : 'validateMsgProfileNameEmpty'))
    }
    setRefusal('')
    // Until the server has taken the name, the sheet keeps it.
    dispatch(requestChangeUserData(typed, onClose))
  }

  return (
    <View testID="modalEditName" style={styles.form}>
      <AppText testID="txtEditInfo" accessibilityRole="header" size={16} weight="semi_bold">
        {translate('editInfo')}
      </AppText>
      <AppInput testID="inputName" label={translate('name')} value={typed} onChangeText={setTyped} />
      {[refusal, hasContact && translate('nameHaveContactInfo'), hasDigit && translate('nameError')].map(
        (message, index) =>
          !!message && (
            <AppText
              key={index}
              testID="txtError"
              accessibilityRole="alert"
              size={13}
              align="center"
              color={RED_INK}
            >
              {message}
            </AppText>
          ),
      )}
      <AppButton
        testID="btnSaveChanges"
        title={translate('saveChanges')}
        disabled={hasContact || hasDigit}
        onPress={save}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: verticalScale(16), paddingHorizontal: horizontalScale(30), paddingBottom: verticalScale(24) },
})
