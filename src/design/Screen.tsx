import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { HeaderShownContext } from '@react-navigation/elements'
import { type ReactNode, type Ref, use, useState } from 'react'
import { type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardStickyView,
} from '#/platform/keyboard'

import { COLORS, verticalScale } from './tokens'

type Props = {
  testID?: string
  /** Fixed above the content. It pads itself for the status bar, as the shared headers do. */
  header?: ReactNode
  /** Fixed below the content, above the keyboard and the home indicator. */
  footer?: ReactNode
  /** Without a ScrollView, for content that scrolls by itself or fits the screen. */
  isFixed?: boolean
  background?: string
  /** Style of the content. */
  style?: StyleProp<ViewStyle>
  scrollProps?: Omit<ScrollViewProps, 'style' | 'contentContainerStyle' | 'children'> & {
    ref?: Ref<KeyboardAwareScrollViewRef>
  }
  children?: ReactNode
}

/** The frame of a screen: safe areas, background, and fields that stay above the keyboard. */
export function Screen({ testID, header, footer, isFixed = false, style, children, ...props }: Props) {
  const { top, bottom } = useBars()
  const [footerHeight, setFooterHeight] = useState(0)

  const foot = !!footer && (
    <View
      onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
      style={{ paddingBottom: bottom }}
    >
      {footer}
    </View>
  )
  const room = !footer && <View style={{ height: bottom }} />

  return (
    <View
      testID={testID}
      style={[
        styles.screen,
        { paddingTop: header ? 0 : top, backgroundColor: props.background ?? COLORS.white },
      ]}
    >
      {header}
      {isFixed ? (
        <KeyboardAvoidingView behavior="padding" automaticOffset style={styles.screen}>
          <View style={[styles.screen, style]}>{children}</View>
          {foot}
          {room}
        </KeyboardAvoidingView>
      ) : (
        <>
          <KeyboardAwareScrollView
            keyboardShouldPersistTaps="handled"
            bottomOffset={footerHeight + verticalScale(24)}
            showsVerticalScrollIndicator={false}
            {...props.scrollProps}
            style={styles.screen}
            contentContainerStyle={styles.content}
          >
            <View style={[styles.content, style]}>{children}</View>
            {room}
          </KeyboardAwareScrollView>
          {foot && <KeyboardStickyView offset={{ opened: bottom }}>{foot}</KeyboardStickyView>}
        </>
      )}
    </View>
  )
}

/** The safe area insets that the navigator's header and tab bar don't take. */
function useBars() {
  const { top, bottom } = useSafeAreaInsets()
  return {
    top: use(HeaderShownContext) ? 0 : top,
    bottom: use(BottomTabBarHeightContext) ? 0 : bottom,
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
})
