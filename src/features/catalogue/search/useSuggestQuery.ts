import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'

import type { SearchHit, SuggestionHit } from '#/data/records'

import { multiSearch } from '../shared/search/client'
import { useTypeSenseSearch } from '../shared/search/useTypeSenseSearch'

const SHORTEST = 4

/** Suggestions for the text typed so far. A too short text or a failed search keeps the last ones. */
export function useSuggestQuery({ query }: { query: string }) {
  const { productsIndexSuggestSettings: collection, productsIndexSettings: products } = useTypeSenseSearch()
  const { data, isLoading } = useQuery({
    queryKey: ['Suggestions', collection, products, query],
    queryFn: () => readSuggestions(collection, products, query),
    enabled: Boolean(collection) && query.length >= SHORTEST,
    retry: false,
  })

  const [suggestData, setSuggestData] = useState<SuggestionHit[]>([])
  if (data && data.suggestions !== suggestData) setSuggestData(data.suggestions)

  return { suggestData, isSuggestLoading: isLoading, hasNoMatches: data?.hasNoMatches ?? false }
}

/** A word without a suggestion, such as a category's, may still find products. */
async function readSuggestions(collection = '', products: string, q: string) {
  const [{ hits = [] }, { found }] = await multiSearch<[SuggestionHit, SearchHit]>(
    { collection, q, query_by: 'q' },
    { collection: products, q, preset: 'default-search', per_page: 1 },
  )
  return { suggestions: hits.map(({ document }) => document), hasNoMatches: hits.length === 0 && found === 0 }
}
