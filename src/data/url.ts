import { config, isProduction } from '#/platform/config'

/** The server's bases: first generation, second generation, and the service for sign-in, bids and wallet. */
export const V1 = config.BASE_URL
export const V2 = config.BASE_URL_V2
export const DM = config.BASE_URL_DM

/** How old an answer may be. In production each tier has a cache of its own. */
export const CacheType = {
  INSTANT: 'INSTANT',
  FAST: 'FAST',
  SHORT: 'SHORT',
  MEDIUM: 'MEDIUM',
  LONG: 'LONG',
  DEFAULT: 'DEFAULT',
} as const

export const Backend = {
  V1API: 'api-v1/api/v1/',
  V2API: 'api-v2/rest/api/v1/',
  MICROSERVICE: '',
} as const

type Tier = keyof typeof CacheType
type Prefix = (typeof Backend)[keyof typeof Backend]

const caches: Partial<Record<Tier, string>> = isProduction
  ? {
      INSTANT: config.INSTANT_CACHE_URL,
      FAST: config.FAST_CACHE_URL,
      SHORT: config.SHORT_CACHE_URL,
      MEDIUM: config.MEDIUM_CACHE_URL,
      LONG: config.LONG_CACHE_URL,
    }
  : {}

/** The URL of a read that a cache may answer. `path` carries its own query. */
export function getUrl(tier: Tier, prefix: Prefix, path: string) {
  return (caches[tier] ?? config.DEFAULT_URL) + prefix + path
}
