import { Image } from 'expo-image'
import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native'

export type AppImageProps = {
  /** An address, or one of `Images`. Without one the place stays empty. */
  source: string | ImageRequireSource | undefined
  contentFit?: 'cover' | 'contain'
  tintColor?: string
  style: StyleProp<ImageStyle>
  testID?: string
}

/** A picture that screen readers pass over. In a place that a list lends out, the last one doesn't linger. */
export function AppImage({ source, ...props }: AppImageProps) {
  const isFetched = typeof source === 'string'
  return (
    <Image
      {...props}
      source={source || null}
      recyclingKey={String(source)}
      transition={isFetched ? 150 : 0}
      accessible={false}
    />
  )
}
