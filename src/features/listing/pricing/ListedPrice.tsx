import { useState } from 'react'

import { useSetting } from '#/app/config/settings'
import type { ApiError } from '#/data/http'
import { updateProductPrice } from '#/data/listings'
import { directSaleService } from '#/data/sellingService'
import { showError } from '#/design/showError'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { AppParams } from '#/navigation/params'

import { ManualPrice } from './ManualPrice'
import { bidPriceOf } from './prices'
import { PricingStep } from './PricingStep'
import { ProductVatInfo } from './ProductVatInfo'

const NO_MARKET = { isLoading: false, noAnswer: false, retry: () => {} }

/** Changes the price of a listing that is on sale. */
export function ListedPrice({ listing }: { listing: NonNullable<AppParams['RecommendedPriceScreen']> }) {
  const [typed, setTyped] = useState(String(listing.productPrice))
  const [isSaving, setSaving] = useState(false)
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)
  const startingBid = useSetting('start_bid_percentage')
  const price = Number(typed)

  async function save() {
    const { varient_id: variant_id, isNullPriceRange: isNullRange, productId, groupId } = listing
    setSaving(true)
    try {
      const saved = { productId, groupId, variant_id, isNullRange }
      await updateProductPrice(saved, price, bidPriceOf(price, startingBid))
      goBack()
    } catch (error) {
      showError((error as ApiError).reason)
    }
    setSaving(false)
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
