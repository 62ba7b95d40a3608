import { useState } from 'react'

import { SELLING_METHOD } from '#/constants/tables'
import { directSaleService, receiveBidsService, setSaleValue } from '#/data/sellingService'
import type { AppParams } from '#/navigation/params'

import type { Method } from './MethodTabs'
import { lowerBid, type Preset, presetAt, presetsOf, priceRecord, raiseBid, suggestionFor } from './prices'
import { useStartingBid } from './useMarket'
import { useChosenPrice, usePriceStep } from './usePriceStep'
import { useIsBiddingAllowed } from '../data/market'

/** What the seller has chosen so far over what the market suggests. Late answers fill in only the rest. */
export function useRecommendedPrice(params: AppParams['RecommendedPriceScreen']) {
  const step = usePriceStep(params)
  const { market, score, isNullPriceRange } = step
  const { data: starting } = useStartingBid(step.variantId, score)
  const isBiddingAllowed = useIsBiddingAllowed()

  const [method, showComponent] = useState<Method>(SELLING_METHOD.DIRECT)
  const [chosen, setChosen] = useChosenPrice(params)
  const [typed, typePrice] = useState<string>()
  const [bid, setBid] = useState<number>()

  const presets = market && presetsOf(market)
  const suggested = market && suggestionFor(score, market)
  // Where the market has no prices, the seller's own counts as the recommended one too.
  const entered = isNullPriceRange ? (typed ?? chosen?.price) : undefined
  const record =
    presets &&
    suggested &&
    (entered === undefined
      ? priceRecord(suggested, presets, chosen)
      : priceRecord({ ...suggested, price: Number(entered) }, presets, undefined))

  const directSale = directSaleService(record?.productPrice || starting?.lowestPrice)
  const bids = receiveBidsService(starting?.bids ?? undefined)
  const isBidding = method === SELLING_METHOD.BIDDING
  const sellingMethod = isBidding ? setSaleValue(bids, bid ?? bids.saleValue) : directSale
  const selected = chosen && presets && presetAt(chosen.price, presets)

  return {
    ...step,
    isBiddingAllowed,
    method,
    showComponent,
    sellingMethod,
    record,
    presets,
    selected,
    /** Unknown to the market where the category has other grades. */
    grade: starting?.hasGrade === false ? undefined : suggested?.condition || undefined,
    /** A second press takes the preset back. */
    updateRecommendedPrice: (preset: Preset) =>
      setChosen(presets && selected !== preset ? { price: presets[preset].price } : undefined),
    typedPrice: typed ?? String(record?.productPrice || ''),
    typePrice,
    decreaseBid: () => setBid(lowerBid(sellingMethod.saleValue)),
    increaseBid: () => setBid(raiseBid(sellingMethod.saleValue, bids.maxSaleValue)),
    navigateToEditPrice: () => record && step.openEditor(record, directSale),
    finish: () =>
      record &&
      step.goOn({
        sell_price: sellingMethod.saleValue,
        isBiddingProduct: isBidding,
        recommendedPrice: record,
      }),
  }
}
