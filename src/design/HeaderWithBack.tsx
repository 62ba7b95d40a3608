/*
 * Draws a header bar with a centred title, a back button at the start and, if it has a handler, a
 * command at the end. The buttons are positioned over the row instead of sharing its width, so the
 * title keeps its place with or without a command. The component holds no state and passes presses
 * straight to the handlers.
 */
import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { translate } from '#/i18n/translate'

import { AppIcon, ICONS } from './AppIcon'
import { AppText } from './AppText'
import { PressNativeTouchable } from './PressNativeTouchable'
import { COLORS, horizontalScale, normalizeFontSize, verticalScale } from './tokens'

type Props = {
  title?: string
  /**
   * The back button is drawn even without this handler.
   */
  onBackPressHandler?: () => void
  /** Without this there is no command button. */
  onCommandPressHandler?: () => void
  /**
   * Rendered without props inside the command button, so it shows only when
   * `onCommandPressHandler` is given too.
   */
  CommandButtonComponent?: ComponentType
  /** The command's accessibility label, where it shows no text. */
  commandLabel?: string
  /**
   * Applied last, so it can override even the computed padding and height.
   */
  style?: StyleProp<ViewStyle>
}

/** A screen's header: back button, title and an optional command. */
export function HeaderWithBack({ title, onBackPressHandler, CommandButtonComponent, ...props }: Props) {
  // The larger of the two, not their sum. If the scaled values were 35 and 55, an inset of 47
  // would give a padding of 47 and a height of 102, and an inset of 20 would give 35 and 90.
  const paddingTop = Math.max(verticalScale(35), useSafeAreaInsets().top)
  return (
    <View style={[styles.header, { paddingTop, height: verticalScale(55) + paddingTop }, props.style]}>
      <View style={styles.row}>
        <AppText
          testID="txtHeader"
          accessibilityRole="header"
          numberOfLines={2}
          size={16}
          weight="medium"
          color={COLORS.primaryBlue}
          align="center"
          style={styles.title}
        >
          {title}
        </AppText>
        <PressNativeTouchable
          accessibilityLabel={translate('back')}
          onPress={onBackPressHandler}
          style={[styles.button, styles.back]}
        >
          <AppIcon
            testID="iconBackButton"
            name={ICONS.arrowLeft}
            size={normalizeFontSize(16)}
            color={COLORS.primaryBlue}
          />
        </PressNativeTouchable>
        {props.onCommandPressHandler && (
          <PressNativeTouchable
            accessibilityLabel={props.commandLabel}
            onPress={props.onCommandPressHandler}
            style={[styles.button, styles.command]}
          >
            {CommandButtonComponent && <CommandButtonComponent />}
          </PressNativeTouchable>
        )}
      </View>
    </View>
  )
}

/**
 * The row's side padding of 54 keeps the title clear of the buttons, which take no room in the
 * row: a command of the minimum width reaches 44 + 4 = 48 from the end. `top: 0` with `bottom: 0`
 * stretches both buttons to the row's full height.
 */
const styles = StyleSheet.create({
  header: {
    width: '100%',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: COLORS.border,
    backgroundColor: COLORS.white,
  },
  row: { height: verticalScale(44), paddingHorizontal: 54, alignItems: 'center', justifyContent: 'center' },
  title: { lineHeight: normalizeFontSize(21) },
  button: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    minWidth: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  back: { start: 0, width: horizontalScale(50), borderRadius: 30 },
  command: { end: 4, paddingHorizontal: 6 },
})
