import { MixpanelParams } from '#/constants/events'
import { openDraft, updateSelling } from '#/data/actions'
import { findDraft, statusOf } from '#/data/drafts'
import type { Variant } from '#/data/records'
import type { Selling } from '#/data/selling'
import { store, useDispatch } from '#/data/store'
import { navigate } from '#/navigation/navigate'

import { reportStep } from '../kit/report'

/**
 * Puts the chosen variant into a draft and opens the page that confirms the device. Another variant of the same model
 * corrects the open draft. Another model gets a draft of its own, and so does any device once the open draft is listed.
 */
export function useChooseVariant() {
  const dispatch = useDispatch()
  return (variant: Variant) => {
    const { selling, replaced, drafts } = store.getState().params
    const canBeCorrected = (draft?: Selling) =>
      draft?.capacity?.modelId === variant.modelId && statusOf(findDraft(drafts, draft.key)) !== 'success'
    if (selling.capacity && !canBeCorrected(selling)) {
      const { category_id, category_name, brand_id, brand_name, model } = selling
      const device = { category_id, category_name, brand_id, brand_name, model }
      // A seller who comes back to the model chosen before finds its photos and answers again.
      const earlier = canBeCorrected(replaced) ? replaced : undefined
      dispatch(openDraft({ ...earlier, ...device }, selling.questionAnswers ? selling : replaced))
    }
    // A price chosen on an earlier visit was that of another device.
    if (variant.id !== store.getState().params.selling.capacity?.id)
      dispatch(updateSelling({ chosenPrice: undefined, startingBid: undefined }))
    dispatch(updateSelling({ capacity: variant, color: undefined }))
    navigate('FirstConfirmationPage')
    reportStep(MixpanelParams.Selected_Variant_Listing, store.getState().params.selling)
  }
}
