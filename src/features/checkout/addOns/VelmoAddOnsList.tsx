import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { AddOn } from '#/data/records'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { CheckMark } from '#/design/Marks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

type Props = {
  data: AddOn[]
  currency: string
  selectedData: AddOn[]
  setSelectedData: (selected: AddOn[]) => void
}

/** Accessories to tick. */
export function VelmoAddOnsList({ data, currency, selectedData, setSelectedData }: Props) {
  if (!data.length) return null

  function toggle(addOn: AddOn) {
    const others = selectedData.filter(({ id }) => id !== addOn.id)
    setSelectedData(others.length < selectedData.length ? others : [...selectedData, addOn])
  }

  return (
    <Animated.View entering={FadeIn}>
      <SectionCard testID="sectionAddOns" title={translate('addOns')}>
        <AppText size={12} color={PALETTE.grey_500}>
          {translate('addOnsNote1')}
          <AppText weight="bold">{translate('addOnsNote2')}</AppText>
          {translate('addOnsNote3')}
        </AppText>
        <View>
          {data.map((addOn, index) => (
            <CardBoundary key={addOn.id + index} record={addOn}>
              <AddOnRow
                addOn={addOn}
                currency={currency}
                isSelected={selectedData.some(({ id }) => id === addOn.id)}
                onPress={() => toggle(addOn)}
              />
            </CardBoundary>
          ))}
        </View>
      </SectionCard>
    </Animated.View>
  )
}

type RowProps = { addOn: AddOn; currency: string; isSelected: boolean; onPress: () => void }

const AddOnRow = ({ addOn, currency, isSelected, onPress }: RowProps) => (
  <PressNativeTouchable
    testID="rowAddOn"
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isSelected }}
    onPress={onPress}
    style={styles.row}
  >
    <CheckMark isSelected={isSelected} />
    <Photo
      url={addOn.addOnIcon}
      caller={IMAGE_OPTIMIZATION.CALLER.ADMIN}
      contentFit="contain"
      style={styles.icon}
    />
    <AppText weight="medium" style={styles.name}>
      {byLanguage(addOn.addOnName, addOn.addOnNameAr)}
    </AppText>
    {addOn.addOnPrice !== undefined && (
      <AppText color={PALETTE.grey_500}>{`${addOn.addOnPrice} ${currency}`}</AppText>
    )}
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  row: {
    minHeight: verticalScale(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(10),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  icon: { width: 20, height: 20 },
  name: { flex: 1 },
})
