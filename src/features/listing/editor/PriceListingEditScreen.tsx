/*
 * Lets a seller step a fixed price up or down and shows what each price means on the market. It
 * serves two cases: a listing that is already up, passed in as route params, and a draft from the
 * store. usePriceEditor holds the price and its label, which the components below it display.
 * Pressing the main button either saves at once or, for an expensive price, first counts cheaper
 * listings and opens the confirmation. Saving updates the listing in the first case and hands the
 * chosen price back to the draft in the second.
 */
import { useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import { updateSelling } from '#/data/actions'
import type { Selling } from '#/data/selling'
import { useDispatch, useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import type { ModalizeRef } from '#/design/Modalize'
import { COLORS, horizontalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { finish, navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'

import { calculateNumberOfSmiliarListing } from './betterListings'
import { CompetitiveBox } from './CompetitiveBox'
import { ConditionListingPriceComponent, isGrade } from './ConditionListingPriceComponent'
import { ConfirmPriceModal } from './ConfirmPriceModal'
import { FeeView } from './FeeView'
import { PriceModalComponent } from './PriceModalComponent'
import { useCommissions, usePriceBands } from './priceQueries'
import { LabelRow, PriceScale, PriceStepper } from './PriceScale'
import { getSellerCommission } from './rules/commission'
import { usePriceEditor } from './usePriceEditor'
import { SellingBenefitsSheet } from '../confirmation/SellingBenefits'
import { priceStepOf } from '../kit/priceStep'
import { PricingStep } from '../pricing/PricingStep'
import { useListedPrice } from '../pricing/useListedPrice'

/** Changes a fixed price in steps, and says of each what it means on the market. */
export function PriceListingEditScreen({ route }: ScreenProps<'PriceListingEditScreen'>) {
  // Whether params are present decides the mode for the whole screen: where the opening price
  // comes from, whether cancelling is offered, and what saving does.
  const listed = route.params
  const dispatch = useDispatch()
  const draft = useParam('selling')
  // Both sources are brought into one shape, so the rest needn't tell them apart. A draft lacking
  // details gets empty ids, a score of 0 and an empty condition, and that condition keeps the
  // suggested price card hidden.
  const {
    variantId,
    modelId,
    modelName,
    listingScore,
    recommendedPrice: recommended,
  } = listed ?? ofDraft(draft)
  // An existing listing starts from its current price, a draft from the price entered so far, or 0
  // when there is none.
  const opening = listed ? recommended.productPrice : (draft.sell_price ?? 0)
  // Uses || rather than ??, because a missing recommendation is stored as 0. With a recommendation
  // of 0 and an opening price of 900, the reference is 900; it feeds both the editor and the
  // suggested price card.
  const reference = recommended.recommendedPrice || opening

  const currency = useCurrency()
  // Moves the selling time as well as showing the fees: when on, the days leave the label row and
  // appear in the listing card instead, so they aren't shown twice.
  const showsPayouts = useSetting('Show_payouts_only_to_sellers')
  const { competitive, table } = useCommissions(modelId)
  const { bands, isLoading } = usePriceBands(variantId, listingScore)
  // The label and days are taken from the editor together with the price, so everything drawn
  // below describes the same step.
  const editor = usePriceEditor({ opening, reference, bands })
  const { price, priceRange, days } = editor

  const [areQuestionsOpen, setQuestionsOpen] = useState(false)
  const { isSaving, saveListedPrice } = useListedPrice()
  // Doubles as the modal's visibility: undefined means closed, while 0 is a real count and opens
  // it. Testing it for truthiness would hide the modal whenever no listing is cheaper.
  const [betterListings, setBetterListings] = useState<number>()
  const benefits = useRef<ModalizeRef>(null)

  // The draft's way of saving: nothing is sent to the server here. The price goes into the store
  // along with its label and days, before navigating, so the price step can read it on arrival.
  function handBack() {
    setBetterListings(undefined)
    dispatch(updateSelling({ chosenPrice: { price, label: priceRange, days } }))
    navigate(priceStepOf(draft))
  }

  // Reached directly for prices that need no confirmation, and from the modal's save button for
  // those that do.
  function save() {
    if (!listed) return handBack()
    const { productId, groupId } = listed
    return saveListedPrice({ productId, groupId, variant_id: variantId }, price)
  }

  // Only the label 'Expensive' leads to the confirmation. The count is awaited first, so the modal
  // opens with its final text; a failed request is turned into 0, so the seller can still go on.
  async function checkUpdateListingPriceValidity() {
    mixpanel.track(MixpanelParams.ready_save_price_button)
    mixpanel.track(MixpanelParams.Submit_Edit_Price_PNT)
    if (priceRange !== 'Expensive') return save()
    setBetterListings(await calculateNumberOfSmiliarListing(variantId, listingScore, price))
  }

  const closeConfirmation = () => setBetterListings(undefined)

  // The modal, the benefits sheet and the loader are siblings of the step rather than its
  // children, so they aren't part of its content. Cancelling is offered for an existing listing
  // alone. In the listing card, days of 0 are shown as 1.
  return (
    <>
      <PricingStep
        testID="screenSellNowDevicePriceEdit"
        title={translate('recommendedPrice.devicePriceEdit')}
        market={{ isLoading, noAnswer: false, retry: () => {} }}
        isEditing={Boolean(listed)}
        onCancel={listed ? () => finish('MySalesScreen') : undefined}
        areQuestionsOpen={areQuestionsOpen}
        toggleQuestions={() => setQuestionsOpen(!areQuestionsOpen)}
        next={{
          testID: 'btnEditPrice',
          title: translate('recommendedPrice.readyToEditPrice'),
          disabled: !editor.canSave,
          onPress: checkUpdateListingPriceValidity,
        }}
      >
        <PriceStepper
          price={price}
          currency={currency}
          canDecrease={editor.canDecrease}
          onIncrease={editor.increase}
          onDecrease={editor.decrease}
        />
        <LabelRow label={priceRange} days={showsPayouts ? undefined : days} />
        <PriceScale label={priceRange} />
        {editor.isAtCeiling && <CeilingBanner />}
        {competitive && <CompetitiveBox label={priceRange} settings={competitive} />}
        {showsPayouts && !isLoading && <PriceModalComponent days={days || 1} priceCondition={priceRange} />}
        {isGrade(recommended.condition) && (
          <ConditionListingPriceComponent
            condition={recommended.condition}
            modelname={modelName}
            recommendedPrice={reference}
            showResetBtn={editor.canReset}
            resetPriceToRecommendedPrice={editor.reset}
          />
        )}
        {showsPayouts && (
          <FeeView
            {...getSellerCommission(Math.round(price), priceRange, table)}
            onOpenBenefits={() => {
              // The ref is null until the sheet has mounted, hence the optional call.
              benefits.current?.open()
              mixpanel.track(MixpanelParams.Seller_Views_Velmo_VP)
            }}
          />
        )}
      </PricingStep>
      <ConfirmPriceModal
        isVisible={betterListings !== undefined}
        betterListings={betterListings ?? 0}
        onSave={() => {
          // Goes straight to save; running the check again would find the same expensive label,
          // count once more and never save.
          mixpanel.track(MixpanelParams.ready_save_price_button)
          return save()
        }}
        onEdit={() => {
          closeConfirmation()
          mixpanel.track(MixpanelParams.edit_price_again_nudged)
        }}
        onClose={closeConfirmation}
      />
      <SellingBenefitsSheet sheet={benefits} />
      <VelmoLoader isVisible={isSaving} />
    </>
  )
}

/** What the price step has written of the device. */
const ofDraft = ({ capacity, model, listingScore = 0, recommendedPrice }: Selling) => ({
  variantId: capacity?.id ?? '',
  modelId: capacity?.modelId ?? '',
  modelName: model ? byLanguage(model.model_name, model.model_name_ar) : '',
  listingScore,
  recommendedPrice: recommendedPrice ?? { condition: '', recommendedPrice: 0, productPrice: 0 },
})

/**
 * Mounted only while the editor reports that the price is at its ceiling; the alert role lets
 * screen readers treat it as a warning.
 */
const CeilingBanner = () => (
  <View accessibilityRole="alert" style={styles.banner}>
    <Image source={Images.circleExclamation} style={styles.icon} />
    <View style={styles.words}>
      <AppText weight="semi_bold">{translate('recommendedPrice.higherPriceTitle1')}</AppText>
      <AppText size={12}>{translate('recommendedPrice.higherPriceTitle2')}</AppText>
    </View>
  </View>
)

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    padding: horizontalScale(14),
    borderRadius: 8,
    backgroundColor: COLORS.lightOrange,
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  words: { flex: 1 },
})
