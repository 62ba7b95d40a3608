import { useState } from 'react'

import { CostCard } from '#/features/checkout/shared/costs/CostCard'
import { ReserveSummary } from '#/features/checkout/shared/costs/ReserveSummary'
import { CouponCard } from '#/features/checkout/shared/promo/CouponCard'
import type { PaymentParams } from '#/navigation/params'

import { methodOf } from './methods'
import { MoneyBack } from './MoneyBack'
import type { Price } from './usePrice'

type Props = { params: PaymentParams; method: string; price: Price }

/** What the buyer pays for, line by line, and what changes it. */
export function CostSection({ params, method, price }: Props) {
  const { product, isReserveProduct, isActiveBid, bidAmount } = params
  const { costs, isBid, isLoading, hasFailed, ask } = price
  const [typedCode, setTypedCode] = useState(params.promoCodeName ?? '')
  if (isReserveProduct && costs) return <ReserveSummary costs={costs} />

  const { paymentProvider, paymentProviderType } = methodOf(method) ?? {}
  return (
    <>
      {isActiveBid && <MoneyBack />}
      {/* No bid and no order by Tamam carries a code. */}
      {!isBid && !isReserveProduct && method !== 'TAMAM' && (
        <CouponCard
          productId={product._id}
          choice={params}
          text={typedCode}
          onChangeText={setTypedCode}
          paymentProvider={paymentProvider}
          paymentProviderType={paymentProviderType}
        />
      )}
      <CostCard
        product={product}
        price={isBid ? (bidAmount ?? product.bid_price) : product.sell_price}
        costs={costs}
        isBid={isBid}
        isLoading={isLoading}
        onRetry={hasFailed ? ask : undefined}
      />
    </>
  )
}
