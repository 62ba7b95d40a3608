import { Image, type ImageURISource, StyleSheet, View, type ViewStyle } from 'react-native'

import type { AppImageProps } from './AppImage'

/** As a background, a picture comes without a drawing of its own: the library's takes four, which lists feel. */
export function AppImage({ source, contentFit = 'cover', tintColor, style, testID }: AppImageProps) {
  const uri = typeof source === 'string' ? source : (source as ImageURISource | undefined)?.uri
  if (uri && tintColor) {
    return (
      <Image testID={testID} source={{ uri }} resizeMode={contentFit} tintColor={tintColor} style={style} />
    )
  }
  const picture = { backgroundImage: uri ? `url(${JSON.stringify(uri)})` : 'none' } as ViewStyle
  return <View testID={testID} style={[styles[contentFit], style, picture]} />
}

const fitted = (backgroundSize: string) =>
  ({ backgroundSize, backgroundPosition: 'center', backgroundRepeat: 'no-repeat' }) as ViewStyle

const styles = StyleSheet.create({ cover: fitted('cover'), contain: fitted('contain') })
