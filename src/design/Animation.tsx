import LottieView, { type AnimationObject } from 'lottie-react-native'
import type { StyleProp, ViewStyle } from 'react-native'

export type AnimationDocument = AnimationObject

export type AnimationProps = {
  source: AnimationDocument
  /** Starts on mount, or when this becomes true. */
  autoPlay?: boolean
  loop?: boolean
  speed?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A Lottie animation from `Images`. */
export function Animation({ autoPlay = false, loop = false, ...props }: AnimationProps) {
  return <LottieView key={String(autoPlay)} {...props} autoPlay={autoPlay} loop={loop} />
}
