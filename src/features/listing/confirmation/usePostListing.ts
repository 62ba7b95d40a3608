import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'

import { readSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestPostProduct, updateSelling } from '#/data/actions'
import { asksForFee, screenAfterPost } from '#/data/selling'
import { store, useDispatch, useParam } from '#/data/store'
import { showError } from '#/design/showError'
import { finish, navigate, replaceScreen } from '#/navigation/navigate'
import type { Navigation, RootParams } from '#/navigation/params'

import { reportStep } from '../kit/report'
import { feePageOf } from './final/gate'

function useIsPosted() {
  const { product_id } = useParam('selling')
  const isPosting = useParam('postProductLoading') ?? false
  return product_id !== undefined && !isPosting
}

/**
 * Posts the draft as it stands, once. What follows a success is `page`, or else the seller's next steps. `onFail` is told
 * why nothing was posted; without it a message says so. Where a fee is due after all, its page opens.
 */
export function usePostListing(page?: keyof RootParams, onFail = showError) {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  const isPosted = useIsPosted()
  const isFocused = useIsFocused()

  // Back must not lead to a button that posts the same listing again.
  const goOn = useEffectEvent(() => finish(page ?? screenAfterPost(store.getState().params.selling)))
  useEffect(() => {
    // Who is elsewhere is led on as they come back.
    if (isPosted && isFocused) goOn()
  }, [isPosted, isFocused])

  return () => {
    const { selling, postProductLoading, settings } = store.getState().params
    if (postProductLoading || selling.product_id) return

    function fail(reason: string) {
      if (!asksForFee(reason) || !navigation.isFocused()) return onFail(reason)
      showError(reason)
      dispatch(updateSelling({ isListingFeeEnabled: true }))
      const feePage = feePageOf(readSetting(settings, 'repeat_unfulfillment_sf'))
      if (page) replaceScreen(page, feePage)
      else navigate(feePage)
    }
    dispatch(requestPostProduct(selling, navigation, page, fail))
    reportStep(MixpanelParams.Post_Product, selling)
  }
}

/**
 * For a page that posts the draft as it opens, since the seller may close the app there, and says itself what came of it.
 */
export function usePostedListing(page: keyof RootParams) {
  const [failure, setFailure] = useState<string>()
  const post = usePostListing(page, setFailure)
  const draft = useParam('selling')
  const isPosted = useIsPosted()

  return {
    isPosting: useParam('postProductLoading') ?? false,
    isPosted,
    failure: isPosted ? undefined : failure,
    post() {
      setFailure(undefined)
      post()
    },
    /** Leads on from a posted listing. */
    goOn: () => finish(screenAfterPost(draft)),
  }
}
