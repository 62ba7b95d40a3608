import { SELLING_METHOD } from '#/constants/tables'
import { updateSelling } from '#/data/actions'
import { directSaleService, receiveBidsService, setSaleValue } from '#/data/sellingService'
import { useDispatch } from '#/data/store'

import type { Method } from './MethodTabs'
import { lowerBid, type Preset, presetAt, presetsOf, priceRecord, raiseBid, suggestionFor } from './prices'
import { useStartingBid } from './useMarket'
import type { PriceStep } from './usePriceStep'
import { useIsBiddingAllowed } from '../data/market'

/** What the seller has chosen so far over what the market suggests. */
export function useRecommendedPrice(step: PriceStep) {
  const dispatch = useDispatch()
  const { market, score, draft } = step
  const { data: starting, isFetching, refetch } = useStartingBid(step.variantId, score)
  const isBiddingAllowed = useIsBiddingAllowed()
  const isBidding = isBiddingAllowed && Boolean(draft.isBiddingProduct)

  const chosen = draft.chosenPrice
  const presets = market && presetsOf(market)
  const suggested = market && suggestionFor(score, market)
  const record = presets && suggested && priceRecord(suggested, presets, chosen)
  const selected = chosen && presets && presetAt(chosen.price, presets)

  const directSale = directSaleService(record?.productPrice || starting?.lowestPrice)
  const bids = receiveBidsService(starting?.bids ?? undefined)
  const sellingMethod = isBidding ? setSaleValue(bids, draft.startingBid || bids.saleValue) : directSale
  const priced = record && {
    sell_price: sellingMethod.saleValue,
    isBiddingProduct: isBidding,
    recommendedPrice: record,
  }

  return {
    isBiddingAllowed,
    method: isBidding ? SELLING_METHOD.BIDDING : SELLING_METHOD.DIRECT,
    showComponent: (method: Method) =>
      dispatch(updateSelling({ isBiddingProduct: method === SELLING_METHOD.BIDDING })),
    sellingMethod,
    record,
    presets,
    selected,
    /** Until there is a starting bid, there is none to raise or lower. */
    missingBid:
      isBidding && !sellingMethod.saleValue
        ? { isLoading: isFetching, retry: () => void refetch() }
        : undefined,
    /** Unknown to the market where the category has other grades. */
    grade: starting?.hasGrade === false ? undefined : suggested?.condition || undefined,
    /** A second press takes the preset back. */
    updateRecommendedPrice: (preset: Preset) =>
      step.choosePrice(presets && selected !== preset ? { price: presets[preset].price } : undefined),
    decreaseBid: () => step.chooseBid(lowerBid(sellingMethod.saleValue)),
    increaseBid: () => step.chooseBid(raiseBid(sellingMethod.saleValue, bids.maxSaleValue)),
    navigateToEditPrice: () => priced && step.openEditor(priced),
    finish: () => priced && step.goOn(priced),
  }
}
