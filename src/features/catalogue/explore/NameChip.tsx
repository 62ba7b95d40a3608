import { StyleSheet } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable, type TouchableProps } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'

type Props = Pick<TouchableProps, 'testID' | 'disabled' | 'onPress'> & {
  name: string
  nameID: string
  isSelected?: boolean
}

/** A selectable brand or model. */
export const NameChip = ({ name, nameID, isSelected = false, ...touchable }: Props) => (
  <PressNativeTouchable
    {...touchable}
    accessibilityState={{ selected: isSelected }}
    style={[styles.chip, isSelected && styles.selected]}
  >
    <AppText
      testID={nameID}
      numberOfLines={1}
      size={14}
      weight="semi_bold"
      color={isSelected ? PALETTE.WHITE : PALETTE.grey_600}
      align="center"
    >
      {name}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  chip: {
    minWidth: horizontalScale(72),
    height: verticalScale(45),
    paddingHorizontal: horizontalScale(16),
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  selected: { backgroundColor: PALETTE.BRAND_COLOR },
})
