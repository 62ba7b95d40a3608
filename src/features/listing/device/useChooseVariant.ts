import { MixpanelParams } from '#/constants/events'
import { updateSelling } from '#/data/actions'
import type { Variant } from '#/data/records'
import { store, useDispatch } from '#/data/store'
import { navigate } from '#/navigation/navigate'

import { reportStep } from '../kit/report'

/** Puts the variant into the draft and goes on to its confirmation. */
export function useChooseVariant() {
  const dispatch = useDispatch()
  return (variant: Variant) => {
    const { capacity } = store.getState().params.selling
    dispatch(updateSelling({ capacity: variant, color: undefined }))
    // A price chosen on an earlier visit was that of another device.
    if (variant.id !== capacity?.id)
      dispatch(updateSelling({ chosenPrice: undefined, startingBid: undefined }))
    navigate('FirstConfirmationPage')
    reportStep(MixpanelParams.Selected_Variant_Listing, store.getState().params.selling)
  }
}
