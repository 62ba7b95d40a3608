import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'

import { Animation } from './Animation'
import { AppText } from './AppText'
import { Images } from './images'
import { PressNativeTouchable } from './PressNativeTouchable'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from './tokens'

type Props = {
  title?: string
  /** A second line in the look of the first. */
  title2?: string
  /** May return a promise: presses before it settles are not passed on. */
  onPress?: () => unknown
  disabled?: boolean
  /** Shows that work is under way, and takes no presses. */
  loading?: boolean
  /** A picture at the far end of the row. */
  iconAct?: ImageSourcePropType
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  viewBtnStyle?: StyleProp<ViewStyle>
  testID?: string
}

/** The button for what a screen is there to do. */
export function AppButton({ title, title2, onPress, disabled = false, loading = false, ...look }: Props) {
  const { iconAct, testID = '' } = look
  return (
    <PressNativeTouchable
      onPress={onPress}
      disabled={disabled || loading}
      aria-busy={loading}
      aria-label={loading ? title : undefined}
      style={[styles.button, look.style, loading && styles.loading]}
    >
      {loading ? (
        <View style={styles.loader}>
          <Animation source={Images.buttonLoader} loop autoPlay style={styles.animation} />
        </View>
      ) : (
        <View testID={testID} style={[styles.content, look.viewBtnStyle]}>
          <View>
            <AppText testID={`txt${testID}`} style={[styles.title, look.titleStyle]}>
              {title}
            </AppText>
            {!!title2 && (
              <AppText testID={`title2${testID}`} style={[styles.title, look.titleStyle]}>
                {title2}
              </AppText>
            )}
          </View>
          {iconAct && <Image testID={`icon${testID}`} source={iconAct} style={look.iconStyle} />}
        </View>
      )}
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  button: {
    width: horizontalScale(315),
    height: verticalScale(50),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 30,
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: {
    ...FONTS.medium,
    fontSize: normalizeFontSize(14),
    color: PALETTE.WHITE,
    textAlign: 'center',
  },
  loading: { backgroundColor: PALETTE.WHITE },
  loader: {
    width: '100%',
    height: verticalScale(50),
    alignItems: 'center',
    justifyContent: 'center',
  },
  animation: { width: '100%', height: '100%' },
})
