import { useState } from 'react'

import { MixpanelParams } from '#/constants/events'
import { mixpanel } from '#/platform/analytics'

import { calculatePriceRangeByVariant, type PriceBands, type PriceRange } from './rules/priceRange'

const UP = 10
const DOWN = 50

const START: PriceRange = { priceRange: 'Fair', days: 0, isTooHigh: false }

type Options = {
  opening: number
  /** What a reset goes back to. */
  reference: number
  bands: PriceBands
}

/** The price being edited, step by step, with what the market says of it. */
export function usePriceEditor({ opening, reference, bands }: Options) {
  const [price, setPrice] = useState(opening)
  const [isRefused, setRefused] = useState(false)
  const [canDecrease, setCanDecrease] = useState(true)
  const [isReset, setReset] = useState(false)
  // Without bands nothing is known of the opening price.
  const isKnown = bands.list.length > 0 || price !== opening
  const range = isKnown ? calculatePriceRangeByVariant(price, bands, START) : START

  function take(next: number, event: string) {
    setPrice(next)
    setRefused(false)
    setReset(false)
    mixpanel.track(event)
  }

  return {
    price,
    ...range,
    /** The price can't go any higher, or is too high already. */
    isAtCeiling: isRefused || range.isTooHigh,
    canDecrease,
    canSave: isReset || price !== opening,
    canReset: !isReset && price > reference,
    increase() {
      setCanDecrease(true)
      if (bands.ceiling !== undefined && price + UP > bands.ceiling) setRefused(true)
      else take(price + UP, MixpanelParams.edit_price_increase)
    },
    decrease() {
      setRefused(false)
      if (price - DOWN <= 0) setCanDecrease(false)
      else take(price - DOWN, MixpanelParams.edit_price_decrease)
    },
    reset() {
      take(reference, MixpanelParams.reset_recommended_price)
      setReset(true)
    },
  }
}
