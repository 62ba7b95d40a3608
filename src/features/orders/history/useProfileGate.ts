import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'

import { readProfile } from '#/data/profile'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'

/** Asks for the e-mail address to which invoices go, when the profile has none: once for each opening of a screen. */
export function useProfileGate(isReady: boolean) {
  const isInFront = useIsInFront()
  const { data: profile } = useQuery({
    queryKey: ['Profile of the order history'],
    queryFn: readProfile,
    enabled: isReady,
    gcTime: 0,
  })
  useEffect(() => {
    if (profile && !profile.email && isInFront())
      navigate('CompleteProfileScreen', { name: profile.name, fromOtp: true })
  }, [profile, isInFront])
}
