import { useFocusEffect } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'

import { getAPI, resultOf, type ApiEnvelopeV2 } from '#/data/http'
import type { TradeIn } from '#/data/records'
import { readMySales } from '#/data/sales'
import { V2 } from '#/data/url'
import { useUser } from '#/data/user'
import type { SoldOrderRouteParams } from '#/navigation/params'

/** A sold order in the seller's lists, or a device handed in at the office. */
export type Sale = SoldOrderRouteParams['order']

export const TRADE_IN = 'trade-in'

export const saleOfTradeIn = (tradeIn: TradeIn): Sale => ({
  product_id: tradeIn.id,
  modelName: tradeIn.model.model_name,
  modelNameAr: tradeIn.model.model_name_ar,
  trade_in: true,
  statusName: TRADE_IN,
  listingImages: [tradeIn.image],
  createdAt: tradeIn.createdDate,
  variant_id: tradeIn.varient_id,
  attributes: tradeIn.attributes,
})

const readTradeIns = () =>
  resultOf(
    getAPI<ApiEnvelopeV2<{ items: TradeIn[] }>>(`${V2}tradein/my-trade-ins?offset=0&limit=100`),
    ({ responseData }) => responseData?.items,
  )

const MOST = 5

/** What waits for the seller: orders first, then devices handed in. */
export function useNeedsAction() {
  const userId = useUser()?._id
  const query = useQuery({
    queryKey: ['Needs Action', userId],
    queryFn: async () => {
      const [sales, tradeIns] = await Promise.all([readMySales(), readTradeIns()])
      return [...(sales.needActionOrder ?? []), ...tradeIns.map(saleOfTradeIn)].slice(0, MOST)
    },
    enabled: userId !== undefined,
  })
  const { refetch } = query
  useFocusEffect(
    useCallback(() => {
      if (userId) void refetch()
    }, [userId, refetch]),
  )
  return query
}
