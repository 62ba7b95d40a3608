import { useLayoutEffect } from 'react'
import { Keyboard } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'

import type { LayerProps } from './Layer'

/** iOS presents one modal at a time: a sheet or loader that follows another would never show. */
export function Layer({ children }: LayerProps) {
  // A modal window would close the keyboard, but this is a view in the same window.
  useLayoutEffect(() => Keyboard.dismiss(), [])
  return <FullWindowOverlay>{children}</FullWindowOverlay>
}
