import SearchClient from 'typesense/lib/Typesense/SearchClient'

import { toAscii } from '#/app/helpers/digits'
import { list, record } from '#/data/complete'
import type { Search } from '#/data/records'
import { config } from '#/platform/config'
import { inTime } from '#/platform/inTime'

/** One page of search results. */
type SearchPage<Hit> = { hits: { document: Hit }[]; found: number }

const completePage = record<SearchPage<object>>({ hits: list(record({ document: record({}) })), found: 0 })

type SearchError = { error: string; code?: number }

/** Searches that are given up after so many seconds. */
function searchWithin(seconds: number) {
  const client = new SearchClient({
    nodes: [
      {
        host: config.TYPESENSE_HOST,
        port: Number(config.TYPESENSE_PORT),
        protocol: config.TYPESENSE_PROTOCOL,
      },
    ],
    apiKey: config.TYPESENSE_API_KEY,
    connectionTimeoutSeconds: seconds,
    numRetries: 0,
    axiosAdapter: 'fetch',
    logLevel: 'silent',
  })
  return (searches: Search[], abortSignal: AbortSignal) =>
    // The client's own limit only aborts the request, and on phones an aborted body never settles.
    inTime(() => client.multiSearch.perform({ searches }, {}, { abortSignal }), seconds * 1000)
}

const search = searchWithin(2)
/** For the second try. The time-out counts until the whole response is there, which takes longer on a weak signal. */
const searchPatiently = searchWithin(15)

async function perform(searches: Search[], abortSignal: AbortSignal) {
  try {
    return await search(searches, abortSignal)
  } catch (error) {
    const { httpStatus = 500 } = error as { httpStatus?: number }
    if (httpStatus < 500 || abortSignal.aborted) throw error
    return searchPatiently(searches, abortSignal)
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
