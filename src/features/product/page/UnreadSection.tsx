import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = { onTryAgain: () => unknown; style?: StyleProp<ViewStyle> }

/** In place of a section that couldn't be read. */
export const UnreadSection = ({ onTryAgain, style }: Props) => (
  <View style={[styles.block, style]}>
    <AppText align="center">{translate('noAnswer')}</AppText>
    <AppButton
      testID="btnTryAgain"
      variant="outline"
      title={translate('tryAgain')}
      onPress={onTryAgain}
      style={styles.button}
    />
  </View>
)

const styles = StyleSheet.create({
  block: { gap: verticalScale(16) },
  button: { width: '100%' },
})
