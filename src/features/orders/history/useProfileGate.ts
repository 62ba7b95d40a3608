import { useNavigation } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'

import { readProfile } from '#/data/profile'
import { navigate } from '#/navigation/navigate'

/** Asks for the e-mail address to which invoices go, when the profile has none: once for each opening of a screen. */
export function useProfileGate(isReady: boolean) {
  const navigation = useNavigation()
  const { data: profile } = useQuery({
    queryKey: ['Profile of the order history'],
    queryFn: readProfile,
    enabled: isReady,
    gcTime: 0,
  })
  useEffect(() => {
    if (profile && !profile.email && navigation.isFocused())
      navigate('CompleteProfileScreen', { name: profile.name, fromOtp: true })
  }, [profile, navigation])
}
