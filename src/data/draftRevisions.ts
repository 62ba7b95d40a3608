/** What each draft has sent last, by its key. A new app has new drafts. */
const sent = new Map<string, { content: string; revision: number }>()

/** Rises when the content has changed, which tells the server a newer version from a repeat. */
export function revisionOf(key: string, content: string) {
  const last = sent.get(key) ?? { content: '', revision: 0 }
  const revision = last.content === content ? last.revision : last.revision + 1
  sent.set(key, { content, revision })
  return revision
}

/** Whether the draft has sent something else since. */
export function isReplaced(key: string, content: string) {
  const last = sent.get(key)
  return Boolean(last?.content) && last?.content !== content
}

/** To be called when a listing is deleted. No repeat brings it back, but whoever posts its draft once more wants it. */
export const countAllAsChanged = () => sent.forEach((last) => (last.content = ''))
