import { useState } from 'react'

import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'
import { isProduction } from '#/platform/config'

import { toEnglishNumber } from './digits'

const COMPLETE = 10
const LONGEST = isProduction ? 10 : 11
/** How every mobile number begins. */
export const BEGINNING = '05'
const FIRST = isProduction ? BEGINNING : '0500000011'

/** Key of the message for the first rule that the number breaks. Only production insists on Saudi numbers. */
export function mobileNumberError(number: string, production = isProduction): PlainKey | undefined {
  if (!number) return 'required'
  if (!production) return number.length > 11 ? 'mobile11digits' : undefined
  if (number.length !== COMPLETE) return 'mobile10digits'
  if (!number.startsWith('05')) return 'mobileStartWith'
}

/** The number that signs a user in: `field` goes to its input. Rules are silent until the first change. */
export function useMobileNumber(first = FIRST) {
  const [number, setNumber] = useState(first)
  const [isChecked, setChecked] = useState(false)
  const error = mobileNumberError(number)

  function change(text: string) {
    setChecked(true)
    setNumber(toEnglishNumber(text).slice(0, LONGEST))
  }

  return {
    number,
    isComplete: number.length >= COMPLETE,
    isValid: !error,
    field: {
      value: number,
      onChangeText: change,
      error: error && isChecked ? translate(error) : undefined,
      keyboardType: 'number-pad',
      returnKeyType: 'done',
    },
  } as const
}
