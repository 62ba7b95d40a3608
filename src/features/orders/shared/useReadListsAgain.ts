import { useQueryClient } from '@tanstack/react-query'

/** For what changes an order: reads the lists again that show it, now or when they are next opened. */
export function useReadListsAgain() {
  const queries = useQueryClient()
  return () => {
    for (const name of ['Bought Products', 'My Purchases'])
      void queries.invalidateQueries({ queryKey: [name] })
  }
}
