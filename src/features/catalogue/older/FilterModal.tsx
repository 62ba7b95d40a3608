/*
 * Lets the user pick brands, models and prices, and turns the choice into one product request on
 * Apply. Brands and models are read from the store, while the chosen ids and the prices are local
 * state, so nothing is filtered before Apply. Choosing a brand requests its models into the store,
 * and deselecting it asks the store to drop them. Apply compares the choice with the untouched
 * state to decide between a filtered request and the plain one of the category, then closes the
 * modal.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestModels } from '#/data/actions'
import { requestApplyFilter, requestCategoryProducts } from '#/data/older/actions'
import type { Brand, Id } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Overlay } from '#/design/Overlay'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { ScrollView } from '#/platform/lists'

import { PriceSlider, WHOLE_RANGE } from './PriceSlider'
import { FilterButton } from '../filters/FilterButton'
import { usePriceLabel } from '../filters/usePriceLabel'

/**
 * The caller owns the visibility. The modal merely asks to be closed: from the header, on back,
 * and after applying.
 */
type Props = {
  categoryID: Id
  filterModalVisible: boolean
  setFilterModalVisibleFalse: () => void
}

/** Filters the models of one category by brand, model and price. The result goes to the store. */
export function FilterModal({ categoryID, filterModalVisible, setFilterModalVisibleFalse: close }: Props) {
  const dispatch = useDispatch()
  const priceLabel = usePriceLabel()
  const brands = useParam('brands')
  const models = useParam('models')
  // The choice lives in this component and not in the overlay, so closing without applying keeps
  // it for as long as the modal stays mounted.
  const [chosenBrands, setChosenBrands] = useState<Id[]>([])
  // May hold ids of models that have left the list with their brand. Go through the filter in
  // apply before sending them anywhere.
  const [chosenModels, setChosenModels] = useState<Id[]>([])
  const [prices, setPrices] = useState(WHOLE_RANGE)

  // Models depend on brands, so both choices are emptied together with the lists in the store. The
  // prices stay as they are.
  function clearBrands() {
    setChosenBrands([])
    setChosenModels([])
    dispatch({ type: 'REQUEST_CLEAR_BRANDS' })
  }

  // Keeps the chosen ids and the models in the store in step: adding a brand requests its models,
  // removing it clears those of that brand alone. The request takes the category from the brand
  // record, not from the categoryID prop.
  function toggleBrand({ brand_id, category_id }: Brand) {
    if (chosenBrands.includes(brand_id)) {
      // chosenModels is left alone here. A model chosen earlier is marked again if its brand is
      // chosen once more and the same id returns.
      setChosenBrands(chosenBrands.filter((id) => id !== brand_id))
      dispatch({ type: 'REQUEST_CLEAR_SPECIFIC_BRAND', payload: { brand_id } })
    } else {
      setChosenBrands([...chosenBrands, brand_id])
      dispatch(requestModels(category_id, brand_id))
    }
  }

  const toggleModel = (id: Id) =>
    setChosenModels(
      chosenModels.includes(id) ? chosenModels.filter((other) => other !== id) : [...chosenModels, id],
    )

  // Resets the choice without requesting products or closing. The product list changes when the
  // user applies the empty choice.
  function clearAll() {
    report(MixpanelParams.Clear_Fliter)
    clearBrands()
    setPrices(WHOLE_RANGE)
  }

  // Sends the filtered request as soon as one of the three criteria is set. Prices of 7000 to 8000
  // without brands give requestApplyFilter(categoryID, [], [], 8000, 7000); an untouched choice
  // gives requestCategoryProducts.
  function apply() {
    report(MixpanelParams.Apply_Fliter)
    const { lowest, highest } = prices
    // Compares the numbers and not the objects, since the slider makes a new range on each move.
    // Dragging a thumb away and back to its end counts as the whole range again.
    const isWhole = lowest === WHOLE_RANGE.lowest && highest === WHOLE_RANGE.highest
    // Deselecting a brand removes its models from the list.
    const modelIds = models.map(({ _id }) => _id).filter((id) => chosenModels.includes(id))
    // The highest price goes before the lowest in requestApplyFilter. Both are numbers, so the
    // type checker would not notice a swap.
    dispatch(
      chosenBrands.length || modelIds.length || !isWhole
        ? requestApplyFilter(categoryID, chosenBrands, modelIds, highest, lowest)
        : requestCategoryProducts(categoryID),
    )
    close()
  }

  // The loader's useParam is a hook called within this JSX. An early return above it would change
  // the order of hooks between renders, which React forbids.
  return (
    <Overlay isVisible={filterModalVisible} duration={250} backdrop={COLORS.white} onBack={close}>
      <View testID="modalFilter" style={styles.screen}>
        <HeaderWithBack title={translate('filter')} onBackPressHandler={close} />
        <ScrollView style={styles.sections}>
          <Section title={translate('brand')} onClear={clearBrands}>
            <View style={styles.chips}>
              {brands.map((brand) => (
                <Chip
                  key={brand.brand_id}
                  name={byLanguage(brand.brand_name, brand.brand_name_ar)}
                  isMarked={chosenBrands.includes(brand.brand_id)}
                  onPress={() => toggleBrand(brand)}
                />
              ))}
            </View>
          </Section>
          <Section title={translate('model')}>
            {models.length === 0 && <AppText>{translate('selectBrandToSelectModel')}</AppText>}
            <ScrollView nestedScrollEnabled style={styles.models} contentContainerStyle={styles.chips}>
              {models.map((model) => (
                <Chip
                  key={model._id}
                  name={byLanguage(model.model_name, model.model_name_ar)}
                  isMarked={chosenModels.includes(model._id)}
                  onPress={() => toggleModel(model._id)}
                />
              ))}
            </ScrollView>
          </Section>
          <Section title={translate('priceRange')} onClear={() => setPrices(WHOLE_RANGE)}>
            <View style={styles.prices}>
              <AppText testID="txtLowestPrice">{priceLabel(prices.lowest)}</AppText>
              <AppText testID="txtHighestPrice">{priceLabel(prices.highest)}</AppText>
            </View>
            <PriceSlider range={prices} onChange={setPrices} />
          </Section>
        </ScrollView>
        <View style={styles.buttons}>
          <FilterButton testID="btnClearAll" title={translate('clearAll')} isSecondary onPress={clearAll} />
          <FilterButton testID="btnApply" title={translate('applyFilter')} onPress={apply} />
        </View>
        <VelmoLoader isVisible={useParam('requestModelsLoading') ?? false} isReading />
      </View>
    </Overlay>
  )
}

