import { useEffect } from 'react'
import { StyleSheet } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestBrands, updateSelling } from '#/data/actions'
import type { Brand } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { CardBoundary } from '#/design/CardBoundary'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { trackEvent } from '#/platform/engagement'

import { ChoiceCard, MissingCard, SMALL_CARD } from './ChoiceCard'
import { DeviceStep, openMissingDevice, useNoAnswer } from './DeviceStep'
import { reportStep } from '../kit/report'

/** The second step of a listing: who made the device. */
export function Brands({ route }: ScreenProps<'Brands'>) {
  const categoryID = route.params?.categoryID ?? ''
  const dispatch = useDispatch()
  const held = useParam('brands')
  const noAnswer = useNoAnswer(held)
  // Until the reply is there, the store holds the brands of the category opened before.
  const brands = held.filter(({ category_id }) => category_id === categoryID)
  const isLoading = useParam('requestBrandsLoading') ?? false
  const chosen = useParam('selling').brand_id

  useEffect(() => {
    dispatch(requestBrands(categoryID))
  }, [dispatch, categoryID])

  function choose(brand: Brand) {
    const { category_id, brand_id, brand_name, brand_name_ar } = brand
    navigate('Models', { categoryID: category_id, brandID: brand_id })
    dispatch(updateSelling({ brand_id, brand_name: byLanguage(brand_name, brand_name_ar) }))
    trackEvent('Select Brand Listing', { BrandName: brand_name })
    reportStep(MixpanelParams.Selected_Brand_Listing, brand)
  }

  return (
    <DeviceStep
      step={2}
      title={translate('whatBrand')}
      isLoading={isLoading}
      isEmpty={brands.length === 0}
      noAnswer={noAnswer}
      onRetry={() => dispatch(requestBrands(categoryID))}
    >
      {brands.map((brand) => (
        <CardBoundary key={brand.brand_id} record={brand}>
          <ChoiceCard
            testID={`brand${brand.brand_name}`}
            label={byLanguage(brand.brand_name, brand.brand_name_ar)}
            isSelected={brand.brand_id === chosen}
            onPress={() => choose(brand)}
            style={styles.card}
          >
            <AppImage
              testID={`icon${brand.brand_name}`}
              source={brand.brand_icon}
              contentFit="contain"
              style={styles.icon}
            />
          </ChoiceCard>
        </CardBoundary>
      ))}
      <MissingCard
        testID="brandempty"
        lines={[translate('canNotFindBrand1'), translate('canNotFindBrand2')]}
        onPress={openMissingDevice}
        style={styles.card}
      />
    </DeviceStep>
  )
}

const styles = StyleSheet.create({
  card: { width: SMALL_CARD, height: SMALL_CARD },
  icon: { width: '100%', height: '100%' },
})
