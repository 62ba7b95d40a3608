/*
 * Wraps React Native's TextInput with a label above, an error line below and optional views laid
 * over either end. The owner holds the text; the only state here is whether the field has focus.
 * Focus and value together decide the look of the label, the placeholder's colour and which style
 * layers apply.
 */
import { type ReactElement, type Ref, useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'

import { isRTL } from '#/platform/direction'

import { AppText } from './AppText'
import { RED_INK } from './inks'
import { COLORS, FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from './tokens'

/**
 * `onFocus` is left out because the component sets its own and wouldn't call the caller's.
 * `onBlur` stays, since it is passed on.
 */
type Props = Omit<TextInputProps, 'style' | 'onFocus' | 'onEndEditing' | 'onLayout'> & {
  /** Shown above the field while it has focus or a value. */
  label?: string
  /**
   * No room is reserved for it, so the content below moves when an error appears.
   */
  error?: string
  inputRef?: Ref<TextInput>
  containerStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  /**
   * Applied only while there is a value, over `inputStyle`.
   */
  valueStyle?: StyleProp<TextStyle>
  /**
   * Applied only during focus and last, so it wins over the other two.
   */
  focusStyle?: StyleProp<TextStyle>
  /** Rendered over the start and the end of the field. No text, which a view can't hold, not even an empty one. */
  renderOnTheLeft?: () => ReactElement | false
  renderOnTheRight?: () => ReactElement | false
}

/** A controlled text field with a floating label. */
export function AppInput({ label, error, inputRef, containerStyle, ...props }: Props) {
  // What is left in `input` is spread after the defaults of the TextInput, so a caller can
  // override autoCorrect, for example, but not the ref, the focus handlers or the style, which
  // follow the spread.
  const { inputStyle, valueStyle, focusStyle, renderOnTheLeft, renderOnTheRight, ...input } = props
  const { value, testID = '' } = input
  const [focused, setFocused] = useState(false)

  // An empty, unfocused field keeps its label in place but transparent, so the field doesn't jump
  // when the label appears. Focus is tested before the value: a filled field is blue and bold in
  // use, grey and medium afterwards.
  return (
    <View style={[styles.container, containerStyle]}>
      {!!label && (
        <AppText
          testID={`txt${testID}`}
          numberOfLines={1}
          weight={value && !focused ? 'medium' : 'bold'}
          color={focused ? COLORS.primaryBlue : value ? COLORS.grayText : 'transparent'}
          style={styles.label}
        >
          {label}
        </AppText>
      )}
      <View>
        <TextInput
          accessibilityLabel={label}
          placeholderTextColor={focused ? 'transparent' : COLORS.grayText}
          underlineColorAndroid="transparent"
          autoCorrect={false}
          autoCapitalize="none"
          selectionColor={COLORS.primaryBlue}
          maxFontSizeMultiplier={1.3}
          {...input}
          ref={inputRef}
          onFocus={() => setFocused(true)}
          onBlur={(event) => {
            setFocused(false)
            // This handler replaces the one from the spread, so the caller's must be called by
            // hand.
            input.onBlur?.(event)
          }}
          style={[
            styles.input,
            inputStyle,
            !!value && [styles.filled, valueStyle],
            focused && [styles.focused, focusStyle],
          ]}
        />
        {renderOnTheLeft && <View style={[styles.adornment, { start: 0 }]}>{renderOnTheLeft()}</View>}
        {renderOnTheRight && <View style={[styles.adornment, { end: 0 }]}>{renderOnTheRight()}</View>}
      </View>
      {!!error && (
        <AppText
          testID="textError"
          numberOfLines={2}
          accessibilityRole="alert"
          size={12}
          color={RED_INK}
          style={styles.error}
        >
          {error}
        </AppText>
      )}
    </View>
  )
}

/**
 * `paddingTop` beats `paddingVertical`, so a filled field has 15 above the text and still 12
 * below. The adornments lie over the input without taking up room; `inputStyle` has to add padding
 * if long text must not run under them.
 */
const styles = StyleSheet.create({
  container: { marginBottom: verticalScale(8) },
  label: { marginBottom: verticalScale(2.5) },
  input: {
    ...FONTS.regular,
    width: '100%',
    paddingHorizontal: horizontalScale(10),
    paddingVertical: verticalScale(12),
    borderBottomWidth: 1,
    borderRadius: 2.5,
    borderColor: COLORS.border,
    fontSize: normalizeFontSize(14),
    // React Native swaps left and right for texts in a right-to-left layout, but not for inputs.
    textAlign: isRTL ? 'right' : 'left',
    color: COLORS.black,
    backgroundColor: PALETTE.GREY_100,
  },
  filled: { paddingTop: verticalScale(15) },
  focused: { borderBottomWidth: 2 },
  adornment: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  error: { marginTop: verticalScale(5) },
})
