import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** Keeps the end of a sheet clear of the phone's own bar. */
export function FootSpace() {
  return <View style={{ height: useSafeAreaInsets().bottom }} />
}
