import { useQuery } from '@tanstack/react-query'

import { type ApiEnvelopeV2, postAPI } from '#/data/http'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'

type Prescore = ApiEnvelopeV2<{ status: string }>

/** Asks whether an instalment provider would accept the purchase. */
export function usePrescoreQuery(
  amount: number,
  productId: Id,
  paymentProvider: 'tamara' | 'tabby',
  paymentProviderType: 'TAMARA' | 'TABBY',
) {
  const request = { amount, productId, paymentProvider, paymentProviderType }
  const { data, isLoading } = useQuery({
    queryKey: ['Prescore', request],
    queryFn: async () => {
      const { responseData } = await postAPI<Prescore>(`${V2}payment/prescore`, request)
      return responseData?.status === 'Completed'
    },
  })
  return { isPrescoreValid: data, isPrescoreLoading: isLoading }
}
