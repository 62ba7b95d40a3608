import { getAPI, resultOf } from '#/data/http'
import type { Bid, Id } from '#/data/records'
import { DM } from '#/data/url'

/** An empty record while nobody has bid. */
export const readHighestBid = (productId: Id) =>
  resultOf(getAPI<Partial<Bid>>(`${DM}bid/${encodeURIComponent(productId)}/highest`), (reply) =>
    reply.id || Object.keys(reply).length === 0 ? reply : undefined,
  )
