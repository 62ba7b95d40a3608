import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

import { readSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestPostProduct, updateSelling } from '#/data/actions'
import { asksForFee, screenAfterPost } from '#/data/selling'
import { store, useDispatch, useParam } from '#/data/store'
import { showError } from '#/design/showError'
import { leadOn, navigate, replaceScreen } from '#/navigation/navigate'
import type { Navigation, RootParams } from '#/navigation/params'

import { reportStep } from '../kit/report'
import { feePageOf } from './final/gate'

/**
 * Posts the draft as it stands, once. What follows a success is `page`, or else the seller's next steps. `onFail` is told
 * why nothing was posted; without it a message says so. Where a fee is due after all, its page opens.
 */
export function usePostListing() {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  return (page?: keyof RootParams, onFail = showError) => {
    const { selling, postProductLoading, settings } = store.getState().params
    if (postProductLoading) return
    if (selling.product_id) return navigate(page ?? screenAfterPost(selling))

    function fail(reason: string) {
      if (!asksForFee(reason)) return onFail(reason)
      showError(reason)
      dispatch(updateSelling({ isListingFeeEnabled: true }))
      const feePage = feePageOf(readSetting(settings, 'repeat_unfulfillment_sf'))
      if (page) replaceScreen(page, feePage)
      else if (navigation.isFocused()) navigate(feePage)
    }
    dispatch(requestPostProduct(selling, navigation, page, fail))
    reportStep(MixpanelParams.Post_Product, selling)
  }
}

/**
 * For a page that posts the draft as it opens, since the seller may close the app there, and says itself what came of it.
 */
export function usePostedListing(page: keyof RootParams) {
  const post = usePostListing()
  const draft = useParam('selling')
  const [failure, setFailure] = useState<string>()
  const isPosting = useParam('postProductLoading') ?? false
  // The answers follow the listing.
  const isPosted = draft.product_id !== undefined && !isPosting

  return {
    isPosting,
    isPosted,
    failure: isPosted ? undefined : failure,
    post() {
      setFailure(undefined)
      post(page, setFailure)
    },
    /** Leads on from a posted listing. */
    goOn: () => leadOn(page, screenAfterPost(draft)),
  }
}
