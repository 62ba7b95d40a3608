import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { APP_COLORS } from './tokens'

/** The line between two rows. */
export function Separator({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.line, style]} />
}

const styles = StyleSheet.create({
  line: { alignSelf: 'center', width: '100%', height: 1, backgroundColor: APP_COLORS.grey },
})
