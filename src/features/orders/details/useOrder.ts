import { useCallback, useEffect } from 'react'

import { requestOrderDetails, requestUserProfile } from '#/data/actions'
import type { Id, Order } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'

/** The order as the store holds it: one at a time, so it is read again when its screen comes back to the front. */
export function useOrder(orderId: Id) {
  const dispatch = useDispatch()
  const stored = useParam('orderDetails')
  const isLoading = useParam('orderDetailsLoading') ?? true

  const read = useCallback(() => {
    if (orderId) dispatch(requestOrderDetails(orderId))
  }, [dispatch, orderId])
  const isOnScreen = useIsOnScreen()
  useEffect(() => {
    if (isOnScreen) read()
  }, [isOnScreen, read])

  // The profile has the user's address and bank account, and may not have been read since the app's start.
  useEffect(() => void dispatch(requestUserProfile()), [dispatch])

  return { order: stored._id === orderId ? (stored as Order) : undefined, isLoading, readOrder: read }
}
