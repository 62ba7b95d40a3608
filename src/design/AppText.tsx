/*
 * Renders text with the app's default style, plus a cached style for the look props. A context
 * tells nested texts that they are inside another one: they skip the defaults, which would
 * override what they inherit, and the direction mark, which the outermost text derives from the
 * joined text of its children.
 */
import { createContext, isValidElement, type ReactNode, use } from 'react'
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native'

import { directionMark } from '#/i18n/directionMark'
import { textEnd, textStart } from '#/platform/direction'

import { COLORS, FONTS, normalizeFontSize } from './tokens'

type Look = {
  /** Font size in the design's units. */
  size?: number
  weight?: keyof typeof FONTS
  color?: string
  /** Without this, texts are aligned to the start. */
  align?: 'center' | 'end'
}

export type AppTextProps = TextProps & Look

const InsideText = createContext(false)

/** The app's text. A nested text inherits the style of the outer one. */
export function AppText({ size, weight, color, align, style, children, ...props }: AppTextProps) {
  const inside = use(InsideText)
  const look = lookOf({ size, weight, color, align })
  const mark = inside ? '' : directionMark(textIn(children))
  const text = (
    <Text maxFontSizeMultiplier={1.3} {...props} style={[!inside && styles.text, look, style]}>
      {mark ? (
        <>
          {mark}
          {children}
        </>
      ) : (
        children
      )}
    </Text>
  )
  const plain = typeof children === 'string' || typeof children === 'number'
  // A bare string or number can't hold a nested text, so it needs no provider.
  return inside || plain ? text : <InsideText value>{text}</InsideText>
}

const looks = new Map<string, TextStyle>()

/** Cached, since lists render the same few combinations again and again. */
function lookOf({ size, weight, color, align }: Look) {
  // Size 12 with weight "bold" gives "12,bold,,": the empty places keep the props apart.
  const key = [size, weight, color, align].join()
  const known = looks.get(key)
  if (known) return known

  const { look } = StyleSheet.create({
    look: {
      ...(weight && FONTS[weight]),
      ...(size && { fontSize: normalizeFontSize(size) }),
      ...(color && { color }),
      ...(align && { textAlign: align === 'center' ? 'center' : textEnd }),
    },
  })
  looks.set(key, look)
  return look
}

/**
 * Reads the text without rendering: 'O9 ' followed by a nested 'برو' gives 'O9 برو'. An element
 * that makes its text from props other than `children` counts as empty.
 */
function textIn(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return String(node)
  if (Array.isArray(node)) return node.map(textIn).join('')
  return isValidElement<{ children?: ReactNode }>(node) ? textIn(node.props.children) : ''
}

const styles = StyleSheet.create({
  text: {
    ...FONTS.regular,
    fontSize: normalizeFontSize(14),
    color: COLORS.black,
    textAlign: textStart,
  },
})
