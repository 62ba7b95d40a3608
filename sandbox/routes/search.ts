import type { Search } from '#/data/records'

import { Refusal, type Routes } from '../http'
import { search } from '../search'

export const searchRoutes: Routes = ({ root }) => {
  root.post('multi_search', (call) => {
    const { searches } = call.body
    if (!Array.isArray(searches)) throw new Refusal('Missing `searches` array.')
    return {
      results: searches.map((query: Search | null) => search(call, query ?? { collection: '', q: '*' })),
    }
  })
}
