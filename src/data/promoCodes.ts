import { type ApiEnvelopeV1, type CallOptions, getAPI } from './http'
import type { Id, Promo } from './records'
import { V1 } from './url'

const encode = encodeURIComponent

type CheckedCode = ApiEnvelopeV1<{
  promocodeDate: Promo
  status: string
  discount: number
  promoType: string
}>

export const checkCode = (code: string, userType: string, productId?: Id, options?: CallOptions) =>
  getAPI<CheckedCode>(
    `${V1}promo/validate?code=${encode(code)}&userType=${encode(userType)}` +
      (productId ? `&productId=${encode(productId)}` : ''),
    undefined,
    options,
  )

export const hasCode = ({ promocodeDate }: CheckedCode) => promocodeDate
