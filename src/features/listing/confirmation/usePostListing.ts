import { useNavigation } from '@react-navigation/native'

import { useSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestPostProduct } from '#/data/actions'
import { store, useDispatch } from '#/data/store'
import { navigate } from '#/navigation/navigate'
import type { Navigation } from '#/navigation/params'

import { reportStep } from '../kit/report'

/** Posts the draft as it stands, once. True when it was sent. */
export function usePostListing() {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  return () => {
    const { selling, postProductLoading } = store.getState().params
    if (postProductLoading) return false
    if (selling.product_id) {
      navigate('PostListingWalkthrough')
      return false
    }
    dispatch(requestPostProduct(selling, navigation))
    reportStep(MixpanelParams.Post_Product, selling)
    return true
  }
}

/** What follows a paid listing fee. True when the listing was sent. */
export function usePublishPaidListing() {
  const post = usePostListing()
  const isDelayed = useSetting('delay_listing_time') > 0
  return () => {
    if (!isDelayed) return post()
    navigate('PreApprovedListingMessage')
    return false
  }
}
