import { MixpanelParams } from '#/constants/events'
import { openDraft, updateSelling } from '#/data/actions'
import { findDraft, statusOf } from '#/data/drafts'
import type { Variant } from '#/data/records'
import type { Selling } from '#/data/selling'
import { store, useDispatch } from '#/data/store'
import { navigate } from '#/navigation/navigate'

import { reportStep } from '../kit/report'

/**
 * Puts the variant into the draft and goes on to its confirmation. Another model begins another listing, as any device does
 * after one that was received. Another variant is a correction, also of what was posted.
 */
export function useChooseVariant() {
  const dispatch = useDispatch()
  return (variant: Variant) => {
    const { selling, replaced, drafts } = store.getState().params
    const goesOn = (draft?: Selling) =>
      draft?.capacity?.modelId === variant.modelId && statusOf(findDraft(drafts, draft.key)) !== 'success'
    if (selling.capacity && !goesOn(selling)) {
      const { category_id, category_name, brand_id, brand_name, model } = selling
      const device = { category_id, category_name, brand_id, brand_name, model }
      const first = goesOn(replaced) ? replaced : undefined
      dispatch(openDraft({ ...first, ...device }, selling.questionAnswers ? selling : replaced))
    }
    // A price chosen on an earlier visit was that of another device.
    if (variant.id !== store.getState().params.selling.capacity?.id)
      dispatch(updateSelling({ chosenPrice: undefined, startingBid: undefined }))
    dispatch(updateSelling({ capacity: variant, color: undefined }))
    navigate('FirstConfirmationPage')
    reportStep(MixpanelParams.Selected_Variant_Listing, store.getState().params.selling)
  }
}
