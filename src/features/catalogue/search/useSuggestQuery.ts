import { useEffect, useRef, useState } from 'react'

import type { SuggestionHit } from '#/data/records'

import { multiSearch } from '../shared/search/client'
import { useTypeSenseSearch } from '../shared/search/useTypeSenseSearch'

const SHORTEST = 4

type Answer = { query: string; suggestData: SuggestionHit[]; hasFailed: boolean }

/** What to search for, by the text typed so far. A shorter text, or a failed search, leaves the last answer. */
export function useSuggestQuery({ query }: { query: string }) {
  const collection = useTypeSenseSearch().productsIndexSuggestSettings
  const [answer, setAnswer] = useState<Answer>({ query: '', suggestData: [], hasFailed: false })
  const latest = useRef('')
  const isAsked = Boolean(collection) && query.length >= SHORTEST

  useEffect(() => {
    if (!collection || !isAsked) return
    latest.current = query
    const take = (hits?: { document: SuggestionHit }[]) => {
      if (latest.current !== query) return
      setAnswer((last) => ({
        query,
        suggestData: hits?.map(({ document }) => document) ?? last.suggestData,
        hasFailed: !hits,
      }))
    }
    multiSearch<SuggestionHit>({ collection, q: query, query_by: 'q' }).then(
      ({ hits = [] }) => take(hits),
      () => take(),
    )
  }, [collection, isAsked, query])

  const { suggestData, hasFailed } = answer
  const hasEnded = answer.query === query
  return {
    suggestData,
    isSuggestLoading: isAsked && !hasEnded,
    /** The engine knows nothing for this text. A failed search doesn't tell. */
    hasNoMatches: hasEnded && !hasFailed && suggestData.length === 0,
  }
}
