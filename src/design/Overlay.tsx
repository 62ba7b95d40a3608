import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, use, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react'
import { Pressable, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { translate } from '#/i18n/translate'
import { onBackPress } from '#/platform/backButton'
import { ignoreSecondTap } from '#/platform/doubleTap'
import { GestureRoot } from '#/platform/gestures'
import { beginInteraction } from '#/platform/interactions'
import { KeyboardAvoidingView } from '#/platform/keyboard'
import { Layer } from '#/platform/Layer'
import { windowSize } from '#/platform/window'

import { CustomToast, SnackbarHost } from './toast'
import { useLeaving } from './useLeaving'

type OverlayProps = {
  isVisible: boolean
  /** Duration of the enter and exit animations in milliseconds. */
  duration: number
  /** Colour of the backdrop. */
  backdrop: string
  /** The content slides in from the bottom instead of fading in. */
  slides?: boolean
  /** With or without this, the back button doesn't reach the screen below. */
  onBack?: () => void
  /** Without this, presses outside the content do nothing. */
  onPressOutside?: () => void
  /** The content has a close button, so the backdrop needn't be one for screen readers. */
  hasClose?: boolean
  /** Without this, the first heading names the overlay. */
  accessibilityLabel?: string
  /** Called after the exit animation. Until then the overlay holds the focus. */
  onGone?: () => void
  style?: StyleProp<ViewStyle>
  outsideStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/**
 * The layer above the screens, used by every sheet and loader. While another screen is in front of its own, after
 * a link for example, it is hidden.
 */
export function Overlay(props: OverlayProps) {
  // Screens hold many sheets that are never opened.
  const [wasOpened, setOpened] = useState(props.isVisible)
  if (props.isVisible && !wasOpened) setOpened(true)
  return wasOpened && <OpenedOverlay {...props} />
}

function OpenedOverlay({ onGone, ...props }: OverlayProps) {
  const isVisible = useHasFocus() && props.isVisible
  const drawn = useLeaving(isVisible, props.duration, onGone)
  return drawn && <OpenLayer {...props} isVisible={isVisible} />
}

/** Mounted only while visible. */
function OpenLayer({ isVisible, duration, slides, onBack, onPressOutside, ...props }: OverlayProps) {
  const shown = useSharedValue(0)
  useEffect(() => {
    shown.set(withTiming(isVisible ? 1 : 0, { duration }))
  }, [shown, isVisible, duration])
  useLayoutEffect(() => {
    ignoreSecondTap()
    if (isVisible) beginInteraction()
  }, [isVisible])

  useEffect(() => {
    if (!isVisible) return
    return onBackPress(() => {
      onBack?.()
      return true
    })
  }, [isVisible, onBack])

  const { height } = useWindowDimensions()
  const fade = useAnimatedStyle(() => ({ opacity: shown.get() }))
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: (1 - shown.get()) * height }] }))

  return (
    <Layer onBack={onBack} accessibilityLabel={props.accessibilityLabel}>
      <GestureRoot style={styles.column} pointerEvents={isVisible ? 'auto' : 'none'}>
        <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.front}>
          <Animated.View
            pointerEvents="box-none"
            onAccessibilityEscape={onBack ?? onPressOutside}
            style={[styles.content, props.style, slides ? slide : fade]}
          >
            {props.children}
          </Animated.View>
        </KeyboardAvoidingView>
        <Animated.View style={[styles.fill, { backgroundColor: props.backdrop }, fade]} />
        {onPressOutside && (
          <Pressable
            testID="modalOutside"
            {...(props.hasClose
              ? { accessible: false, tabIndex: -1 }
              : { accessibilityRole: 'button', accessibilityLabel: translate('close') })}
            onPress={onPressOutside}
            style={[styles.fill, props.outsideStyle]}
          />
        )}
        <CustomToast />
        <SnackbarHost />
      </GestureRoot>
    </Layer>
  )
}

/** Whether the surrounding screen has focus. Always true outside the navigator. */
function useHasFocus() {
  const screen = use(NavigationContext)
  return useSyncExternalStore(
    (onChange) => {
      const stops = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
      return () => stops.forEach((stop) => stop?.())
    },
    () => screen?.isFocused() ?? true,
  )
}

const styles = StyleSheet.create({
  // A browser window can be wider than the app.
  column: { flex: 1, width: '100%', maxWidth: windowSize.width, alignSelf: 'center', overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  // Rendered first, so that it gets the focus first, but stacked above the backdrop.
  front: { zIndex: 1, flex: 1 },
  content: { flex: 1, justifyContent: 'flex-end' },
})
