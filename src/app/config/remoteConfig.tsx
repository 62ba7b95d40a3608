import { createContext, type ReactNode, use, useEffect, useState } from 'react'

import type { CityEntry } from '#/constants/cities'
import { DEFAULT_REGION } from '#/data/country'
import { crash } from '#/platform/crash'
import { loadRemoteConfig, type RemoteValues } from '#/platform/remoteConfig'

type RemoteConfig = {
  showWelcomePopUp: boolean
  /** True once the service has answered or failed to. */
  isConfigLoaded: boolean
  /** The countries that can be chosen, lower-case. */
  regions: string[]
  cities?: Record<string, CityEntry[]>
  smartlookConfig: boolean
}

const DEFAULTS = { show_welcome_popup: false, regions: DEFAULT_REGION, is_smartlook_enabled: false }

const initial: RemoteConfig = {
  showWelcomePopUp: false,
  isConfigLoaded: false,
  regions: [DEFAULT_REGION],
  smartlookConfig: false,
}

const RemoteConfigContext = createContext<RemoteConfig>({ ...initial, cities: {} })

export const useRemoteConfig = () => use(RemoteConfigContext)

export function RemoteConfigContextProvider({ children }: { children: ReactNode }) {
  const [remote, setRemote] = useState(initial)

  useEffect(() => {
    void loadRemoteConfig(DEFAULTS).then((values) => setRemote(readValues(values)))
  }, [])

  return <RemoteConfigContext value={remote}>{children}</RemoteConfigContext>
}

function readValues(values: RemoteValues): RemoteConfig {
  return {
    showWelcomePopUp: values.show_welcome_popup === true,
    isConfigLoaded: true,
    regions: String(values.regions)
      .split(',')
      .map((code) => code.trim()),
    cities: readCities(values.cities),
    smartlookConfig: values.is_smartlook_enabled === true,
  }
}

function readCities(text: unknown): RemoteConfig['cities'] {
  if (!text) return undefined
  try {
    return JSON.parse(String(text))
  } catch (error) {
    crash.recordError(error)
    return undefined
  }
}
