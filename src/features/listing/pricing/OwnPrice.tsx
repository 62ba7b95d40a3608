/*
 * Lets the seller type a price where there is no market range, starting from the suggestion for
 * the device's score. Typing writes to the draft through choosePrice, and the price is read back
 * from there. Going on passes it as a fixed price, never as a bid.
 */
import { useState } from 'react'

import { directSaleService } from '#/data/sellingService'
import { useParam } from '#/data/store'
import { translate } from '#/i18n/translate'

import { ManualPrice } from './ManualPrice'
import { presetsOf, priceRecord, suggestionFor } from './prices'
import { PricingStep } from './PricingStep'
import { ProductVatInfo } from './ProductVatInfo'
import { SellerPromoCode } from './SellerPromoCode'
import type { PriceStep } from './usePriceStep'

/** The price step of a device that the market has no prices for. */
export function OwnPrice({ step }: { step: PriceStep }) {
  const { market, score, draft } = step
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const suggested = market && suggestionFor(score, market)
  // A typed 0 stays 0 because of `??`; with `||` the suggestion would jump back into the field.
  const price = draft.chosenPrice?.price ?? suggested?.price ?? 0
  const isCheckingCode = useParam('validatePromoCodeLoading')
  // A promo code that is still being checked holds the step back even if the price is fine.
  const isReady = price > 0 && !isCheckingCode

  function goOn() {
    // A price chosen earlier can enable the button before the market has answered, and the record
    // can't be built without it.
    if (!market || !suggested) return
    // The seller's own price counts as the recommended one too.
    const recommendedPrice = priceRecord({ ...suggested, price }, presetsOf(market), undefined)
    step.goOn({ sell_price: price, isBiddingProduct: false, recommendedPrice })
  }

  return (
    <PricingStep
      testID="screenSellNowDevicePrice"
      title={translate('recommendedPrice.devicePrice')}
      market={step}
      areQuestionsOpen={areQuestionsOpen}
      toggleQuestions={toggleQuestions}
      next={{ testID: `btnNext ${isReady ? 'enabled' : 'disabled'}`, disabled: !isReady, onPress: goOn }}
    >
      <ManualPrice price={price} onChange={(typed) => step.choosePrice({ price: typed })} />
      <ProductVatInfo sellingMethod={directSaleService()} setCollapsedParent={toggleQuestions} />
      <SellerPromoCode />
    </PricingStep>
  )
}
