import SearchClient from 'typesense/lib/Typesense/SearchClient'

import { toAscii } from '#/app/helpers/digits'
import { list, record } from '#/data/complete'
import type { Search } from '#/data/records'
import { config } from '#/platform/config'

/** One page of search results. */
type SearchPage<Hit> = { hits: { document: Hit }[]; found: number }

const completePage = record<SearchPage<object>>({ hits: list(record({ document: record({}) })), found: 0 })

type SearchError = { error: string; code?: number }

const clientWith = (connectionTimeoutSeconds: number) =>
  new SearchClient({
    nodes: [
      {
        host: config.TYPESENSE_HOST,
        port: Number(config.TYPESENSE_PORT),
        protocol: config.TYPESENSE_PROTOCOL,
      },
    ],
    apiKey: config.TYPESENSE_API_KEY,
    connectionTimeoutSeconds,
    numRetries: 0,
    axiosAdapter: 'fetch',
    logLevel: 'silent',
  })

const client = clientWith(2)
/** For the second try. The time-out counts until the response is there, which takes longer on a weak signal. */
const patientClient = clientWith(15)

async function perform(searches: Search[], abortSignal: AbortSignal) {
  try {
    return await client.multiSearch.perform({ searches }, {}, { abortSignal })
  } catch (error) {
    const { httpStatus = 500 } = error as { httpStatus?: number }
    if (httpStatus < 500 || abortSignal.aborted) throw error
    return patientClient.multiSearch.perform({ searches }, {}, { abortSignal })
  }
}

/**
 * Sends the searches in one request and returns their results. Rejects if the engine refuses one. Pass the signal of the
 * query: a phone sends only a few requests at a time, and outdated ones would hold up the latest.
 */
export async function multiSearch<Hits extends object[]>(
  { signal }: { signal: AbortSignal },
  ...searches: { [Index in keyof Hits]: Search }
) {
  // The names of products are written with 0-9, also in Arabic.
  const sent = searches.map((search) => ({ ...search, q: toAscii(search.q) }))
  const { results = [] } = await perform(sent, signal)
  return searches.map((_, index) => {
    const result = results[index] as unknown as SearchPage<object> | SearchError | undefined
    if (!result || 'error' in result) throw new Error(result?.error ?? 'No result')
    return completePage(result)
  }) as { [Index in keyof Hits]: SearchPage<Hits[Index]> }
}
