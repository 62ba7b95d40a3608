import { Image } from 'expo-image'
import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native'

export type AppImageProps = {
  /** A URL, or one of `Images`. Without a source the area stays empty. */
  source: string | ImageRequireSource | undefined
  contentFit?: 'cover' | 'contain'
  tintColor?: string
  /** For an image that carries information. Screen readers skip the others. */
  accessibilityLabel?: string
  style: StyleProp<ImageStyle>
  testID?: string
}

/** An image of the app or from a URL. recyclingKey clears the old image in a recycled cell. */
export function AppImage({ source, ...props }: AppImageProps) {
  const isFetched = typeof source === 'string'
  return (
    <Image
      {...props}
      source={source || null}
      recyclingKey={String(source)}
      transition={isFetched ? 150 : 0}
      accessible={Boolean(props.accessibilityLabel)}
    />
  )
}
