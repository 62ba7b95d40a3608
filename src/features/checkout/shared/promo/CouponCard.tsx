import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestCalculateBuyProduct, requestCalculateByPaymentType } from '#/data/actions'
import type { Product } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { trackEvent } from '#/platform/engagement'

import { AppliedCode } from './AppliedCode'
import { CodeEntry, DefaultCode, Warning } from './CodeEntry'
import { canPromoBeApplied } from './promo'

type Props = {
  product: Pick<Product, '_id'>
  guaranteeIntervalValue?: number
  /** Has the marketplace's own code applied as the card opens, and with each other guarantee. */
  applyDefault?: boolean
  /** Of the chosen payment option. Without one a code holds if it does for any. */
  paymentProvider?: string
  paymentProviderType?: string
  /** Has each payment option priced with the code, as the payment screen needs it. */
  byPaymentOption?: boolean
}

/** Takes a promo code, or shows the one that the price has been reduced by. */
export function CouponCard({ product, guaranteeIntervalValue = 0, applyDefault = false, ...props }: Props) {
  const { paymentProvider, paymentProviderType, byPaymentOption = false } = props
  const dispatch = useDispatch()
  const promoCode = useParam('promoCode')
  const defaultPromoCode = useParam('defaultPromoCode')
  const isUnknown = useUnknownCode(byPaymentOption)
  const [text, setText] = useState('')
  const [tried, setTried] = useState('')

  const isApplicable = (promo: typeof promoCode) =>
    canPromoBeApplied(promo, paymentProvider, paymentProviderType)

  /** Without a code the marketplace applies its own. */
  function request(promoCodeName: string) {
    const calculate = byPaymentOption ? requestCalculateByPaymentType : requestCalculateBuyProduct
    dispatch(
      calculate({
        productId: product._id,
        promoCodeName,
        guaranteeInterval: guaranteeIntervalValue,
        actionType: 'buy',
      }),
    )
  }

  function apply() {
    if (!text) return
    mixpanel.track(MixpanelParams.Apply_Promo_Buyer)
    trackEvent('Apply Promo', { Promo_name: text })
    setTried(text)
    request(text)
  }

  const priceAnew = useEffectEvent(() => {
    // A typed code outlives a change of the guarantee.
    if (guaranteeIntervalValue && text) {
      mixpanel.track(MixpanelParams.Apply_Promo_Buyer)
      request(text)
    } else if (applyDefault) request('')
  })
  useEffect(() => {
    if (applyDefault) priceAnew()
  }, [applyDefault, product._id, guaranteeIntervalValue])

  function remove() {
    setTried('')
    dispatch({ type: 'CLEAR_PROMOCODE', payload: { promoCode: null } })
  }

  if (promoCode && isApplicable(promoCode)) return <AppliedCode code={promoCode.code} onDelete={remove} />
  return (
    <View style={styles.column}>
      <CodeEntry
        text={text}
        onChangeText={setText}
        onApply={apply}
        error={isUnknown && tried && tried === text ? translate('couldNotFindPromo') : undefined}
      />
      {defaultPromoCode && isApplicable(defaultPromoCode) && (
        <DefaultCode code={defaultPromoCode.code} onPress={() => request('')} />
      )}
      {promoCode && <Warning />}
    </View>
  )
}

/** Whether the last calculation was answered without a promo code. */
function useUnknownCode(byPaymentOption: boolean) {
  const price = useParam(byPaymentOption ? 'productByPaymentTypeCalculated' : 'productBuyCalculated')
  return Boolean(price && !price.promoCode)
}

const styles = StyleSheet.create({ column: { gap: 12 } })
