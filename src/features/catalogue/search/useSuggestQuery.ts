import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import { completeSuggestion } from '#/data/defaults'
import type { SearchHit, SuggestionHit } from '#/data/records'

import { multiSearch } from '../shared/search/client'
import { useTypeSenseSearch } from '../shared/search/useTypeSenseSearch'

const SHORTEST = 4

/** Suggestions for the text typed so far. A too short text or a failed search keeps the last ones. */
export function useSuggestQuery({ query }: { query: string }) {
  const { productsIndexSuggestSettings: collection, productsIndexSettings: products } = useTypeSenseSearch()
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey: ['Suggestions', collection, products, query],
    queryFn: (context) => readSuggestions(context, collection, products, query),
    enabled: Boolean(collection) && query.length >= SHORTEST,
    retry: false,
  })

  const [suggestData, setSuggestData] = useState<SuggestionHit[]>([])
  if (data && data !== suggestData) setSuggestData(data)

  return {
    suggestData,
    isSuggestLoading: isLoading,
    hasNoMatches: data?.length === 0,
    /** Set when the search failed and there are no earlier suggestions to stay. */
    onTryAgain: isError && suggestData.length === 0 ? () => void refetch() : undefined,
  }
}

/** A word without suggestions, such as a category's, suggests itself if it finds products. */
async function readSuggestions(
  context: { signal: AbortSignal },
  collection = '',
  products: string,
  q: string,
): Promise<SuggestionHit[]> {
  const [{ hits }, { found }] = await multiSearch<[SuggestionHit, SearchHit]>(
    context,
    { collection, q, query_by: 'q' },
    { collection: products, q, preset: 'default-search', per_page: 1 },
  )
  const suggestions = hits.map(({ document }) => completeSuggestion(document)).filter((hit) => hit.q)
  return suggestions.length === 0 && found > 0 ? [{ q, objectID: '' }] : suggestions
}
