/*
 * Renders a rounded button whose colours come from a table of variants and whose body is either a
 * row of titles or a loading animation. The disabled and loading flags decide both whether presses
 * get through and which styles are laid on last. Styles go from general to specific: shared,
 * variant, caller, then state.
 */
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
  /** "filled" is for the main action of a screen. */
  variant?: keyof typeof VARIANTS
  title?: string
  /** A second line in the same style. */
  title2?: string
  /** May return a promise: further presses are ignored until it settles. */
  onPress?: () => unknown
  /**
   * Blocks presses like `loading` does, but keeps the titles on show.
   */
  disabled?: boolean
  /** Shows a loading animation and ignores presses. */
  loading?: boolean
  /** An image at the end of the row. */
  iconAct?: ImageSourcePropType
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  /**
   * Applies to the row of titles and icon, so it has no effect while loading.
   */
  viewBtnStyle?: StyleProp<ViewStyle>
  /** For a button that is smaller than a finger needs. */
  hitSlop?: number
  /**
   * Goes on the content row, which isn't rendered while loading. The parts derive theirs from it:
   * "Save" gives "txtSave", "title2Save" and "iconSave".
   */
  testID?: string
  /**
   * Replaces the derived ID of the first title only.
   */
  titleTestID?: string
}

/** The app's button. `style` and `titleStyle` override the variant. */
export function AppButton({ variant = 'filled', title, title2, onPress, ...look }: Props) {
  const { disabled = false, loading = false, iconAct, testID = '' } = look
  const { button, disabledButton, ink } = VARIANTS[variant]
  // The disabled colour comes last, so it wins over the variant's ink and over a colour from the
  // caller.
  const titleStyle = [styles.title, { color: ink }, look.titleStyle, disabled && styles.disabledTitle]
  // A loading button has no title on screen, so the label names it for screen readers instead. Its
  // white background is merged last and covers even the disabled one.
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
            <AppText testID={look.titleTestID ?? `txt${testID}`} style={titleStyle}>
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

/**
 * The border colour shows only if the caller's style adds a border width, since the variants that
 * use this set none.
 */
const GREY = { borderColor: PALETTE.GREY_200, backgroundColor: PALETTE.GREY_200 }

/**
 * The keys are the allowed values of `variant`, so a new entry here extends the prop.
 * `disabledButton` is merged over the caller's style; "plain" has none, so there only the title
 * changes.
 */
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
    // Darker than the palette's red, on which white text lacks contrast.
    button: { backgroundColor: '#D63A3A' },
    disabledButton: GREY,
    ink: PALETTE.WHITE,
  },
} as const

/**
 * The loader has a fixed height of its own. If the caller's style makes the button lower than
 * that, the overflow is clipped.
 */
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
