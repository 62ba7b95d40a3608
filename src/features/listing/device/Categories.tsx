import { useEffect } from 'react'
import { StyleSheet } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestCategories, updateSelling } from '#/data/actions'
import type { ChosenCategory } from '#/data/params'
import { useDispatch, useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { columnWidth, horizontalScale, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { trackProductListingCategorySelected } from '#/platform/attribution'
import { crash } from '#/platform/crash'
import { trackEvent } from '#/platform/engagement'
import { windowSize } from '#/platform/window'

import { ChoiceCard, MissingCard } from './ChoiceCard'
import { DeviceStep, openMissingDevice, useNoAnswer } from './DeviceStep'
import { reportStep } from '../kit/report'

/** The first step of a listing: which kind of device it is. */
export function Categories() {
  const dispatch = useDispatch()
  const held = useParam('categories')
  const categories = held ?? []
  const noAnswer = useNoAnswer(held)
  const isLoading = useParam('requestCategoriesLoading') ?? false
  const chosen = useParam('selling').category_id

  useEffect(() => {
    dispatch(requestCategories())
  }, [dispatch])

  function choose(category: ChosenCategory) {
    const { category_id, category_name, category_name_ar } = category
    trackProductListingCategorySelected()
    navigate('Brands', { categoryID: category_id })
    dispatch(updateSelling({ category_id, category_name: byLanguage(category_name, category_name_ar) }))
    trackEvent('Select Category Listing', { CategoryName: category_name })
    reportStep(MixpanelParams.Selected_Category_Listing, category)
  }

  function leave() {
    crash.log(MixpanelParams.Back_From_Category_Listing)
    goBack()
  }

  return (
    <DeviceStep
      step={1}
      title={translate('whichDevice')}
      isLoading={isLoading}
      isEmpty={categories.length === 0}
      noAnswer={noAnswer}
      onRetry={() => dispatch(requestCategories())}
      canCancel={false}
      onBack={leave}
    >
      {categories.map((category) => (
        <CardBoundary key={category.category_id} record={category}>
          <BigCategoryCard
            category={category}
            isSelected={category.category_id === chosen}
            onPress={() => choose(category)}
          />
        </CardBoundary>
      ))}
      <MissingCard
        testID="categoryempty"
        lines={[translate('canNotFindDevice1'), translate('canNotFindDevice2')]}
        onPress={openMissingDevice}
        style={styles.card}
      />
    </DeviceStep>
  )
}

type CardProps = { category: ChosenCategory; isSelected: boolean; onPress: () => void }

function BigCategoryCard({ category, isSelected, onPress }: CardProps) {
  const english = category.category_name
  const name = byLanguage(english, category.category_name_ar)
  return (
    <ChoiceCard
      testID={`category${english}`}
      label={name}
      isSelected={isSelected}
      onPress={onPress}
      style={styles.card}
    >
      <AppText testID={`txtCategoryName${english}`} size={14} weight="semi_bold" style={styles.name}>
        {name}
      </AppText>
      <AppImage
        testID={`imgCategory${english}`}
        source={category.category_icon}
        contentFit="contain"
        style={styles.picture}
      />
    </ChoiceCard>
  )
}

const styles = StyleSheet.create({
  card: {
    width: columnWidth(windowSize.width - 2 * horizontalScale(16), 2, horizontalScale(12)),
    height: verticalScale(170),
  },
  name: { alignSelf: 'stretch' },
  picture: { flex: 1, width: '100%', marginTop: verticalScale(6) },
})
