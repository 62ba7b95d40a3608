import { useState } from 'react'

import { toEnglishNumber } from '#/app/helpers/digits'

import { brandOf, type CardBrand } from './cardBrand'

export type Card = {
  cardNumber: string
  brand: CardBrand | undefined
  cvv: string
  expiryMonth: string // MM
  expiryYear: string // YY
  holderName: string
}

const EMPTY = { cardNumber: '', cvv: '', expiryMonth: '', expiryYear: '', holderName: '' }

export type CardFormState = ReturnType<typeof useCardForm>

/**
 * What the buyer types of a card. It lives as long as the screen that calls this, and leaves it towards the card
 * module alone: never into the store, a log, an event or a request.
 */
export function useCardForm() {
  const [fields, setFields] = useState(EMPTY)
  const brand = brandOf(fields.cardNumber)

  return {
    card: { ...fields, brand } satisfies Card,
    /** Something stands in every field, and the number is of a card that can be paid with. */
    isFilled: brand !== undefined && Object.values(fields).every(Boolean),
    change: (changes: Partial<typeof EMPTY>) => setFields((held) => ({ ...held, ...changes })),
    reset: () => setFields(EMPTY),
  }
}

/** Digits of either keyboard. A pasted number may have blanks between its groups. */
export const digitsOf = (text: string, length: number) => toEnglishNumber(text).slice(0, length)
