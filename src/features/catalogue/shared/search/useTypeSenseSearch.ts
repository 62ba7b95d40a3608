import { useSetting } from '#/app/config/settings'
import { config } from '#/platform/config'

/** The names of the search engine's collections, from the server's settings. */
export const useTypeSenseSearch = () => ({
  productsIndexSettings: useSetting('ALGOLIA_PRODUCTS_INDEX') || config.FALLBACK_INDEX,
  productsIndexSuggestSettings: useSetting('ALGOLIA_SUGGEST_INDEX'),
})
