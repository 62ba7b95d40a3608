import { MixpanelParams } from '#/constants/events'
import { clearSelling, updateSelling } from '#/data/actions'
import type { Variant } from '#/data/records'
import { store, useDispatch } from '#/data/store'
import { navigate } from '#/navigation/navigate'

import { reportStep } from '../kit/report'

/**
 * Puts the variant into the draft and goes on to its confirmation. Another model begins another listing. Another variant is
 * a correction, also of what was posted.
 */
export function useChooseVariant() {
  const dispatch = useDispatch()
  return (variant: Variant) => {
    const { selling } = store.getState().params
    const { capacity, category_id, category_name, brand_id, brand_name, model } = selling
    const isOther = capacity !== undefined && variant.id !== capacity.id
    const device = { capacity: variant, color: undefined }
    if (isOther && variant.modelId !== capacity.modelId)
      dispatch(clearSelling({ category_id, category_name, brand_id, brand_name, model, ...device }))
    // A price chosen on an earlier visit was that of another device.
    else
      dispatch(
        updateSelling({ ...device, ...(isOther && { chosenPrice: undefined, startingBid: undefined }) }),
      )
    navigate('FirstConfirmationPage')
    reportStep(MixpanelParams.Selected_Variant_Listing, store.getState().params.selling)
  }
}
