import { queryOptions } from '@tanstack/react-query'

import { completePreferences } from './defaults'
import { type ApiEnvelopeV2, type CallOptions, getAPI, resultOf } from './http'
import type { Id, UserPreferences } from './records'
import { V2 } from './url'

/** Mostly read in the background, where an ended session opens no sign-in. */
export const readPreferences = (options: CallOptions = { opensSignIn: false }) =>
  resultOf(
    getAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`, undefined, options),
    ({ responseData }) => responseData && completePreferences(responseData),
  )

/** The signed-in user's preferences, with how much they sell and how they do it. */
export const preferencesQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: ['User Preferences', userId],
    queryFn: () => readPreferences(),
    enabled: userId !== undefined,
  })
