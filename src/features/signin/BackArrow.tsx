import { StyleSheet } from 'react-native'

import { ICONS, PressedIcon } from '#/design/AppIcon'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'

export function BackArrow({ testID }: { testID: string }) {
  return (
    <PressedIcon
      testID={testID}
      accessibilityLabel={translate('back')}
      name={ICONS.arrowLeft}
      size={normalizeFontSize(20)}
      color={COLORS.white}
      onPress={() => goBack()}
      containerStyle={styles.button}
    />
  )
}

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    marginTop: verticalScale(8),
    marginStart: horizontalScale(8),
  },
})
