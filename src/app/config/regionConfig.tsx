import { createContext, type ReactNode, use, useEffect, useState } from 'react'

import { DEFAULT_REGION, saveCountryCode } from '#/data/country'
import { translate, translateCode } from '#/i18n/translate'

import { useSetting } from './settings'

/** The server's setting "region". `currency` is the label that stands behind amounts. */
export type RegionSettings = { region?: string; currency: string }

type RegionConfig = {
  /** Lower-case, and fixed for the launch: another country restarts the app. */
  countryCode: string
  regionSettings?: RegionSettings
}

export const RegionConfigContext = createContext<RegionConfig>({ countryCode: DEFAULT_REGION })

export const useRegionConfig = () => use(RegionConfigContext)

/** Whether buyers can pay in instalments here. In the Emirates nobody offers them, whatever limits the settings hold. */
export const useHasInstalments = () => useRegionConfig().countryCode !== 'ae'

type Props = { countryCode: string; children: ReactNode }

export function RegionConfigContextProvider({ countryCode, children }: Props) {
  // A later list without the setting leaves the region as it was.
  const answered = useSetting('region')
  const [region, setRegion] = useState(answered)
  if (answered && answered !== region) setRegion(answered)

  useEffect(() => {
    if (region?.region) void saveCountryCode(region.region.toLowerCase())
  }, [region])

  const currency = region?.currency ? translateCode(region.currency) : translate('SAR')
  const regionSettings = region && { ...region, currency }
  return <RegionConfigContext value={{ countryCode, regionSettings }}>{children}</RegionConfigContext>
}
