import { useQuery } from '@tanstack/react-query'
import { StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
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
import { ScrollView } from '#/platform/lists'

import { type DeviceChoices, isAnyChosen, NOTHING, TAPS } from './deviceChoices'
import { ExpandableView } from './ExpandableView'
import { FilterButton } from './FilterButton'
import { stateOfLists, useModels } from './useModels'
import { usePriceLabel } from './usePriceLabel'
import { brandsQuery, categoriesQuery } from '../explore/queries'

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
  const types = useQuery(categoriesQuery)
  const { data: deviceTypes = [] } = types
  const brandList = useQuery(brandsQuery(category))
  const { data: brands = [] } = brandList
  const { models, ...modelLists } = useModels(category, choices.brands)
  const lists = stateOfLists([types, brandList])
  const readAgain = lists.readAgain ?? modelLists.readAgain

  const tap = (list: keyof typeof TAPS) => (id: string) => onChange(TAPS[list](choices, id))

  function apply() {
    const known = models.map(({ id }) => id)
    const filters = { ...choices, models: choices.models.filter((id) => !known.length || known.includes(id)) }
    report(filters)
    const deviceType = deviceTypes.find(({ _id }) => _id === category)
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
              id: type._id,
              displayName: byLanguage(type.category_name, type.category_name_ar),
              image: type.mini_category_icon,
              isSelected: type._id === category,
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
        {readAgain && <UnreadSection onTryAgain={readAgain} style={styles.unread} />}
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
      <VelmoLoader isVisible={useDelayedFlag(lists.isLoading || modelLists.isLoading)} isReading />
    </>
  )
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
