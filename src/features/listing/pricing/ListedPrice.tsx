import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import { directSaleService } from '#/data/sellingService'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { AppParams } from '#/navigation/params'

import { ManualPrice } from './ManualPrice'
import { bidPriceOf } from './prices'
import { PricingStep } from './PricingStep'
import { ProductVatInfo } from './ProductVatInfo'
import { updateListedPrice } from './updateListedPrice'

const NO_MARKET = { isLoading: false, noAnswer: false, retry: () => {} }

/** Changes the price of a listing that is on sale. */
export function ListedPrice({ listing }: { listing: NonNullable<AppParams['RecommendedPriceScreen']> }) {
  const [typed, setTyped] = useState(String(listing.productPrice ?? ''))
  const [isSaving, setSaving] = useState(false)
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const startingBid = useSetting('start_bid_percentage')
  const price = Number(typed)

  async function save() {
    setSaving(true)
    const isTaken = await updateListedPrice(listing, price, bidPriceOf(price, startingBid))
    setSaving(false)
    if (isTaken) goBack()
  }

  return (
    <>
      <PricingStep
        testID="screenSellNowDevicePrice"
        title={translate('recommendedPrice.devicePrice')}
        market={NO_MARKET}
        isEditing
        areQuestionsOpen={areQuestionsOpen}
        toggleQuestions={toggleQuestions}
        onCancel={goBack}
        next={{
          testID: `btnNext ${price > 0 ? 'enabled' : 'disabled'}`,
          title: translate('confirmEdit'),
          disabled: !(price > 0),
          onPress: save,
        }}
      >
        <ManualPrice price={typed} onChange={setTyped} />
        <ProductVatInfo sellingMethod={directSaleService()} setCollapsedParent={toggleQuestions} />
      </PricingStep>
      <VelmoLoader isVisible={isSaving} />
    </>
  )
}
