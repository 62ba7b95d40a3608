import { queryOptions } from '@tanstack/react-query'

import { getAPI, resultOf, type ApiEnvelopeV2 } from './http'
import type { Id, UserPreferences } from './records'
import { V2 } from './url'

/** Read in the background, so an ended session opens no sign-in for them. */
export const readPreferences = () =>
  resultOf(
    getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`, undefined, { opensSignIn: false }),
    ({ responseData }) => responseData,
  )

/** The signed-in user's preferences, with how much they sell and how they do it. */
export const preferencesQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: ['User Preferences', userId],
    queryFn: readPreferences,
    enabled: userId !== undefined,
  })
