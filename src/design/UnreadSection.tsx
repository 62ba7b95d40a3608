import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { translate } from '#/i18n/translate'

import { AppButton } from './AppButton'
import { AppText } from './AppText'
import { PressNativeTouchable } from './PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from './tokens'

type Props = { message?: string; onTryAgain: () => unknown; style?: StyleProp<ViewStyle> }

/** In place of a section that couldn't be read. */
export const UnreadSection = ({ message = translate('noAnswer'), onTryAgain, style }: Props) => (
  <View style={[styles.block, style]}>
    <AppText align="center">{message}</AppText>
    <AppButton
      testID="btnTryAgain"
      variant="outline"
      title={translate('tryAgain')}
      onPress={onTryAgain}
      style={styles.button}
    />
  </View>
)

type LineProps = { testID?: string; onTryAgain: () => unknown }

/** The same in two short lines, where there is little room. */
export const UnreadLine = ({ testID, onTryAgain }: LineProps) => (
  <PressNativeTouchable testID={testID} onPress={onTryAgain} style={styles.line}>
    <AppText accessibilityRole="alert" size={12} align="center" color={PALETTE.grey_500}>
      {translate('noAnswer')}
    </AppText>
    <AppText size={12} weight="medium" color={PALETTE.BRAND_COLOR}>
      {translate('tryAgain')}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  block: { gap: verticalScale(16) },
  button: { width: '100%' },
  line: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: horizontalScale(14),
  },
})
