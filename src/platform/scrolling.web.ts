import type { NativeScrollEvent } from 'react-native'

/** A browser counts below zero where the page runs from right to left. */
export const scrolledFromStart = ({ contentOffset }: NativeScrollEvent) => Math.abs(contentOffset.x)

/** A browser also scrolls by a wheel, which is no drag. */
export const onUserScroll = (listener: () => void) => ({ onTouchMove: listener, onWheel: listener })
