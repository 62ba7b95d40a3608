import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestSettings, requestUserProfile, updateSelling } from '#/data/actions'
import type { Answer, PriceLabel } from '#/data/records'
import type { RecommendedPrice, Selling } from '#/data/selling'
import type { SellingService } from '#/data/sellingService'
import { useDispatch, useParam } from '#/data/store'
import { navigate } from '#/navigation/navigate'
import type { AppParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { requestPushPermission } from '#/platform/push'

import { type Priced, pricingFields } from './priceDraft'
import type { ChosenPrice } from './prices'
import { useMarket } from './useMarket'

type Params = AppParams['DirectSaleScreen']

/** What the three price steps have in common: the market, the way to the price editor, and the way on. */
export function usePriceStep(params: Params) {
  const { data = [], description } = params ?? {}
  const dispatch = useDispatch()
  const { id: variantId = '', modelId = '' } = useParam('selling').capacity ?? {}
  const settings = useParam('settings')
  const promo = useParam('promoCodeMessage')
  const needsMore = useNeedsPersonalDetails()
  const isNotificationEnabled = useNotificationPermission()
  const market = useMarket(data, variantId)
  const isNullPriceRange = market.market?.isNullPriceRange ?? params?.isNullPriceRange ?? false

  useFocusEffect(
    useCallback(() => {
      dispatch(requestSettings())
    }, [dispatch]),
  )

  /** `own` replaces what a step works out in its own way. */
  function writePrice(priced: Priced, own?: Selling) {
    const { score } = market
    const source = { settings, promo, data, description, score, isNotificationEnabled, isNullPriceRange }
    dispatch(updateSelling({ ...pricingFields(priced, source), ...own }))
  }

  function goOn(priced: Priced) {
    writePrice(priced)
    navigate(needsMore ? 'PersonalDetailsScreen' : 'PriceConfirmation')

    const { recommendedPrice, productPrice } = priced.recommendedPrice
    mixpanel.track(MixpanelParams.Go_Listing_Presonal_Details)
    mixpanel.track(MixpanelParams.Selected_Next_PNT, {
      type: recommendedPrice === productPrice ? 'Fair Sale' : 'Quick Sale',
    })
  }

  const openEditor = (recommendedPrice: RecommendedPrice, sellingService: SellingService) =>
    navigate('PriceListingEditScreen', {
      recommendedPrice,
      condition: recommendedPrice.condition,
      listingScore: market.score,
      data,
      description,
      variantId,
      modelId,
      saleMethod: sellingService.saleMethod,
      sellingService,
      sellerPrice: sellingService.saleValue,
    })

  return { ...market, variantId, isNullPriceRange, writePrice, goOn, openEditor }
}

/** Whether the seller still has to say where to collect the device or, where it is asked for, where to pay. */
function useNeedsPersonalDetails() {
  const dispatch = useDispatch()
  useEffect(() => void dispatch(requestUserProfile()), [dispatch])
  const needsBankDetails = useSetting('Bank_Details_in_Listing')
  const hasBankDetails = Boolean(useParam('user')?.bankDetail)
  const hasAddress = Boolean(useParam('address')?.responseData?.length)
  return !hasAddress || (needsBankDetails && !hasBankDetails)
}

function useNotificationPermission() {
  const [isGranted, setGranted] = useState(false)
  useEffect(() => {
    void requestPushPermission().then(setGranted)
  }, [])
  return isGranted
}

/** The price that the seller chose, if any. One from the price editor comes with new parameters, and counts once. */
export function useChosenPrice(params: Params) {
  const kept = useKeptPrice(params?.data, false)
  const [chosen, setChosen] = useState(kept)
  const [applied, setApplied] = useState<Params>()
  if (params !== applied) {
    setApplied(params)
    const price = Number(params?.newDevicePrice)
    if (price > 0) setChosen({ price, label: params?.priceRange as PriceLabel, days: params?.days })
  }
  return [chosen, setChosen] as const
}

/** The price of an earlier visit to this step, unless the answers have changed since. */
export function useKeptPrice(data: Answer[] | undefined, isBiddingProduct: boolean): ChosenPrice | undefined {
  const draft = useParam('selling')
  const { sell_price: price, recommendedPrice: record, questionAnswers } = draft
  const isSame = JSON.stringify(questionAnswers) === JSON.stringify(data)
  if (!price || draft.trade_in || draft.isBiddingProduct !== isBiddingProduct || !isSame) return undefined
  return { price, label: record?.priceCondition as PriceLabel, days: record?.expectedTimeSale }
}
