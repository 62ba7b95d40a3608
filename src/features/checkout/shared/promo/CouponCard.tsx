import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import type { Id, Promo } from '#/data/records'
import { translate } from '#/i18n/translate'
import type { Choice } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { trackEvent } from '#/platform/engagement'

import { AppliedCode } from './AppliedCode'
import { CodeEntry, DefaultCode, Warning } from './CodeEntry'
import { canPromoBeApplied } from './promo'
import { choose } from '../choice'
import { useBuyPrice } from '../costs/useBuyPrice'

type Props = {
  productId: Id
  choice: Choice
  /** What stands in the field, applied or not. */
  text: string
  onChangeText: (text: string) => void
  /** Of the chosen payment option. Without one a code holds if it does for any. */
  paymentProvider?: string
  paymentProviderType?: string
}

/** Takes a promo code, or shows the one that the price has been reduced by. */
export function CouponCard({ productId, choice, text, onChangeText, ...payment }: Props) {
  const { price, isLoading, hasFailed, ask, ...priced } = useBuyPrice(productId, choice)
  const [lastCode, setLastCode] = useState(priced.promoCode)
  if (!isLoading && lastCode !== priced.promoCode) setLastCode(priced.promoCode)
  const defaultCode = useBuyPrice(productId, {}).promoCode
  const { promoCodeName } = choice
  // A code that wasn't deleted stays while the next price is on its way.
  const promoCode = promoCodeName === null ? undefined : lastCode

  const isApplicable = (promo?: Promo) =>
    canPromoBeApplied(promo, payment.paymentProvider, payment.paymentProviderType)

  function apply() {
    if (!text) return
    mixpanel.track(MixpanelParams.Apply_Promo_Buyer)
    trackEvent('Apply Promo', { Promo_name: text })
    // The same code again is a second try.
    if (text === promoCodeName) void ask()
    else choose(productId, { promoCodeName: text })
  }

  function change(typed: string) {
    onChangeText(typed)
    // The way back from a code that doesn't hold, or that nobody answers for.
    if (!typed && promoCodeName) choose(productId, { promoCodeName: null })
  }

  function problem() {
    if (text !== promoCodeName) return undefined
    if (hasFailed) return translate('noAnswer')
    return price && !promoCode ? translate('couldNotFindPromo') : undefined
  }

  if (promoCode && isApplicable(promoCode))
    return <AppliedCode code={promoCode.code} onDelete={() => choose(productId, { promoCodeName: null })} />
  return (
    <View style={styles.column}>
      <CodeEntry text={text} onChangeText={change} onApply={apply} error={problem()} />
      {defaultCode && isApplicable(defaultCode) && (
        <DefaultCode
          code={defaultCode.code}
          onPress={() => choose(productId, { promoCodeName: undefined })}
        />
      )}
      {promoCode && <Warning />}
    </View>
  )
}

const styles = StyleSheet.create({ column: { gap: 12 } })
