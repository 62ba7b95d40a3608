import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import type { ApiError } from '#/data/http'
import { updateProductPrice } from '#/data/listings'
import { showError } from '#/design/showError'
import { goBack } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { crash } from '#/platform/crash'

import { bidPriceOf } from './prices'

/** Saves the price of a listing on sale, which closes the screen. A refusal leaves it open and says why. */
export function useListedPrice() {
  const startingBid = useSetting('start_bid_percentage')
  const isInFront = useIsInFront()
  const [isSaving, setSaving] = useState(false)

  async function saveListedPrice(listing: Parameters<typeof updateProductPrice>[0], price: number) {
    setSaving(true)
    try {
      await updateProductPrice(listing, price, bidPriceOf(price, startingBid))
      // A link may have led the seller to another screen meanwhile.
      if (isInFront()) goBack()
    } catch (error) {
      crash.recordError(error)
      showError((error as ApiError).reason)
    }
    setSaving(false)
  }

  return { isSaving, saveListedPrice }
}
