/*
 * Runs the seller's confirmation and the choice of shipping as two mutations around one flag,
 * which says whether the choice is open. Confirming either sends "Pickup" straight away, opens the
 * choice, or ends there, depending on a setting and on the courier details in the answer. Both
 * mutations settle by having the sales and this order read again.
 */
import { useMutation, usePrefetchQuery, useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import type { ApiError } from '#/data/http'
import type { Id } from '#/data/records'
import { salesQuery } from '#/data/sales'
import { useUser } from '#/data/user'
import { showError } from '#/design/showError'
import { useLatestPress } from '#/navigation/useLatestPress'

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
  const userId = useUser()?._id
  const press = useLatestPress()
  usePrefetchQuery(statusesQuery)

  // Also after a failure, which may have come after the change.
  function onSettled() {
    // The seller may be back at the list of sales by now.
    void queries.invalidateQueries({ queryKey: salesQuery(userId).queryKey })
    // Returned so that the mutation stays pending until the order has been read again. The sales
    // aren't waited for.
    return queries.invalidateQueries({ queryKey: soldOrderQuery(dmOrderId).queryKey })
  }

  const confirmation = useMutation<boolean, ApiError, () => boolean>({
    async mutationFn() {
      const courier = await confirmAvailability(dmOrderId, 'confirmed-availability', queries)
      const isPickedUp = isAlwaysPickedUp && courier.isRiyadhSpecificPickup
      if (isPickedUp) await chooseShipping(dmOrderId, 'Pickup')
      // With the setting on and a courier for Riyadh, "Pickup" is already sent and nothing is left
      // to choose. An empty result, as after a recovered write, opens no choice either.
      return !isPickedUp && courier.isAvailableToPickup === true
    },
    onSuccess: (hasChoice, isLatest) => setChoosingShipping(hasChoice && isLatest()),
    onError: ({ reason }) => showError(reason),
    onSettled,
  })

  const shipping = useMutation({
    mutationFn: (method: ShippingMethod) => chooseShipping(dmOrderId, method),
    onSuccess: () => setChoosingShipping(false),
    onError({ reason }: ApiError) {
      showError(reason)
      // Without a reason the choice stays open for another try.
      if (reason) setChoosingShipping(false)
    },
    onSettled,
  })

  return {
    isConfirming: confirmation.isPending,
    // press() runs at the press itself, and the function it returns is asked only once the answer
    // is in.
    confirm: () => confirmation.mutate(press()),
    isChoosingShipping,
    setChoosingShipping,
    isShipping: shipping.isPending,
    ship: shipping.mutate,
  }
}
