import { Image, StyleSheet, View } from 'react-native'

import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { trackEvent } from '#/platform/engagement'
import { ScrollView } from '#/platform/lists'

import { Expandable } from './Expandable'
import { FilterButton } from './FilterButton'
import { type FilterGroup, isAttribute } from './groups'

type Props = {
  group: FilterGroup
  /** The ids of the selected options. */
  chosen: readonly string[]
  /** Some option filters the list, which an empty selection takes back. */
  isApplied: boolean
  /** Disables the apply button while the list is loading. */
  isLoading: boolean
  categoryName?: string
  isVisible: boolean
  close: () => void
  onPressOption: (group: FilterGroup, id: string) => void
  onShowResults: (group: FilterGroup) => void
  onClearAll: (group: FilterGroup) => void
}

/** The options of one filter. Dismissing it keeps the selection without applying it. */
export function FilterSheet({ group, chosen, isApplied, isLoading, categoryName, ...props }: Props) {
  const { isVisible, close } = props

  function showResults() {
    props.onShowResults(group)
    trackEvent(`applied_${group.nameEn.toLowerCase().replace(' ', '_')}_filter`, {
      filter_value: chosen.join(', '),
      category_name: categoryName,
    })
    close()
  }

  return (
    <AppModal isVisible={isVisible} closeModal={close} withClose style={styles.sheet}>
      <AppText
        testID="txtFilterNameHeading"
        accessibilityRole="header"
        size={18}
        weight="bold"
        color={COLORS.primaryBlue}
        align="center"
        style={styles.heading}
      >
        {group.displayName}
      </AppText>
      <ScrollView testID="modalScrollView" style={styles.options}>
        <Expandable
          data={group.options ?? []}
          showMoreStyle={styles.more}
          renderItem={({ id, displayName }) => (
            <Option
              name={displayName}
              isChosen={chosen.includes(id)}
              onPress={() => props.onPressOption(group, id)}
            />
          )}
        />
      </ScrollView>
      <View style={styles.buttons}>
        {!isAttribute(group.nameEn) && (
          <FilterButton
            testID="FilterModalBtn"
            title={translate('clearAll')}
            isSecondary
            onPress={() => props.onClearAll(group)}
          />
        )}
        <FilterButton
          testID="FilterModalBtn"
          title={translate('showResults')}
          disabled={isLoading || (chosen.length === 0 && !isApplied)}
          onPress={showResults}
        />
      </View>
    </AppModal>
  )
}

type OptionProps = { name: string; isChosen: boolean; onPress: () => void }

const Option = ({ name, isChosen, onPress }: OptionProps) => (
  <PressNativeTouchable
    accessibilityRole="checkbox"
    accessibilityLabel={name}
    accessibilityState={{ checked: isChosen }}
    onPress={onPress}
    style={styles.option}
  >
    <AppText testID="txtItemData" size={14} color={PALETTE.grey_600} style={styles.name}>
      {name}
    </AppText>
    <View testID="iconCheckbox" style={[styles.box, isChosen && styles.frame]}>
      {isChosen && (
        <View style={styles.checked}>
          <Image source={Images.conditionCheck} style={styles.tick} />
        </View>
      )}
    </View>
  </PressNativeTouchable>
)

const BOX = 24

const styles = StyleSheet.create({
  sheet: { minHeight: '25%' },
  heading: { marginTop: verticalScale(-8), marginBottom: verticalScale(16) },
  options: { flexGrow: 0, flexShrink: 1 },
  more: { marginHorizontal: horizontalScale(24) },
  option: {
    minHeight: verticalScale(50),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(16),
    paddingHorizontal: horizontalScale(24),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
  },
  name: { flex: 1 },
  box: {
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 6,
    borderColor: PALETTE.Toggle,
  },
  frame: { borderWidth: 0, backgroundColor: PALETTE.BRAND_LIGHTER },
  checked: {
    width: BOX - 6,
    height: BOX - 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  tick: { width: 12, height: 12, resizeMode: 'contain' },
  buttons: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(24),
    paddingTop: verticalScale(16),
    paddingBottom: verticalScale(32),
  },
})
