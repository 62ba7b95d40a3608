import { StyleSheet } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { COLORS, PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  title: string
  onPress: () => void
  disabled?: boolean
  /** The quieter of two buttons. */
  isSecondary?: boolean
  testID: string
}

/** A button at the foot of a filter sheet. Several share the width of their row. */
export const FilterButton = ({ disabled, isSecondary, ...button }: Props) => (
  <AppButton
    {...button}
    disabled={disabled}
    style={[styles.button, isSecondary && styles.secondary, disabled && styles.disabled]}
    titleStyle={isSecondary && styles.secondaryText}
  />
)

const styles = StyleSheet.create({
  button: { flex: 1, height: verticalScale(48), borderRadius: 8, backgroundColor: COLORS.primaryBlue },
  disabled: { opacity: 0.5, backgroundColor: COLORS.darkGray },
  secondary: { borderWidth: 1.5, borderColor: PALETTE.GREY_200, backgroundColor: PALETTE.WHITE },
  secondaryText: { color: PALETTE.grey_500 },
})
