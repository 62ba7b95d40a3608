import { useEffect } from 'react'

import { requestUserProfile } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'

/** Reads the seller's profile and addresses again. Until they are there, nobody knows what the seller lacks. */
export function useSellerProfile() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(requestUserProfile()), [dispatch])
  const profile = useParam('user')
  const addresses = useParam('address')?.responseData
  const hasFailed = useParam('userProfileLoading') === false
  return { profile, addresses, isAwaited: !addresses && !hasFailed }
}
