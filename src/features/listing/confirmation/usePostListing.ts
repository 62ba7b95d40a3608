import { useIsFocused, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'

import { readSetting } from '#/app/config/settings'
import { MixpanelParams } from '#/constants/events'
import { requestPostProduct, updateSelling } from '#/data/actions'
import { postProductStatus } from '#/data/drafts'
import { asksForFee } from '#/data/listingFee'
import { screenAfterPost } from '#/data/selling'
import { store, useDispatch, useParam } from '#/data/store'
import { useDraft, usePostProductStatus } from '#/data/useDraft'
import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'
import { finish, navigate, replaceScreen } from '#/navigation/navigate'
import type { Navigation, RootParams } from '#/navigation/params'

import { reportStep } from '../kit/report'
import { feePageOf } from './final/gate'

/**
 * Posts the draft as it stands, once. What follows a success is `page`, which then says itself what came of it, or else the
 * seller's next steps. Where a fee is due after all, its page opens.
 */
export function usePostListing(page?: keyof RootParams) {
  const dispatch = useDispatch()
  const navigation = useNavigation<Navigation>()
  const isPosted = usePostProductStatus() === 'success'
  const isFocused = useIsFocused()

  // Back must not lead to a button that posts the same listing again.
  const goOn = useEffectEvent(() => finish(page ?? screenAfterPost(store.getState().params.selling)))
  useEffect(() => {
    // Who is elsewhere is led on as they come back.
    if (isPosted && isFocused) goOn()
  }, [isPosted, isFocused])

  return () => {
    const { params } = store.getState()
    const status = postProductStatus(params)
    if (status === 'loading' || status === 'success') return

    function fail(reason?: string) {
      const isFeeDue = asksForFee(reason)
      if (isFeeDue || !page) showError(reason)
      if (!isFeeDue) return
      dispatch(updateSelling({ isListingFeeEnabled: true }))
      const feePage = feePageOf(readSetting(params.settings, 'repeat_unfulfillment_sf'))
      if (page) replaceScreen(page, feePage)
      else navigate(feePage)
    }
    dispatch(requestPostProduct(params.selling, navigation, fail))
    reportStep(MixpanelParams.Post_Product, params.selling)
  }
}

/**
 * For a page that posts the draft as it opens, since the seller may close the app there, and says itself what came of it.
 */
export function usePostedListing(page: keyof RootParams) {
  const post = usePostListing(page)
  // Until this page posts the draft, the record holds the answer to an earlier post.
  const [hasPosted, setHasPosted] = useState(false)
  const selling = useParam('selling')
  const answer = useDraft()?.answer
  const status = usePostProductStatus()
  return {
    isPosted: status === 'success',
    failure: hasPosted && answer && !answer.product_id ? answer.reason || translate('noAnswer') : undefined,
    post() {
      setHasPosted(true)
      post()
    },
    /** Leads on from a posted listing. */
    goOn: () => finish(screenAfterPost(selling)),
  }
}
