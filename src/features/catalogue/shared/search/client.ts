import SearchClient from 'typesense/lib/Typesense/SearchClient'

import type { Search } from '#/data/records'
import { config } from '#/platform/config'

/** One page of search results. */
export type SearchPage<Hit> = { hits?: { document: Hit }[]; found: number; page: number }

type SearchError = { error: string; code?: number }

const client = new SearchClient({
  nodes: [
    {
      host: config.TYPESENSE_HOST,
      port: Number(config.TYPESENSE_PORT),
      protocol: config.TYPESENSE_PROTOCOL,
    },
  ],
  apiKey: config.TYPESENSE_API_KEY,
  connectionTimeoutSeconds: 2,
  axiosAdapter: 'fetch',
  logLevel: 'silent',
})

/** Sends the searches in one request and returns the first result. Rejects if the engine refuses it. */
export async function multiSearch<Hit extends object>(...searches: Search[]): Promise<SearchPage<Hit>> {
  const { results } = await client.multiSearch.perform<Hit[]>({ searches })
  const [first] = results as unknown as (SearchPage<Hit> | SearchError)[]
  if (!first || 'error' in first) throw new Error(first?.error ?? 'No result')
  return first
}
