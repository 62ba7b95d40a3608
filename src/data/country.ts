import { asyncRead, asyncWrite } from '#/platform/storage'

const KEY = 'countryCode'

export const DEFAULT_REGION = 'sa'

/** The country chosen on this device, lower-case ("sa", "ae"); null before the first choice. */
export const readCountryCode = () => asyncRead<string | null>(KEY, null)

export async function saveCountryCode(code: string) {
  await asyncWrite(KEY, code)
}
