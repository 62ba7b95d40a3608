import { CommonActions } from '@react-navigation/native'

import type { Id } from '#/data/records'
import { navigationRef } from '#/navigation/navigate'
import type { Choice, PaymentParams } from '#/navigation/params'

/** Changes what the buyer of a product chose, in its order summary and in the payment above it alike. */
export function choose(productId: Id, changes: Choice) {
  for (const { key, name, params } of navigationRef.getRootState()?.routes ?? []) {
    const isCheckout = name === 'OrderSummary' || name === 'Payment'
    if (isCheckout && (params as PaymentParams | undefined)?.product?._id === productId)
      navigationRef.dispatch({ ...CommonActions.setParams(changes), source: key })
  }
}
