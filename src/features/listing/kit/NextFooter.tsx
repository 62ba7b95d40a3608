import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { APP_COLORS, COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { windowSize } from '#/platform/window'

/** Height of the footer. */
export const AREA_HEIGHT = windowSize.height * 0.1

type Props = {
  disabled: boolean
  /** The next step is being worked out. */
  loading?: boolean
  /** May return a promise: presses before it settles are not passed on. */
  onNext: () => unknown
  nextTitle?: string
  nextBtnStyle?: StyleProp<ViewStyle>
}

/** The foot of a listing step, with the way to the next one. */
export const NextAndSaveAsDraft = ({ disabled, loading, onNext, nextTitle, nextBtnStyle }: Props) => (
  <View style={styles.footer}>
    <PressNativeTouchable
      testID={`btnNext ${disabled ? 'disabled' : 'enabled'}`}
      disabled={disabled || loading}
      aria-busy={loading}
      onPress={onNext}
      style={[styles.button, nextBtnStyle, disabled && styles.disabled]}
    >
      {loading ? (
        <ActivityIndicator color={COLORS.white} />
      ) : (
        <AppText
          testID="txtNext"
          size={16}
          weight="bold"
          color={disabled ? APP_COLORS.textDark : COLORS.white}
        >
          {nextTitle || translate('next')}
        </AppText>
      )}
    </PressNativeTouchable>
  </View>
)

const styles = StyleSheet.create({
  footer: {
    height: AREA_HEIGHT,
    alignItems: 'flex-end',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  button: {
    width: horizontalScale(170),
    height: verticalScale(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: 50,
    borderBottomStartRadius: 50,
    backgroundColor: APP_COLORS.secondary,
  },
  disabled: { backgroundColor: APP_COLORS.disabled },
})
