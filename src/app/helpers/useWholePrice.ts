import { useState } from 'react'

import { toEnglishNumber } from './digits'

/**
 * Props of a text field for a whole price. What is typed behind a decimal point is cut. The point itself stays while
 * the field has focus, or the next digit would join those before it.
 */
export function useWholePrice(price: number | undefined, onChange: (price: number) => void) {
  const [hasPoint, setHasPoint] = useState(false)
  return {
    value: `${price || ''}${hasPoint ? '.' : ''}`,
    onChangeText(text: string) {
      const [whole, fraction] = text.split(/[.٫]/)
      setHasPoint(fraction !== undefined)
      onChange(Number(toEnglishNumber(whole)))
    },
    onBlur: () => setHasPoint(false),
  }
}
