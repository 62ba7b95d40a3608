import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestSettings, updateSelling } from '#/data/actions'
import type { ChosenPrice, Selling } from '#/data/selling'
import { useDispatch, useParam } from '#/data/store'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { requestPushPermission } from '#/platform/push'

import { type Priced, pricingFields } from './priceDraft'
import { useMarket } from './useMarket'
import { useSellerProfile } from '../data/seller'

/** What the price steps have in common: the draft with the seller's choices, the market, and the way on. */
export function usePriceStep() {
  const dispatch = useDispatch()
  const draft = useParam('selling')
  const variantId = draft.capacity?.id ?? ''
  const settings = useParam('settings')
  const { needsMore, isSellerAwaited } = useNeedsPersonalDetails()
  const isNotificationEnabled = useNotificationPermission()
  const market = useMarket(draft.questionAnswers, variantId)
  const isNullPriceRange = market.market?.isNullPriceRange ?? draft.isCategoryHavePriceRange ?? false

  useFocusEffect(
    useCallback(() => {
      dispatch(requestSettings())
    }, [dispatch]),
  )

  /** `own` replaces what a step works out in its own way. */
  function writePrice(priced: Priced, own?: Selling) {
    const source = {
      settings,
      promo: draft.promo,
      score: market.score,
      isNotificationEnabled,
      isNullPriceRange,
    }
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

  function openEditor(priced: Priced) {
    writePrice(priced)
    navigate('PriceListingEditScreen')
  }

  return {
    ...market,
    draft,
    variantId,
    isNullPriceRange,
    isSellerAwaited,
    /** Without a price the recommended one counts. */
    choosePrice: (chosenPrice: ChosenPrice | undefined) => dispatch(updateSelling({ chosenPrice })),
    chooseBid: (startingBid: number | undefined) => dispatch(updateSelling({ startingBid })),
    writePrice,
    goOn,
    openEditor,
  }
}

export type PriceStep = ReturnType<typeof usePriceStep>

/** Whether the seller still has to say where to collect the device or, where it is asked for, where to pay. */
function useNeedsPersonalDetails() {
  const { profile, addresses, isAwaited } = useSellerProfile()
  const needsBankDetails = useSetting('Bank_Details_in_Listing')
  return {
    needsMore: !addresses?.length || (needsBankDetails && !profile?.bankDetail),
    isSellerAwaited: isAwaited,
  }
}

function useNotificationPermission() {
  const [isGranted, setGranted] = useState(false)
  useEffect(() => {
    void requestPushPermission().then(setGranted)
  }, [])
  return isGranted
}
