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
  /** "filled" is for the one thing that a screen is there to do. */
  variant?: keyof typeof VARIANTS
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
  /** For a button that is smaller than a finger needs. */
  hitSlop?: number
  testID?: string
}

/** The button for what a screen is there to do. */
export function AppButton({ variant = 'filled', title, title2, onPress, ...look }: Props) {
  const { disabled = false, loading = false, iconAct, testID = '' } = look
  const { button, disabledButton, ink } = VARIANTS[variant]
  const titleStyle = [styles.title, { color: ink }, look.titleStyle, disabled && styles.disabledTitle]
  return (
    <PressNativeTouchable
      onPress={onPress}
      disabled={disabled || loading}
      hitSlop={look.hitSlop}
      aria-busy={loading}
      aria-label={loading ? title : undefined}
      style={[styles.button, button, look.style, disabled && disabledButton, loading && styles.loading]}
    >
      {loading ? (
        <View style={styles.loader}>
          <Animation source={Images.buttonLoader} loop autoPlay style={styles.animation} />
        </View>
      ) : (
        <View testID={testID} style={[styles.content, look.viewBtnStyle]}>
          <View style={styles.titles}>
            <AppText testID={`txt${testID}`} style={titleStyle}>
              {title}
            </AppText>
            {!!title2 && (
              <AppText testID={`title2${testID}`} style={titleStyle}>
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

const GREY = { borderColor: PALETTE.GREY_200, backgroundColor: PALETTE.GREY_200 }

const VARIANTS = {
  filled: {
    button: { backgroundColor: PALETTE.BRAND_COLOR },
    disabledButton: GREY,
    ink: PALETTE.WHITE,
  },
  outline: {
    button: { borderWidth: 1, borderColor: PALETTE.BRAND_COLOR, backgroundColor: PALETTE.WHITE },
    disabledButton: { borderColor: PALETTE.GREY_200 },
    ink: PALETTE.BRAND_COLOR,
  },
  plain: {
    button: { backgroundColor: 'transparent' },
    disabledButton: undefined,
    ink: PALETTE.BRAND_COLOR,
  },
  danger: {
    // A little darker than the palette's red, on which white is hard to read.
    button: { backgroundColor: '#D63A3A' },
    disabledButton: GREY,
    ink: PALETTE.WHITE,
  },
} as const

const styles = StyleSheet.create({
  button: {
    width: horizontalScale(315),
    height: verticalScale(50),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 30,
  },
  disabledTitle: { color: PALETTE.grey_300 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titles: { flexShrink: 1 },
  title: {
    ...FONTS.medium,
    fontSize: normalizeFontSize(14),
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
