/*
 * Draws a header row with a centred title and, on request, a back arrow, a command button and a
 * line along the bottom edge. The props alone decide what is shown; the component holds no state
 * and passes presses on to the caller's handlers. Its height grows with the safe area at the top,
 * so a screen that shows it shouldn't add that inset again. The caller's styles are applied last
 * and win over the computed ones.
 */
import type { ComponentType } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { translate } from '#/i18n/translate'

import { AppIcon, ICONS } from './AppIcon'
import { AppText } from './AppText'
import { PressNativeTouchable } from './PressNativeTouchable'
import { APP_COLORS, calcHeight, horizontalScale } from './tokens'

type Props = {
  title?: string
  /**
   * Shows the arrow by itself: without `onBackPressHandler` the button is drawn, but a press does
   * nothing.
   */
  hasBackButton?: boolean
  onBackPressHandler?: () => void
  /** Size of the back arrow. */
  iconSize?: number
  /** Without this there is no command button. */
  onCommandPressHandler?: () => void
  /**
   * Drawn inside the command button and given no props, so it appears only together with
   * `onCommandPressHandler`.
   */
  CommandButtonComponent?: ComponentType
  /**
   * Comes after the computed `paddingTop` and `height`, so setting either here replaces the room
   * for the status bar.
   */
  headerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  hideBottomBar?: boolean
}

/** The header of the listing steps. */
export function HeaderWithTitle({ title, hasBackButton = false, CommandButtonComponent, ...props }: Props) {
  // The larger value wins, so the title stays below a tall status bar and still has some room
  // where the inset is 0. React Native counts padding as part of the height, which is why it is
  // added again there: if `calcHeight` changed nothing, an inset of 47 would give a padding of 47
  // and a height of 107, leaving 60 for the content.
  const paddingTop = Math.max(calcHeight(20), useSafeAreaInsets().top)
  return (
    <View style={[styles.header, { paddingTop, height: calcHeight(60) + paddingTop }, props.headerStyle]}>
      <View style={[styles.content, props.contentStyle]}>
        <AppText
          testID="txtHeaderTitle"
          accessibilityRole="header"
          size={16}
          weight="bold"
          align="center"
          style={props.titleStyle}
        >
          {title}
        </AppText>
        {hasBackButton && (
          <PressNativeTouchable
            testID="btnBack"
            accessibilityLabel={translate('back')}
            onPress={props.onBackPressHandler}
            style={styles.back}
          >
            <AppIcon
              name={ICONS.arrowLeft}
              // `iconSize` includes a margin that this glyph doesn't have.
              size={(props.iconSize || 28) * 0.6}
              color={APP_COLORS.secondary}
            />
          </PressNativeTouchable>
        )}
        {props.onCommandPressHandler && (
          <PressNativeTouchable
            testID="btnCommand"
            onPress={props.onCommandPressHandler}
            style={styles.command}
          >
            {CommandButtonComponent && <CommandButtonComponent />}
          </PressNativeTouchable>
        )}
      </View>
      {!props.hideBottomBar && <View style={styles.bottomBar} />}
    </View>
  )
}

/**
 * Both buttons are positioned absolutely, so the title stays centred whichever of them is shown.
 * The side padding of 54 matches the command button's 10 from the edge plus its least width of 44;
 * a wider command component can reach over a long title.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    width: '100%',
    backgroundColor: APP_COLORS.white,
  },
  content: { width: '100%', paddingHorizontal: 54, alignItems: 'center', justifyContent: 'center' },
  back: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: horizontalScale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
  },
  command: {
    position: 'absolute',
    end: 10,
    minWidth: 44,
    minHeight: 44,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  bottomBar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: 2,
    backgroundColor: APP_COLORS.appBackground,
  },
})
