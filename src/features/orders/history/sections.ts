export type HistorySection = 'bought' | 'sold' | 'bids'

/** At most one list of orders is open, while opening the bids closes both. */
export const toggledSection = (open: Record<HistorySection, boolean>, section: HistorySection) => ({
  bought: section === 'bought' && !open.bought,
  sold: section === 'sold' && !open.sold,
  bids: section === 'bids' ? !open.bids : open.bids,
})
