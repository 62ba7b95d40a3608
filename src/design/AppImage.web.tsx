/*
 * Paints the picture as the CSS background of a single View or, with a tint, uses it as a mask
 * over a plain colour, so that the colour shows only where the picture is opaque. The stylesheet
 * prepares size and position for both ways.
 */
import { type ImageURISource, StyleSheet, View, type ViewStyle } from 'react-native'

import type { AppImageProps } from './AppImage'

/** A background image needs one element, where expo-image renders four: that counts in long lists. */
export function AppImage({ source, contentFit = 'cover', tintColor, style, ...props }: AppImageProps) {
  const uri = typeof source === 'string' ? source : (source as ImageURISource | undefined)?.uri
  // The quotes and escapes keep a bracket or quote in the URL from ending url() early.
  const image = uri ? `url(${JSON.stringify(uri)})` : 'none'
  const picture =
    uri && tintColor ? { maskImage: image, backgroundColor: tintColor } : { backgroundImage: image }
  return (
    <View
      {...props}
      accessibilityRole={props.accessibilityLabel ? 'image' : undefined}
      style={[styles[contentFit], style, picture as ViewStyle]}
    />
  )
}

const fitted = (size: string) =>
  ({
    backgroundSize: size,
    backgroundPosition: 'center',
    backgroundRepeat: 'no-repeat',
    maskSize: size,
    maskPosition: 'center',
    maskRepeat: 'no-repeat',
  }) as ViewStyle

const styles = StyleSheet.create({ cover: fitted('cover'), contain: fitted('contain') })
