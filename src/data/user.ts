import { useEffect, useState } from 'react'

import { requestChangeUserPreferences, requestUserPreferences } from './actions'
import type { Preferences, Profile, User } from './records'
import { useDispatch, useParam } from './store'
import { readUser, withoutTokens } from './storedUser'

export type { UserData } from './storedUser'

export const isAuthentication = async () => Boolean(await readUser())

/** The signed-in user: the stored record at first, the profile with its further fields once it has come. */
export function useUser(): (User & Partial<Profile>) | undefined {
  const profile = useParam('user')
  const isLoggedIn = useParam('isLoggedIn')
  const [stored, setStored] = useState<User>()

  useEffect(() => {
    let shown = true
    readUser().then((user) => {
      if (shown && user) setStored(withoutTokens(user))
    })
    return () => {
      shown = false
    }
  }, [isLoggedIn])

  return profile ?? stored
}

/** The user's preferences, loaded for each screen that asks, and the way to change them. */
export function useUserPreferences() {
  const dispatch = useDispatch()
  const userPreferences = useParam('preferences')

  useEffect(() => {
    dispatch(requestUserPreferences())
  }, [dispatch])

  return {
    userPreferences,
    updateUserPreferences: (preferences: Preferences) => {
      dispatch(requestChangeUserPreferences(preferences))
    },
  }
}
