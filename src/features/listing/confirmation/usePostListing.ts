import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

import { MixpanelParams } from '#/constants/events'
import { requestPostProduct } from '#/data/actions'
import { screenAfterPost } from '#/data/selling'
import { store, useDispatch, useParam } from '#/data/store'
import { leadOn, navigate } from '#/navigation/navigate'
import type { Navigation, RouteName } from '#/navigation/params'

import { reportStep } from '../kit/report'

/**
 * Posts the draft as it stands, once. What follows a success is `page`, or else the seller's next steps. `onFail` is told
 * why nothing was posted; without it a message says so.
 */
export function usePostListing() {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  return (page?: RouteName, onFail?: (reason: string) => void) => {
    const { selling, postProductLoading } = store.getState().params
    if (postProductLoading) return
    if (selling.product_id) return navigate(page ?? screenAfterPost(selling))
    dispatch(requestPostProduct(selling, navigation, page, onFail))
    reportStep(MixpanelParams.Post_Product, selling)
  }
}

/**
 * For a page that posts the draft as it opens, since the seller may close the app there, and says itself what came of it.
 */
export function usePostedListing(page: RouteName) {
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
