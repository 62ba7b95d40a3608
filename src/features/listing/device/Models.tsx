import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { requestModelsOnce, updateSelling } from '#/data/actions'
import type { Model } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { showError } from '#/design/showError'
import { verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { useLatestPress } from '#/navigation/useLatestPress'
import { trackEvent } from '#/platform/engagement'
import { windowSize } from '#/platform/window'

import { ChoiceCard, MissingCard, SMALL_CARD } from './ChoiceCard'
import { DeviceStep, openMissingDevice, useNoAnswer } from './DeviceStep'
import { useChooseVariant } from './useChooseVariant'
import { readBaseAttributes } from './variantQueries'
import { reportStep } from '../kit/report'

/** The third step of a listing: the model. One with a single variant needs no further choice. */
export function Models({ route }: ScreenProps<'Models'>) {
  const press = useLatestPress()
  const { categoryID = '', brandID = '' } = route.params ?? {}
  const dispatch = useDispatch()
  const held = useParam('models')
  const noAnswer = useNoAnswer(held)
  // Until the reply is there, the store holds the models opened before. A brand may make phones and laptops.
  const models = held.filter(
    ({ brand_id, category_id }) => brand_id === brandID && category_id === categoryID,
  )
  const isLoading = useParam('requestModelsLoading') ?? false
  const chosen = useParam('selling').model?._id
  const [lookedUp, setLookedUp] = useState<Model>()
  const chooseVariant = useChooseVariant()

  useEffect(() => {
    dispatch(requestModelsOnce(categoryID, brandID))
  }, [dispatch, categoryID, brandID])

  async function choose(model: Model) {
    const isLatest = press()
    trackEvent('Select Model Listing', { ModelName: model.model_name })
    reportStep(MixpanelParams.Selected_Model_Listing, model)
    dispatch(updateSelling({ model }))
    setLookedUp(model)
    const answer = await readBaseAttributes(model._id).catch(() => null)
    setLookedUp((current) => (current === model ? undefined : current))
    if (!isLatest()) return
    if (answer === null) showError()
    else if (answer?.variant) chooseVariant(answer.variant)
    else navigate('Variants')
  }

  return (
    <DeviceStep
      step={3}
      title={translate('deviceModel')}
      isLoading={isLoading || lookedUp !== undefined}
      isEmpty={noAnswer && models.length === 0}
      noAnswer={noAnswer}
      onRetry={() => dispatch(requestModelsOnce(categoryID, brandID))}
    >
      {models.map((model) => (
        <CardBoundary key={model._id} record={model}>
          <ModelCard model={model} isSelected={model._id === chosen} onPress={() => choose(model)} />
        </CardBoundary>
      ))}
      <MissingCard
        testID="modelempty"
        lines={[translate('canNotFindModel1'), translate('canNotFindModel2')]}
        onPress={openMissingDevice}
        style={styles.card}
      />
    </DeviceStep>
  )
}

type CardProps = { model: Model; isSelected: boolean; onPress: () => unknown }

function ModelCard({ model, isSelected, onPress }: CardProps) {
  const name = byLanguage(model.model_name, model.model_name_ar)
  return (
    <ChoiceCard
      testID={`model${model.model_name}`}
      label={name}
      isSelected={isSelected}
      onPress={onPress}
      style={styles.card}
    >
      <AppImage
        testID={`img${model.model_name}`}
        source={model.model_icon}
        contentFit="contain"
        style={styles.picture}
      />
      <AppText testID={`txtModelName${model.model_name}`} size={12} align="center" numberOfLines={2}>
        {name}
      </AppText>
    </ChoiceCard>
  )
}

const styles = StyleSheet.create({
  card: { width: SMALL_CARD, height: windowSize.width * 0.35 },
  picture: { flex: 1, width: '100%', marginBottom: verticalScale(4) },
})
