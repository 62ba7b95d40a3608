/*
 * Draws a scrolling row with the ten-day switch and a chip for each filter group, plus one sheet
 * shared by all chips. The selected and applied options come from `useListFilters` through the
 * props, and changes go back through its handlers. Only the question of which sheet is open is
 * kept here. Pressing a chip sets the group and shows the sheet, whose handlers then act on that
 * group.
 */
import { useState } from 'react'
import { Image, StyleSheet, Switch, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { ScrollView } from '#/platform/lists'

import { FilterSheet } from './FilterSheet'
import { type FilterGroup, PRICE } from './groups'
import type { useListFilters } from './useListFilters'
import { VelmoFilterAttributeCard } from './VelmoFilterAttributeCard'

/**
 * Derived from the hook's result, so that `filterBar` can be spread in as it is. Whatever the
 * component doesn't take out by name, such as `onPressOption`, `onShowResults`, `onClearAll` and
 * `categoryName`, travels on to `FilterSheet` in `sheet`.
 */
type Props = ReturnType<typeof useListFilters>['filterBar'] & {
  /** Sent with the sheets' events. */
  categoryName?: string
}

/** The filter bar above a product list. Each chip opens a sheet with its options. */
export function VelmoAttributesFilters({
  filterData,
  chosen,
  applied,
  isLoading,
  isChoiceOnly,
  toggleVelmoChoiceFilter,
  ...sheet
}: Props) {
  // Stays set after closing, so the sheet remains mounted with its group while `isVisible` is
  // false. Undefined only before the first press, when no sheet is rendered.
  const [open, setOpen] = useState<FilterGroup>()
  const [isOpen, setIsOpen] = useState(false)

  function press(group: FilterGroup) {
    setOpen(group)
    setIsOpen(true)
  }

  return (
    <View style={styles.bar}>
      <AppText testID="txtFilterBy" size={12} weight="medium" color={PALETTE.grey_500} style={styles.heading}>
        {translate('filterBy')}
      </AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        <ChoiceSwitch isOn={isChoiceOnly} onChange={toggleVelmoChoiceFilter} />
        {filterData
          .filter(({ options }) => options?.length !== 0)
          .map((group, index) => {
            // Counts selected options, applied or not: two selected colours give 2, a group
            // without an entry gives 0. At 0 the chip stays active while options of the group are
            // still applied. A group whose options are undefined keeps its chip, as only an empty
            // list is filtered out. The price chip is disabled while loading, but only if a price
            // is selected.
            const count = chosen[group.nameEn]?.length ?? 0
            return (
              <CardBoundary key={group.nameEn} record={group}>
                <VelmoFilterAttributeCard
                  index={index}
                  name={group.displayName}
                  count={count}
                  isActive={count > 0 || !!applied[group.nameEn]?.length}
                  disabled={group.nameEn === PRICE && count > 0 && isLoading}
                  onPress={() => press(group)}
                />
              </CardBoundary>
            )
          })}
      </ScrollView>
      {open && (
        <FilterSheet
          {...sheet}
          group={open}
          chosen={chosen[open.nameEn] ?? []}
          isApplied={!!applied[open.nameEn]?.length}
          isLoading={isLoading}
          isVisible={isOpen}
          close={() => setIsOpen(false)}
        />
      )}
    </View>
  )
}

/** A browser has a colour of its own for the thumb of a switch that is on. */
const SWITCH = {
  trackColor: { true: PALETTE.BRAND_COLOR, false: PALETTE.Toggle },
  thumbColor: PALETTE.WHITE,
  activeThumbColor: PALETTE.WHITE,
}

/**
 * `onChange` receives the new value, not an event. The touchable passes the inverse of `isOn` and
 * the switch its own new value. `pointerEvents="none"` lets touches on the switch fall through to
 * the touchable, so one tap isn't handled twice. The touchable is hidden from accessibility and
 * the tab order, which leaves the labelled switch as the single control there.
 */
type SwitchProps = { isOn: boolean; onChange: (isOn: boolean) => void }

/** Shows only products with a ten-day return. The label is pressable too. */
const ChoiceSwitch = ({ isOn, onChange }: SwitchProps) => (
  <PressNativeTouchable
    accessible={false}
    accessibilityRole="none"
    tabIndex={-1}
    onPress={() => onChange(!isOn)}
    style={styles.choice}
  >
    <Image source={byLanguage(Images.days10WhiteEn, Images.days10WhiteAr)} style={styles.mark} />
    <View pointerEvents="none">
      <Switch
        {...SWITCH}
        accessibilityLabel={translate('days10BackFree')}
        value={isOn}
        onValueChange={onChange}
      />
    </View>
  </PressNativeTouchable>
)

/**
 * The side padding belongs to the scrolled content, so chips can slide to the screen's edges while
 * the first one starts in line with the heading.
 */
const styles = StyleSheet.create({
  bar: { height: verticalScale(75), justifyContent: 'center' },
  heading: { marginStart: horizontalScale(16) },
  row: { alignItems: 'center', gap: horizontalScale(8), paddingHorizontal: horizontalScale(16) },
  choice: { height: 44, flexDirection: 'row', alignItems: 'center', gap: horizontalScale(6) },
  mark: { width: horizontalScale(38), height: horizontalScale(32), resizeMode: 'contain' },
})
