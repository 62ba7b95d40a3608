import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { HeaderShownContext } from '@react-navigation/elements'
import { type ReactNode, use, useState } from 'react'
import { type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { KeyboardAvoidingView, KeyboardAwareScrollView, KeyboardStickyView } from '#/platform/keyboard'

import { COLORS, verticalScale } from './tokens'

type Props = {
  testID?: string
  /** Stays in place above the content. It takes the room of the status bar, as the shared headers do. */
  header?: ReactNode
  /** Stays in place below the content, above the keyboard and the phone's own bar. */
  footer?: ReactNode
  /** The content brings a list of its own, or fits the screen. */
  isFixed?: boolean
  background?: string
  /** Style of the content. */
  style?: StyleProp<ViewStyle>
  scrollProps?: Omit<ScrollViewProps, 'style' | 'contentContainerStyle' | 'children'>
  children?: ReactNode
}

/** The frame of a screen: room for the phone's bars, the background, and fields that stay above the keyboard. */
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

/** The phone's bars, as far as the navigator's own header and tab bar don't cover them. */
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
