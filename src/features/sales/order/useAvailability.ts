import { useMutation, usePrefetchQuery, useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import type { ApiError } from '#/data/http'
import type { Id } from '#/data/records'
import { showError } from '#/design/showError'

import {
  chooseShipping,
  confirmAvailability,
  type ShippingMethod,
  soldOrderQuery,
  statusesQuery,
} from './soldOrder'

/** How a seller says that a sold device is still there, and how it leaves them. */
export function useAvailability(dmOrderId: Id) {
  const queries = useQueryClient()
  const isAlwaysPickedUp = useSetting('riyadh_specific_pickup_only')
  const [isChoosingShipping, setChoosingShipping] = useState(false)
  usePrefetchQuery(statusesQuery)

  // Also after a failure, which may have come after the change.
  const onSettled = () => queries.invalidateQueries({ queryKey: soldOrderQuery(dmOrderId).queryKey })

  const confirmation = useMutation({
    async mutationFn() {
      const courier = await confirmAvailability(dmOrderId, 'confirmed-availability', queries)
      const isPickedUp = isAlwaysPickedUp && courier.isRiyadhSpecificPickup
      if (isPickedUp) await chooseShipping(dmOrderId, 'Pickup')
      return !isPickedUp && courier.isAvailableToPickup === true
    },
    onSuccess: setChoosingShipping,
    onError: ({ reason }: ApiError) => showError(reason),
    onSettled,
  })

  const shipping = useMutation({
    mutationFn: (method: ShippingMethod) => chooseShipping(dmOrderId, method),
    onSuccess: () => setChoosingShipping(false),
    onError({ reason }: ApiError) {
      showError(reason)
      if (reason) setChoosingShipping(false)
    },
    onSettled,
  })

  return {
    isConfirming: confirmation.isPending,
    confirm: () => confirmation.mutate(),
    isChoosingShipping,
    setChoosingShipping,
    isShipping: shipping.isPending,
    ship: shipping.mutate,
  }
}
