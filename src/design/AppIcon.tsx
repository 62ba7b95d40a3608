import { type StyleProp, StyleSheet, Text, type TextProps, type ViewStyle } from 'react-native'

import { isRTL } from '#/platform/direction'

import { ICON_GLYPH_MAP } from './glyphs'
import { PressNativeTouchable, type TouchableProps } from './PressNativeTouchable'
import { COLORS } from './tokens'

export type GlyphName = keyof typeof ICON_GLYPH_MAP

/** The icons that screens use, by name. */
export const ICONS = {
  alertTriangle: 'alert-triangle',
  arrowDown: 'arrowDown',
  arrowLeft: 'arrowLeft',
  arrowRight: 'arrowRight',
  arrowUp: 'arrowUp',
  chat: 'chat',
  close: 'close',
  discount: 'discount',
  download: 'download',
  heart: 'heart',
  heartBold: 'heartBold',
  kebabMenu: 'kebab-menu',
  language: 'language',
  lineArrow: 'lineArrow',
  pause: 'pause-circle',
  plus: 'plus',
  setting: 'setting',
  trash: 'trash',
} as const satisfies Record<string, GlyphName>

type IconProps = TextProps & { name: GlyphName; size?: number; color?: string }

/** A glyph of the icon font. In a right-to-left layout every glyph is mirrored. */
export function AppIcon({ name, size, color, style, ...props }: IconProps) {
  return (
    <Text
      allowFontScaling={false}
      importantForAccessibility={props.onPress ? 'auto' : 'no'}
      {...props}
      style={[styles.glyph, { fontSize: size, color: color || COLORS.icon }, style]}
    >
      {ICON_GLYPH_MAP[name]}
    </Text>
  )
}

type FoldArrowProps = Omit<IconProps, 'name'> & { isOpen: boolean }

/** Points up where a press closes something, and down where it opens it. */
export const FoldArrow = ({ isOpen, ...icon }: FoldArrowProps) => (
  <AppIcon
    testID={isOpen ? 'iconArrowUp' : 'iconArrowDown'}
    name={isOpen ? ICONS.arrowUp : ICONS.arrowDown}
    {...icon}
  />
)

type PressedIconProps = Omit<IconProps, 'onPress' | 'disabled'> &
  Pick<TouchableProps, 'onPress' | 'disabled'> & {
    /** What the button does. Screen readers can't read a glyph. */
    accessibilityLabel: string
    containerStyle?: StyleProp<ViewStyle>
  }

const REACH = 44

/** An icon button. `style` applies to the glyph, `containerStyle` to the button. */
export function PressedIcon({
  onPress,
  disabled,
  containerStyle,
  accessibilityLabel,
  ...icon
}: PressedIconProps) {
  const size = icon.size || 20
  return (
    <PressNativeTouchable
      testID={icon.testID}
      accessibilityLabel={accessibilityLabel}
      hitSlop={Math.max(0, (REACH - size) / 2)}
      onPress={onPress}
      disabled={disabled}
      style={[styles.button, containerStyle]}
    >
      <AppIcon {...icon} size={size} />
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  glyph: {
    fontFamily: 'icomoon',
    transform: [{ rotateY: isRTL ? '180deg' : '0deg' }],
  },
  button: { alignItems: 'center', justifyContent: 'center' },
})
