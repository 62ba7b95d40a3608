import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { translate } from '#/i18n/translate'

import { AppButton } from './AppButton'
import { AppText } from './AppText'
import { verticalScale } from './tokens'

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
