import { NavigationContext } from '@react-navigation/native'
import { type ReactNode, use, useEffect, useLayoutEffect, useSyncExternalStore } from 'react'
import { Pressable, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { translate } from '#/i18n/translate'
import { onBackPress } from '#/platform/backButton'
import { ignoreSecondTap } from '#/platform/doubleTap'
import { GestureRoot } from '#/platform/gestures'
import { KeyboardAvoidingView } from '#/platform/keyboard'
import { Layer } from '#/platform/Layer'
import { windowSize } from '#/platform/window'

import { CustomToast, SnackbarHost } from './toast'
import { useLeaving } from './useLeaving'

export type OverlayProps = {
  isVisible: boolean
  /** How long it takes to come and to go, in milliseconds. */
  duration: number
  /** The colour over the screen below. */
  backdrop: string
  /** The content rises from the foot of the screen instead of fading in. */
  slides?: boolean
  /** The back button never reaches the screen below, with this or without. */
  onBack?: () => void
  /** Without this the area beside the content takes no touches. */
  onPressOutside?: () => void
  /** The content has a close button, so that screen readers need none beside it. */
  hasClose?: boolean
  /** Names it for screen readers. Without this its first heading does. */
  accessibilityLabel?: string
  /** Runs when it has left the screen. Until then it keeps the focus to itself. */
  onGone?: () => void
  style?: StyleProp<ViewStyle>
  outsideStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/**
 * The one layer above the screens: sheets, forms and loaders stand in it. When another screen opens, by a link for
 * example, it steps aside until its own is in front again.
 */
export function Overlay({ onGone, ...props }: OverlayProps) {
  const isVisible = useIsInFront() && props.isVisible
  const drawn = useLeaving(isVisible, props.duration, onGone)
  return drawn && <OpenLayer {...props} isVisible={isVisible} />
}

/** Mounted while there is something to see: screens hold many sheets that are never opened. */
function OpenLayer({ isVisible, duration, slides, onBack, onPressOutside, ...props }: OverlayProps) {
  const shown = useSharedValue(0)
  useEffect(() => {
    shown.set(withTiming(isVisible ? 1 : 0, { duration }))
  }, [shown, isVisible, duration])
  useLayoutEffect(ignoreSecondTap, [isVisible])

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

/** Whether the screen around this is in front. What stands outside the screens always is. */
function useIsInFront() {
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
  // A browser's window can be wider than the app.
  column: { flex: 1, width: '100%', maxWidth: windowSize.width, alignSelf: 'center', overflow: 'hidden' },
  fill: StyleSheet.absoluteFill,
  // It lies above the rest, but comes first, so that the focus begins in it.
  front: { zIndex: 1, flex: 1 },
  content: { flex: 1, justifyContent: 'flex-end' },
})
