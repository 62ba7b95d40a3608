import { createContext, use } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'

import { textStart } from '#/platform/direction'

import { COLORS, FONTS, normalizeFontSize } from './tokens'

const InsideText = createContext(false)

/** The app's text. A text inside a text keeps the look of the outer one where it sets none of its own. */
export function AppText({ style, children, ...props }: TextProps) {
  const inside = use(InsideText)
  const text = (
    <Text maxFontSizeMultiplier={1.3} {...props} style={inside ? style : [styles.text, style]}>
      {children}
    </Text>
  )
  const plain = typeof children === 'string' || typeof children === 'number'
  return inside || plain ? text : <InsideText value>{text}</InsideText>
}

const styles = StyleSheet.create({
  text: {
    ...FONTS.regular,
    fontSize: normalizeFontSize(14),
    color: COLORS.black,
    textAlign: textStart,
  },
})
