import { useState } from 'react'

import { type ApiEnvelopeV1, putAPI } from '#/data/http'
import { V1 } from '#/data/url'
import { openToast } from '#/design/toast'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { ProfileForm } from './ProfileForm'
import type { Profile } from './profileRules'

/** Asks a signed-in user for the e-mail that their account lacks. */
export function CompleteProfileScreen({ navigation, route }: ScreenProps<'CompleteProfileScreen'>) {
  const { name, fromOtp, routeName } = route.params ?? {}
  const [isSaving, setSaving] = useState(false)

  async function save(profile: Profile) {
    setSaving(true)
    const refusal = await saveProfile(profile)
    setSaving(false)
    if (refusal) return openToast(refusal, 'e')
    // A user who has closed the form in the meantime stays where they are.
    if (!navigation.isFocused()) return
    goBack()
    const staysWhereItAsked = routeName === 'productStack' || routeName === 'guestRoute'
    if (fromOtp && !staysWhereItAsked) navigate('ProductsScreen')
  }

  return (
    <ProfileForm
      name={name}
      buttonTitle={translate('completeProfile')}
      isSaving={isSaving}
      focusesEmail
      onSubmit={save}
    />
  )
}

/** Answers why the profile could not be saved, or nothing. */
async function saveProfile(profile: Profile) {
  try {
    const { code, message } = await putAPI<ApiEnvelopeV1>(`${V1}user/profile`, profile)
    return code === 200 ? undefined : message
  } catch {
    return translate('noAnswer')
  }
}
