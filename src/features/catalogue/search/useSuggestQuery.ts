import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import type { SuggestionHit } from '#/data/records'

import { multiSearch } from '../shared/search/client'
import { useTypeSenseSearch } from '../shared/search/useTypeSenseSearch'

const SHORTEST = 4

/** Suggestions for the text typed so far. A too short text or a failed search keeps the last ones. */
export function useSuggestQuery({ query }: { query: string }) {
  const collection = useTypeSenseSearch().productsIndexSuggestSettings
  const { data, isLoading } = useQuery({
    queryKey: ['Suggestions', collection, query],
    queryFn: () => readSuggestions(collection, query),
    enabled: Boolean(collection) && query.length >= SHORTEST,
    retry: false,
  })

  const [suggestData, setSuggestData] = useState<SuggestionHit[]>([])
  if (data && data !== suggestData) setSuggestData(data)

  return { suggestData, isSuggestLoading: isLoading, hasNoMatches: data?.length === 0 }
}

async function readSuggestions(collection = '', query: string) {
  const { hits = [] } = await multiSearch<SuggestionHit>({ collection, q: query, query_by: 'q' })
  return hits.map(({ document }) => document)
}
