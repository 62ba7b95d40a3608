import { usePrefetchQuery, useQueryClient } from '@tanstack/react-query'
import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import type { ApiError } from '#/data/http'
import type { Id } from '#/data/records'
import { showError } from '#/design/showError'

import {
  type Availability,
  chooseShipping,
  confirmAvailability,
  type ShippingMethod,
  soldOrderQuery,
  statusesQuery,
} from './soldOrder'

/** What a sale waits for from its seller: whether the device is still there, and how it leaves them. */
export function useConfirmation(dmOrderId: Id) {
  const queries = useQueryClient()
  const isAlwaysPickedUp = useSetting('riyadh_specific_pickup_only')
  const [isBusy, setBusy] = useState(false)
  const [isChoosingShipping, setChoosingShipping] = useState(false)
  usePrefetchQuery(statusesQuery)

  /** The order is read again, also after a failure, which may have come after the change. */
  async function finish() {
    setBusy(true)
    setChoosingShipping(false)
    await queries.invalidateQueries({ queryKey: soldOrderQuery(dmOrderId).queryKey })
    setBusy(false)
  }

  async function confirm(answer: Availability) {
    setBusy(true)
    try {
      const courier = await confirmAvailability(dmOrderId, answer, queries)
      if (answer === 'confirmed-availability') {
        if (isAlwaysPickedUp && courier.isRiyadhSpecificPickup) await chooseShipping(dmOrderId, 'Pickup')
        // The steps behind the sheet stay as they are until the seller has chosen.
        else if (courier.isAvailableToPickup) {
          setBusy(false)
          return setChoosingShipping(true)
        }
      }
    } catch (error) {
      showError((error as ApiError).reason)
    }
    await finish()
  }

  async function ship(method: ShippingMethod) {
    setBusy(true)
    try {
      await chooseShipping(dmOrderId, method)
    } catch (error) {
      const { reason } = error as ApiError
      showError(reason)
      // Without an answer the seller may try again: the sheet doesn't come a second time.
      if (!reason) return setBusy(false)
    }
    await finish()
  }

  return { isBusy, isChoosingShipping, confirm, ship, skipShipping: finish }
}
