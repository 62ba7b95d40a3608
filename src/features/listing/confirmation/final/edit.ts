import { MixpanelParams } from '#/constants/events'
import type { Selling } from '#/data/selling'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'

import { priceStepOf } from '../../kit/priceStep'

/** Leads back to the questions about the device's condition. */
export function editAnswers() {
  navigate('DeviceStatus')
  mixpanel.track(MixpanelParams.Seller_Edit_Price_Confirmation)
}

/** Leads back to where this listing got its price. A fixed one that the market knows is changed in the editor. */
export function editPrice(draft: Selling) {
  const isEdited = !draft.isCategoryHavePriceRange && !draft.isBiddingProduct
  navigate(isEdited ? 'PriceListingEditScreen' : priceStepOf(draft))
  mixpanel.track(MixpanelParams.Seller_Edit_Price_Confirmation)
}
