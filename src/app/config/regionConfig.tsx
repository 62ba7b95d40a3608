import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react'

import { DEFAULT_REGION, saveCountryCode } from '#/data/country'
import { translate, translateCode } from '#/i18n/translate'

import { useSetting } from './settings'

/** The server's setting "region". `currency` is the label that stands behind amounts. */
export type RegionSettings = { region?: string; currency: string }

type RegionConfig = {
  /** Lower-case, and fixed for the launch: another country restarts the app. */
  countryCode: string
  regionSettings?: RegionSettings
  /** Keeps the country for the next start. */
  chooseCountry: (code: string) => Promise<void>
}

export const RegionConfigContext = createContext<RegionConfig>({
  countryCode: DEFAULT_REGION,
  chooseCountry: saveCountryCode,
})

export const useRegionConfig = () => use(RegionConfigContext)

type Props = { countryCode: string; children: ReactNode }

export function RegionConfigContextProvider({ countryCode, children }: Props) {
  // A later list without the setting leaves the region as it was.
  const answered = useSetting('region')
  const [region, setRegion] = useState(answered)
  if (answered && answered !== region) setRegion(answered)

  // The stored country follows the server, but for a choice that waits for its restart.
  const isChosen = useRef(false)
  useEffect(() => {
    if (region?.region && !isChosen.current) void saveCountryCode(region.region.toLowerCase())
  }, [region])

  async function chooseCountry(code: string) {
    isChosen.current = true
    await saveCountryCode(code)
  }

  const currency = region?.currency ? translateCode(region.currency) : translate('SAR')
  const regionSettings = region && { ...region, currency }
  return (
    <RegionConfigContext value={{ countryCode, regionSettings, chooseCountry }}>
      {children}
    </RegionConfigContext>
  )
}
