import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestBrands } from '#/data/actions'
import type { Id } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { COLORS, horizontalScale, SHADOWS, verticalScale } from '#/design/tokens'
import { UnreadSection } from '#/design/UnreadSection'
import { useDelayedFlag } from '#/design/useDelayedFlag'
import { VelmoLoader } from '#/design/VelmoLoader'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'

import { type DeviceChoices, isAnyChosen, NOTHING, TAPS } from './deviceChoices'
import { ExpandableView } from './ExpandableView'
import { FilterButton } from './FilterButton'
import { useDeviceTypes } from './useDeviceTypes'
import { useModels } from './useModels'
import { usePriceLabel } from './usePriceLabel'

/** From 0 to 10,000 in ten steps, as the values of the price filter: "1001-2000". */
const PRICE_RANGES = Array.from(
  { length: 10 },
  (_, step) => `${step && step * 1000 + 1}-${(step + 1) * 1000}`,
)

type Props = { choices: DeviceChoices; onChange: (choices: DeviceChoices) => void; close: () => void }

/** Filters the whole catalogue by device type, brand, model and price. */
export function AdvancedFilters({ choices, onChange, close }: Props) {
  const [category] = choices.deviceTypes
  const priceLabel = usePriceLabel()
  const { deviceTypes, isDeviceTypesLoading, readTypesAgain } = useDeviceTypes()
  const { brands, isBrandsLoading, readBrandsAgain } = useBrands(category)
  const { models, isLoading: isModelsLoading, readModelsAgain } = useModels(category, choices.brands)
  const readAgain = readTypesAgain ?? readBrandsAgain ?? readModelsAgain
  // A list that was just asked for is missing, too.
  const isUnread = useDelayedFlag(readAgain !== undefined)

  const tap = (list: keyof typeof TAPS) => (id: string) => onChange(TAPS[list](choices, id))

  function apply() {
    const known = models.map(({ id }) => id)
    const filters = { ...choices, models: choices.models.filter((id) => !known.length || known.includes(id)) }
    report(filters)
    const deviceType = deviceTypes.find(({ category_id }) => category_id === category)
    navigate('MultipleProductsScreen', {
      status: 'fromSearch',
      filters,
      categoryName: deviceType && byLanguage(deviceType.category_name, deviceType.category_name_ar),
      categorySelected: deviceType?.category_name,
    })
    close()
  }

  return (
    <>
      <AppText
        testID="txtFilterHeading"
        accessibilityRole="header"
        size={16}
        weight="bold"
        color={COLORS.onyx}
        align="center"
        style={styles.heading}
      >
        {translate('filter')}
      </AppText>
      <ScrollView testID="modalFilter" style={styles.sections}>
        {deviceTypes.length > 0 && (
          <ExpandableView
            testID="DeviceTypeFilter"
            header={translate('deviceTypeFilter')}
            onPress={tap('deviceTypes')}
            data={deviceTypes.map((type) => ({
              id: type.category_id,
              displayName: byLanguage(type.category_name, type.category_name_ar),
              image: type.mini_category_icon,
              isSelected: type.category_id === category,
            }))}
          />
        )}
        {brands.length > 0 && (
          <ExpandableView
            testID="DeviceBrandFilter"
            header={translate('deviceBrand')}
            onPress={tap('brands')}
            imageOnly
            data={brands.map((brand) => ({
              id: brand.brand_id,
              displayName: byLanguage(brand.brand_name, brand.brand_name_ar),
              image: brand.brand_icon,
              isSelected: choices.brands.includes(brand.brand_id),
            }))}
          />
        )}
        {models.length > 0 && (
          <ExpandableView
            testID="DeviceModelFilter"
            header={translate('deviceModel')}
            onPress={tap('models')}
            data={models.map(({ id, enName, arName }) => ({
              id,
              displayName: byLanguage(enName, arName),
              isSelected: choices.models.includes(id),
            }))}
          />
        )}
        {isUnread && readAgain && <UnreadSection onTryAgain={readAgain} style={styles.unread} />}
        <ExpandableView
          testID="DevicePriceRangeFilter"
          header={translate('priceRange')}
          onPress={tap('priceRanges')}
          data={PRICE_RANGES.map((range) => ({
            id: range,
            displayName: joinTexts(range.split('-').map(priceLabel), ' - '),
            isSelected: choices.priceRanges.includes(range),
          }))}
        />
      </ScrollView>
      <View style={styles.buttons}>
        <FilterButton
          testID="btnClearAll"
          title={translate('clearAll')}
          isSecondary
          onPress={() => onChange(NOTHING)}
        />
        <FilterButton
          testID={isAnyChosen(choices) ? 'btnApply' : 'btnApplyDisabled'}
          title={translate('apply')}
          disabled={!isAnyChosen(choices)}
          onPress={apply}
        />
      </View>
      <VelmoLoader
        isVisible={useDelayedFlag(isDeviceTypesLoading || isBrandsLoading || isModelsLoading)}
        isReading
      />
    </>
  )
}

/** The store holds the brands of one category at a time, possibly those of another screen. */
function useBrands(category: Id | undefined) {
  const dispatch = useDispatch()
  const brands = useParam('brands').filter(({ category_id }) => category_id === category)
  const isLoading = useParam('requestBrandsLoading')
  const isMissing = brands.length === 0
  useEffect(() => {
    if (category && isMissing) dispatch(requestBrands(category))
  }, [category, isMissing, dispatch])
  return {
    brands,
    isBrandsLoading: isLoading ?? false,
    readBrandsAgain:
      category && isMissing && isLoading === false ? () => dispatch(requestBrands(category)) : undefined,
  }
}

function report({ deviceTypes, brands, models, grades, priceRanges }: DeviceChoices) {
  const choice = {
    Category: deviceTypes[0] ?? null,
    Brand: brands,
    Model: models,
    Condition: grades,
    Price: priceRanges,
  }
  mixpanel.track(MixpanelParams.Apply_Filter, choice)
  crash.log(`${MixpanelParams.Apply_Filter} data: ${JSON.stringify(choice)}`)
  trackEvent('Applied filter', choice)
}

const styles = StyleSheet.create({
  heading: {
    paddingBottom: verticalScale(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.shadow2,
  },
  sections: { flex: 1 },
  unread: { paddingVertical: verticalScale(24), paddingHorizontal: horizontalScale(32) },
  buttons: {
    ...SHADOWS.S_SHADOW,
    flexDirection: 'row',
    gap: horizontalScale(10),
    paddingHorizontal: horizontalScale(24),
    paddingTop: verticalScale(16),
    paddingBottom: verticalScale(32),
    borderTopStartRadius: 8,
    borderTopEndRadius: 8,
    backgroundColor: COLORS.white,
  },
})
