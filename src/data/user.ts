import { useEffect, useSyncExternalStore } from 'react'

import { requestChangeUserPreferences, requestUserPreferences } from './actions'
import type { Preferences, Profile, User } from './records'
import { onSessionRenewed } from './session'
import { useDispatch, useParam } from './store'
import { knownUser, readUser, watchKnownUser } from './storedUser'

export type { UserData } from './storedUser'

export const isAuthentication = async () => Boolean(await readUser())

/** The signed-in user: the stored record at first, the profile with its further fields once it has come. */
export function useUser(): (User & Partial<Profile>) | undefined {
  const stored = useSyncExternalStore(watchKnownUser, knownUser)
  return useParam('user') ?? stored
}

/** The user's preferences, loaded for each screen that asks, and the way to change them. */
export function useUserPreferences() {
  const dispatch = useDispatch()
  const userPreferences = useParam('preferences')

  useEffect(() => {
    const read = () => dispatch(requestUserPreferences())
    read()
    return onSessionRenewed(read)
  }, [dispatch])

  return {
    userPreferences,
    updateUserPreferences: (preferences: Preferences) => {
      dispatch(requestChangeUserPreferences(preferences))
    },
  }
}
