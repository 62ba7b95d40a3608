import { useState } from 'react'

import { type ApiEnvelopeV1, type ApiError, putAPI, resultOf } from '#/data/http'
import { V1 } from '#/data/url'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { backTo, goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { useIsInFront } from '#/navigation/useIsInFront'

import { ProfileForm } from './ProfileForm'
import type { NameAndEmail } from './profileRules'

/** Asks a signed-in user for the e-mail that their account lacks. */
export function CompleteProfileScreen({ route }: ScreenProps<'CompleteProfileScreen'>) {
  const isInFront = useIsInFront()
  const { name, fromOtp, routeName } = route.params ?? {}
  const [isSaving, setSaving] = useState(false)

  async function save(profile: NameAndEmail) {
    setSaving(true)
    const isSaved = await saveProfile(profile)
    setSaving(false)
    if (!isSaved) return
    // A user who has closed the form in the meantime stays where they are.
    if (!isInFront()) return
    goBack()
    const staysWhereItAsked = routeName === 'productStack' || routeName === 'guestRoute'
    if (fromOtp && !staysWhereItAsked) backTo('ProductsScreen')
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

async function saveProfile(profile: NameAndEmail) {
  try {
    await resultOf(putAPI<ApiEnvelopeV1>(`${V1}user/profile`, profile))
    return true
  } catch (error) {
    showError((error as ApiError).reason)
    return false
  }
}
