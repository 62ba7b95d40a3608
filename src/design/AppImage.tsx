import { Image } from 'expo-image'
import type { ImageRequireSource, ImageStyle, StyleProp } from 'react-native'

export type AppImageProps = {
  /** An address, or one of `Images`. Without one the place stays empty. */
  source: string | ImageRequireSource | undefined
  contentFit?: 'cover' | 'contain'
  tintColor?: string
  /** For a picture that says something. Screen readers pass over the others. */
  accessibilityLabel?: string
  style: StyleProp<ImageStyle>
  testID?: string
}

/** A picture of the app or from an address. recyclingKey clears the old image in a recycled cell. */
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
