import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'

import { MixpanelParams } from '#/constants/events'
import { requestSettings } from '#/data/actions'
import { introduceToCampaigns } from '#/data/introductions'
import type { User } from '#/data/records'
import { store } from '#/data/store'
import { useUser } from '#/data/user'
import { mixpanel } from '#/platform/analytics'
import { adjustHelper, trackInstall } from '#/platform/attribution'
import { isProduction } from '#/platform/config'
import { crash } from '#/platform/crash'
import { APP_VERSION, platformName } from '#/platform/device'
import { trackEvent } from '#/platform/engagement'
import { readDeviceToken, requestPushPermission } from '#/platform/push'
import { sessionRecording } from '#/platform/sessionRecording'
import { hideSplash } from '#/platform/splash'
import { readText, writeText } from '#/platform/storage'
import { initFreshChat, registerForPushNotifications } from '#/platform/supportChat'
import { Satismeter } from '#/platform/survey'
import { tabby } from '#/platform/tabby'

/** Runs once per launch, when the app is first rendered. */
export function useLaunchTasks() {
  useEffect(() => {
    initFreshChat()
    adjustHelper()
    tabby.setup()
    mixpanel.setLoggingEnabled(!isProduction)
    crash.log(`${MixpanelParams.App_Version}-${APP_VERSION}`)
    trackEvent('Launch', { appVersion: APP_VERSION })
    checkIsFirstLaunch().catch(crash.recordError)
    hideSplash()
    sessionRecording.setup()
    void askToNotify()
  }, [])
}

/** Prices need the settings. If their request failed, it is repeated after the next successful query. */
export function useSettingsRetry() {
  const queries = useQueryClient()
  useEffect(
    () =>
      queries.getQueryCache().subscribe((event) => {
        if (event.type !== 'updated' || event.action.type !== 'success') return
        const { settings, settingsLoading } = store.getState().params
        if (!settings && !settingsLoading) store.dispatch(requestSettings())
      }),
    [queries],
  )
}

async function checkIsFirstLaunch() {
  if (await readText('isFirstLaunch')) return
  trackInstall()
  await writeText('isFirstLaunch', 'false')
}

async function askToNotify() {
  if (await requestPushPermission()) registerForPushNotifications(await readDeviceToken())
}

/** Identifies the signed-in user to the outside services, once per launch. */
export function useIdentifiedUser() {
  const user = useUser()
  const isIdentified = useRef(false)

  useEffect(() => {
    if (!user || isIdentified.current) return
    isIdentified.current = true
    identify(user)
  }, [user])
}

function identify(user: User) {
  const { _id, name, mobileNumber } = user
  Satismeter.hook(_id, { name, mobileNumber })

  mixpanel.identify(_id)
  const people = mixpanel.getPeople()
  people.set('$name', name)
  people.set('$phone', mobileNumber)
  people.set('$os', platformName)

  crash.setAttributes({ _id, name, mobileNumber })

  introduceToCampaigns(user)
}
