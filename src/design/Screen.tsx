import type { ReactNode } from 'react'
import { type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { KeyboardAvoidingView, KeyboardAwareScrollView } from '#/platform/keyboard'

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
export function Screen({ testID, header, footer, isFixed = false, children, ...props }: Props) {
  const { top, bottom } = useSafeAreaInsets()
  const room = { paddingTop: header ? 0 : top, paddingBottom: footer ? 0 : bottom }
  const background = { backgroundColor: props.background ?? COLORS.white }

  return (
    <KeyboardAvoidingView testID={testID} behavior="padding" style={[styles.screen, background]}>
      {header}
      {isFixed ? (
        <View style={[styles.screen, room, props.style]}>{children}</View>
      ) : (
        <KeyboardAwareScrollView
          keyboardShouldPersistTaps="handled"
          bottomOffset={verticalScale(24)}
          showsVerticalScrollIndicator={false}
          {...props.scrollProps}
          style={styles.screen}
          contentContainerStyle={[styles.content, room, props.style]}
        >
          {children}
        </KeyboardAwareScrollView>
      )}
      {footer && <View style={{ paddingBottom: bottom }}>{footer}</View>}
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
})
