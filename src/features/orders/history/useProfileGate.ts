import { useNavigation } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'

import { type ApiEnvelopeV1, getAPI, resultOf } from '#/data/http'
import type { Profile } from '#/data/records'
import { V1 } from '#/data/url'
import { navigate } from '#/navigation/navigate'

/** Asks for the e-mail address to which invoices go, when the profile has none: once for each opening of a screen. */
export function useProfileGate(isReady: boolean) {
  const navigation = useNavigation()
  const { data: profile } = useQuery({
    queryKey: ['Profile of the order history'],
    queryFn: () =>
      resultOf(getAPI<ApiEnvelopeV1<{ UserData: Profile }>>(`${V1}user/profile`), ({ UserData }) => UserData),
    enabled: isReady,
    gcTime: 0,
  })
  useEffect(() => {
    if (profile && !profile.email && navigation.isFocused())
      navigate('CompleteProfileScreen', { name: profile.name, fromOtp: true })
  }, [profile, navigation])
}
