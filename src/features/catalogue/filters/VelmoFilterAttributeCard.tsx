/*
 * Renders one chip that slides in, fades out and reports presses to its parent. It keeps no state:
 * selection, count and position all arrive as props.
 */
import { StyleSheet } from 'react-native'
import Animated, { FadeInLeft, FadeInRight, FadeOut } from 'react-native-reanimated'

import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { isRTL } from '#/platform/direction'

type Props = {
  /**
   * Shown alone for a count of 0 or 1. Above that the rest is added: a count of 3 gives the name
   * followed by ": +2".
   */
  name: string
  /** The number of selected options. */
  count: number
  /** Options are selected, or still applied. */
  isActive: boolean
  /** Its position in the row, which delays its entering animation. */
  index: number
  disabled: boolean
  onPress: () => void
}

/** A chip of the filter bar. */
export function VelmoFilterAttributeCard({ name, count, isActive, index, disabled, onPress }: Props) {
  // Shared by the label and the arrow, so both stay readable on the active chip's filled
  // background.
  const color = isActive ? PALETTE.WHITE : PALETTE.grey_400
  return (
    <Animated.View entering={Entrance.delay(100 * index)} exiting={FadeOut}>
      <PressNativeTouchable
        accessibilityState={{ selected: isActive }}
        disabled={disabled}
        hitSlop={{ top: 5, bottom: 5 }}
        onPress={onPress}
        style={[styles.chip, isActive && styles.active]}
      >
        <AppText size={12} weight="medium" color={color}>
          {count > 1 ? `${name}: +${count - 1}` : name}
        </AppText>
        <AppIcon name={ICONS.arrowDown} size={normalizeFontSize(10)} color={color} />
      </PressNativeTouchable>
    </Animated.View>
  )
}

/**
 * Chosen once when the module loads. Chips enter one after another, 100 ms apart: index 0 at once,
 * index 2 after 200 ms.
 */
const Entrance = isRTL ? FadeInLeft : FadeInRight

/**
 * `active` changes colours only, so a chip keeps its size when it is selected.
 */
const styles = StyleSheet.create({
  chip: {
    height: verticalScale(35),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(8),
    paddingHorizontal: horizontalScale(12),
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
  },
  active: { borderColor: PALETTE.BRAND_COLOR, backgroundColor: PALETTE.BRAND_COLOR },
})
