import { Image, StyleSheet, View } from 'react-native'

import { updateSelling } from '#/data/actions'
import type { Condition, Id } from '#/data/records'
import { useDispatch, useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'
import { windowSize } from '#/platform/window'

import { isOther } from './presets'
import { ProceedBar } from './ProceedBar'
import { ListingStep, Title } from '../kit/ListingStep'

/** The ready-made conditions of the category, for the seller to pick the one that fits. */
export function PresetConditions({ route }: ScreenProps<'PresetConditions'>) {
  const { presetConditions } = route.params
  const dispatch = useDispatch()
  const chosen = useParam('selling').condition_id
  const setActivePresetCondition = (condition_id: Id) => dispatch(updateSelling({ condition_id }))

  return (
    <ListingStep
      title={translate('questionnaireStatus')}
      stage={2}
      style={styles.content}
      footer={<ProceedBar disabled={!chosen} onPress={() => navigate('DeviceStatus')} />}
    >
      <Title title={translate('selectCondition')} />
      <AppText color={PALETTE.grey_500}>{translate('conditionDesc')}</AppText>
      {presetConditions.map((condition) => (
        <CardBoundary key={condition.id} record={condition}>
          <PresetCondition
            banner={condition}
            isSelected={condition.id === chosen}
            setActivePresetCondition={setActivePresetCondition}
          />
        </CardBoundary>
      ))}
    </ListingStep>
  )
}

type CardProps = { banner: Condition; isSelected: boolean; setActivePresetCondition: (id: Id) => void }

function PresetCondition({ banner, isSelected, setActivePresetCondition }: CardProps) {
  const picture = banner.banners[0]?.url
  const name = isOther(banner) ? translate('titleOtherCondition') : byLanguage(banner.name, banner.nameAr)
  return (
    <PressNativeTouchable
      testID={`condition${banner.id}`}
      accessibilityRole="radio"
      accessibilityLabel={name}
      accessibilityState={{ checked: isSelected }}
      onPress={() => setActivePresetCondition(banner.id)}
      style={[styles.card, isSelected && styles.selected]}
    >
      {picture ? (
        <AppImage source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <View style={styles.words}>
          <AppText size={18} weight="bold">
            {name}
          </AppText>
          {isOther(banner) && <AppText color={PALETTE.grey_500}>{translate('otherConditionDesc')}</AppText>}
        </View>
      )}
      <Image source={isSelected ? Images.activeRadio : Images.emptyRadio} style={styles.mark} />
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(12), paddingHorizontal: '5%', paddingBottom: verticalScale(24) },
  card: {
    width: windowSize.width * 0.9,
    // By the width, or shorter screens would cut the picture's heading.
    height: horizontalScale(165),
    overflow: 'hidden',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 7,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  selected: { borderWidth: 2, borderColor: PALETTE.BRAND_COLOR },
  words: { gap: verticalScale(6), paddingHorizontal: horizontalScale(24) },
  mark: {
    position: 'absolute',
    top: verticalScale(12),
    end: horizontalScale(12),
    width: 24,
    height: 24,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: PALETTE.BRAND_COLOR,
    resizeMode: 'contain',
    backgroundColor: COLORS.white,
  },
})
