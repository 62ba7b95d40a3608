import { createContext, type ReactNode, use, useEffect, useState } from 'react'

import { DEFAULT_REGION, saveCountryCode } from '#/data/country'
import { translate, translateCode } from '#/i18n/translate'

import { useSetting } from './settings'

/** The server's setting "region". `currency` is the label that stands behind amounts. */
export type RegionSettings = { region?: string; currency: string }

type RegionConfig = {
  /** Lower-case. What the server names counts at once: a first start has no country yet, and prices follow the server. */
  countryCode: string
  regionSettings?: RegionSettings
}

export const RegionConfigContext = createContext<RegionConfig>({ countryCode: DEFAULT_REGION })

export const useRegionConfig = () => use(RegionConfigContext)

/** Whether buyers can pay in instalments here. In the Emirates nobody offers them, whatever limits the settings hold. */
export const useHasInstalments = () => useRegionConfig().countryCode !== 'ae'

type Props = {
  /** The country that was stored when the app started. */
  countryCode: string
  children: ReactNode
}

export function RegionConfigContextProvider({ countryCode: stored, children }: Props) {
  // A later list without the setting leaves the region as it was.
  const answered = useSetting('region')
  const [region, setRegion] = useState(answered)
  if (answered && answered !== region) setRegion(answered)

  const named = region?.region?.toLowerCase()
  useEffect(() => {
    if (named) void saveCountryCode(named)
  }, [named])

  const currency = region?.currency ? translateCode(region.currency) : translate('SAR')
  const regionSettings = region && { ...region, currency }
  return (
    <RegionConfigContext value={{ countryCode: named ?? stored, regionSettings }}>
      {children}
    </RegionConfigContext>
  )
}