/**
 * Sends the event to analytics and leaves the same name in the crash log.
 */
function report(event: string) {
  mixpanel.track(event)
  crash.log(event)
}

/**
 * Without onClear the section has no clear button, as with the models, which go when the brands
 * are cleared.
 */
type SectionProps = { title: string; onClear?: () => void; children: ReactNode }

const Section = ({ title, onClear, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <AppText accessibilityRole="header" size={16} weight="medium">
        {title}
      </AppText>
      {onClear && (
        <PressNativeTouchable onPress={onClear} style={styles.clear}>
          <AppText color={COLORS.primaryBlue}>{translate('clear')}</AppText>
        </PressNativeTouchable>
      )}
    </View>
    <Separator />
    {children}
  </View>
)

type ChipProps = { name: string; isMarked: boolean; onPress: () => void }

/**
 * The chip is 40 high and the hitSlop adds 2 above and below, which makes 44 to touch. Rows are 8
 * apart, so the enlarged areas of two rows do not overlap.
 */
const Chip = ({ name, isMarked, onPress }: ChipProps) => (
  <PressNativeTouchable
    accessibilityState={{ selected: isMarked }}
    hitSlop={{ top: 2, bottom: 2 }}
    onPress={onPress}
    style={[styles.chip, isMarked && styles.marked]}
  >
    <AppText numberOfLines={1} size={12} color={isMarked ? COLORS.white : undefined}>
      {name}
    </AppText>
  </PressNativeTouchable>
)

/**
 * The models scroll within a limited height of their own, so a long list does not push the prices
 * far down. That is why their ScrollView has nestedScrollEnabled.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%' },
  sections: { flex: 1 },
  section: { gap: verticalScale(12), padding: horizontalScale(20) },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  clear: { minHeight: 44, justifyContent: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  models: { maxHeight: verticalScale(350) },
  chip: {
    minWidth: horizontalScale(100),
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: horizontalScale(12),
    borderWidth: 1,
    borderRadius: 20,
    borderColor: COLORS.darkGray,
  },
  marked: { borderColor: COLORS.primaryBlue, backgroundColor: COLORS.primaryBlue },
  prices: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    padding: horizontalScale(24),
    paddingBottom: verticalScale(32),
  },
})
