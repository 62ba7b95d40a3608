import { requestCompleteRegistration } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { ProfileForm } from './ProfileForm'

/** The last step of a registration. */
export function UserNameScreen({ navigation, route }: ScreenProps<'UserNameScreen'>) {
  const dispatch = useDispatch()
  const isSaving = useParam('completeRegistrationLoading')
  return (
    <ProfileForm
      name={route.params?.name}
      buttonTitle={translate('register')}
      isSaving={isSaving}
      onSubmit={({ name, email }) => {
        dispatch(requestCompleteRegistration(name, email, navigation))
      }}
    />
  )
}
