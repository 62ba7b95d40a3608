import { useState } from 'react'

import { useParam } from '#/data/store'

/** The calculated price of the purchase. While another one is on its way, the last one stands. */
export function useBuyPrice() {
  const calculated = useParam('productBuyCalculated')
  const isLoading = Boolean(useParam('calculateBuyProductLoading'))
  const [last, setLast] = useState(calculated)
  if (calculated && calculated !== last) setLast(calculated)
  return { price: calculated ?? last, isLoading, hasFailed: !calculated && !isLoading }
}
