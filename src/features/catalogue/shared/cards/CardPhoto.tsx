import { createContext, use } from 'react'
import type { ImageStyle, StyleProp } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS } from '#/design/tokens'

/** Opens the card's product; undefined where it can't be opened. */
export const CardPress = createContext<(() => void) | undefined>(undefined)

export const RIPPLE = { color: COLORS.rgbaBlack(0.08), foreground: true }

type Props = { url: string | undefined; categoryName?: string; style: StyleProp<ImageStyle> }

/**
 * A photo that opens its card's product. Each takes the press itself: React Native doesn't let a scroll view scroll
 * inside the pressable that has been touched.
 */
export function CardPhoto({ url, categoryName, style }: Props) {
  const press = use(CardPress)
  return (
    <PressNativeTouchable
      // Screen readers and keyboards open the product by the text below the photo.
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      disabled={!press}
      android_ripple={RIPPLE}
      onPress={press}
    >
      <Photo
        testID="imgProduct"
        url={url}
        caller={IMAGE_OPTIMIZATION.CALLER.MPP}
        category={categoryName}
        style={style}
      />
    </PressNativeTouchable>
  )
}
