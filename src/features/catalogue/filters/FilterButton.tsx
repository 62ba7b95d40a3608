import { StyleSheet } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { PALETTE, verticalScale } from '#/design/tokens'

type Props = {
  title: string
  onPress: () => void
  disabled?: boolean
  /** The less prominent of two buttons. */
  isSecondary?: boolean
  testID: string
}

/** A button at the bottom of a filter sheet. Several share the width of their row. */
export const FilterButton = ({ isSecondary, ...button }: Props) => (
  <AppButton
    {...button}
    style={[styles.button, isSecondary && styles.secondary]}
    titleStyle={isSecondary && styles.secondaryText}
  />
)

const styles = StyleSheet.create({
  button: { flex: 1, height: verticalScale(48), borderRadius: 8 },
  secondary: { borderWidth: 1.5, borderColor: PALETTE.GREY_200, backgroundColor: PALETTE.WHITE },
  secondaryText: { color: PALETTE.grey_500 },
})
