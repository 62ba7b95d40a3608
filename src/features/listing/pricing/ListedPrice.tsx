/*
 * Edits the price of an existing listing and saves it on confirmation. The typed price lives in
 * local state, not in the selling draft, so leaving the screen drops it. The layout comes from
 * PricingStep in its editing form, with a loader over it while saving.
 */
import { useState } from 'react'

import { directSaleService } from '#/data/sellingService'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { AppParams } from '#/navigation/params'

import { ManualPrice } from './ManualPrice'
import { PricingStep } from './PricingStep'
import { ProductVatInfo } from './ProductVatInfo'
import { useListedPrice } from './useListedPrice'

/**
 * PricingStep expects the state of a market request, and none is made here, so it is told that
 * nothing is loading or failed.
 */
const NO_MARKET = { isLoading: false, noAnswer: false, retry: () => {} }

/** Changes the price of a listing that is on sale. */
export function ListedPrice({ listing }: { listing: NonNullable<AppParams['RecommendedPriceScreen']> }) {
  // The listing's price is read on mount only; a later change of the prop doesn't overwrite what
  // has been typed.
  const [price, setPrice] = useState(listing.productPrice)
  const { isSaving, saveListedPrice } = useListedPrice()
  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const toggleQuestions = () => setQuestionsOpen(!areQuestionsOpen)

  function save() {
    // The listing and saveListedPrice name the same values differently, so two fields are renamed
    // here. The spelling `varient_id` must stay as it is in the params.
    const { varient_id: variant_id, isNullPriceRange: isNullRange, productId, groupId } = listing
    return saveListedPrice({ productId, groupId, variant_id, isNullRange }, price)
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
        <ManualPrice price={price} onChange={setPrice} />
        <ProductVatInfo sellingMethod={directSaleService()} setCollapsedParent={toggleQuestions} />
      </PricingStep>
      <VelmoLoader isVisible={isSaving} />
    </>
  )
}
