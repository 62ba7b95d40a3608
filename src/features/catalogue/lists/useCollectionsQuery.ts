import { list } from '#/data/complete'
import { completeCard, completeFeed } from '#/data/defaults'
import { type ApiEnvelopeV2, decisionOf, getAPI, resultOf } from '#/data/http'
import { logged } from '#/data/logged'
import { usePagedQuery } from '#/data/paging'
import type { Feed, Id, MerchantModel, ProductCard } from '#/data/records'
import { V2 } from '#/data/url'
import { inTime } from '#/platform/inTime'

type Page = { items?: ProductCard[]; hasNext: boolean }
type ChoicePage = ApiEnvelopeV2<ProductCard[]> & { pagination?: { pages: number } }

const SIZE = 10

/** The products of a home page collection, or of the marketplace's choice if opened elsewhere. */
export function useCollectionsQuery({ id, from = '' }: { id: Id; from: string | undefined }) {
  const isFeed = from.toLowerCase() === 'home'
  const list = usePagedQuery<Page, ProductCard>({
    queryKey: isFeed ? ['allCollection', id] : ['VelmoChoiceCollection'],
    fetchPage: (page) => (isFeed ? feedPage(id, page) : choicePage(page)),
    items: ({ items }) => items,
    keyOf: ({ productId }) => productId,
    hasNext: ({ hasNext }) => hasNext,
    // Not cached, since a cached refusal would also close the screen on the next visit.
    options: { gcTime: 0 },
  })
  return { ...list, isNotFound: isFeed && !!list.firstPage && !list.firstPage.items }
}

/** The only request without the app's headers. A first page without products means an unknown collection. */
async function feedPage(id: Id, page: number): Promise<Page> {
  // In a URL path these would change the address.
  if (id === '.' || id === '..') return { hasNext: false }

  const url = `${V2}feed/preview/${encodeURIComponent(id)}?page=${page}&size=${SIZE}`
  const { responseData: feed } = await logged(url, () =>
    decisionOf(inTime(readFeed(url)), ({ responseData }) => responseData),
  )
  if (!feed) return { hasNext: false }
  const { items } = completeFeed(feed)
  // The merchants' collection holds models instead of products.
  return { items: items.filter(isProduct), hasNext: items.length >= SIZE }
}

const isProduct = (item: ProductCard | MerchantModel): item is ProductCard => 'productId' in item

const readFeed = (url: string) => async (signal: AbortSignal) => {
  const reply = await fetch(url, { signal })
  return (await reply.json()) as ApiEnvelopeV2<Feed>
}

async function choicePage(page: number): Promise<Page> {
  const url = `${V2}product/filter/products?tags=velmoChoice&page=${page}&size=${SIZE}`
  const { responseData, pagination } = await logged(url, () =>
    resultOf(getAPI<ChoicePage>(url), (reply) => reply),
  )
  return { items: list(completeCard)(responseData), hasNext: page < (pagination?.pages ?? 0) }
}
