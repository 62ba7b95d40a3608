import { useQuery } from '@tanstack/react-query'

import type { TradeIn } from '#/data/records'
import { readTradeIns, salesQuery, TRADE_IN } from '#/data/sales'
import { useUser } from '#/data/user'
import type { SoldOrderRouteParams } from '#/navigation/params'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

/** A sold order in the seller's lists, or a device handed in at the office. */
export type Sale = SoldOrderRouteParams['order']

const saleOfTradeIn = (tradeIn: TradeIn): Sale => ({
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

/** The seller's sales and the devices handed in at the office, read again on each return. */
export function useSales() {
  const userId = useUser()?._id
  const enabled = useIsOnScreen() && userId !== undefined
  const sales = useQuery({ ...salesQuery(userId), enabled })
  const tradeIns = useQuery({ queryKey: ['TradeIns', userId], queryFn: readTradeIns, enabled })

  const { needActionOrder = [], previousSales = [], refundedSales = [] } = sales.data ?? {}
  const waiting: Sale[] = [...needActionOrder, ...(tradeIns.data ?? []).map(saleOfTradeIn)]
  return {
    /** What waits for the seller: orders first, then devices handed in. */
    waiting,
    past: [...previousSales, ...refundedSales] as Sale[],
    // Orders don't wait for the devices.
    isLoading: sales.isLoading || (tradeIns.isLoading && waiting.length === 0),
    /** Something is missing, since one of the two could not be read. */
    isLoadingError: sales.isLoadingError || tradeIns.isLoadingError,
    refetch: () => Promise.all([sales.refetch(), tradeIns.refetch()]),
  }
}
