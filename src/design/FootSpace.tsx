import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** Keeps the content of a sheet above the home indicator. */
export function FootSpace() {
  return <View style={{ height: useSafeAreaInsets().bottom }} />
}
