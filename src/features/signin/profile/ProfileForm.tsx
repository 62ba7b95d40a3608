import { useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'

import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { ClearableInput } from '#/design/ClearableInput'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { SignInPage } from '../SignInPage'
import { type NameAndEmail, profileErrors } from './profileRules'

type Props = {
  /** Stands in the form until the user's own record is known. */
  name?: string
  buttonTitle: string
  isSaving?: boolean
  focusesEmail?: boolean
  onSubmit: (profile: NameAndEmail) => unknown
}

/** Name and e-mail of the signed-in user: the last step of a registration, or what an older account lacks. */
export function ProfileForm({ name = '', buttonTitle, isSaving, focusesEmail, onSubmit }: Props) {
  const user = useUser()
  const [profile, setProfile] = useState<NameAndEmail>({ name: user?.name || name, email: '' })
  const [isChecked, setChecked] = useState(false)
  const errors = profileErrors(profile)

  const field = (key: keyof NameAndEmail) => {
    const error = errors[key]
    return {
      testID: key,
      label: translate(key),
      placeholder: translate(key),
      value: profile[key],
      error: error && isChecked ? translate(error) : undefined,
      onChangeText(text: string) {
        setChecked(true)
        setProfile({ ...profile, [key]: text })
      },
    }
  }

  function submit() {
    setChecked(true)
    if (errors.name || errors.email) return
    Keyboard.dismiss()
    return onSubmit(profile)
  }

  return (
    <SignInPage
      heading={{ text: translate('oneStepLeft'), testID: 'oneStepLeft' }}
      hint={{ text: translate('completeYourInfo'), testID: 'completeProfileText' }}
    >
      <AppInput
        testID="mobile"
        label={translate('mobileNumber')}
        placeholder={translate('mobileNumber')}
        value={user?.mobileNumber}
        editable={false}
        containerStyle={styles.fixed}
      />
      <ClearableInput {...field('name')} autoComplete="name" />
      <ClearableInput
        {...field('email')}
        autoComplete="email"
        keyboardType="email-address"
        returnKeyType="done"
        autoFocus={focusesEmail}
      />
      <AppButton
        testID="completeProfile"
        title={buttonTitle}
        loading={isSaving}
        onPress={submit}
        style={styles.button}
      />
    </SignInPage>
  )
}

const styles = StyleSheet.create({
  fixed: { opacity: 0.45 },
  button: { width: '90%', marginVertical: verticalScale(20) },
})
