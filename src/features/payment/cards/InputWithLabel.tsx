import { useRef, useState } from 'react'
import {
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native'

import { COLORS, FONTS, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { isRTL } from '#/platform/direction'

import { FieldBox } from './FieldBox'

type Props = Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur'> & {
  label: string
  testID: string
  picture?: ImageSourcePropType | false
  style?: StyleProp<ViewStyle>
}

/** A field in a box of its own, where a press anywhere begins the typing. */
export function InputWithLabel({ label, testID, picture, style, ...input }: Props) {
  const field = useRef<TextInput>(null)
  const [isFocused, setIsFocused] = useState(false)

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={() => field.current?.focus()} style={style}>
      <FieldBox label={label} testID={testID} picture={picture} isFocused={isFocused}>
        <TextInput
          ref={field}
          testID={`input${testID}`}
          accessibilityLabel={label}
          placeholderTextColor={PALETTE.grey_400}
          underlineColorAndroid="transparent"
          selectionColor={COLORS.primaryBlue}
          autoCorrect={false}
          returnKeyType="done"
          maxFontSizeMultiplier={1.3}
          {...input}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={inputStyle}
        />
      </FieldBox>
    </Pressable>
  )
}

const inputStyle = {
  ...FONTS.medium,
  height: verticalScale(30),
  padding: 0,
  fontSize: normalizeFontSize(16),
  // A phone swaps the sides of a text, but not those of an input.
  textAlign: isRTL ? 'right' : 'left',
  color: COLORS.black,
} as const
