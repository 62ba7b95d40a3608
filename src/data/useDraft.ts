import { findDraft, postProductStatus } from './drafts'
import { useParam } from './store'

/** The open draft as it was sent last, with what has become of it. */
export function useDraft() {
  const { key } = useParam('selling')
  return findDraft(useParam('drafts'), key)
}

export const usePostProductStatus = () =>
  postProductStatus({ selling: useParam('selling'), drafts: useParam('drafts') })
