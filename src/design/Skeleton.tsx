import { StyleSheet, View, type ViewProps } from 'react-native'

import { PALETTE } from './tokens'

/** A light grey placeholder. It isn't animated, since a screen shows many at once. */
export const Skeleton = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.block, style]} />

const styles = StyleSheet.create({ block: { borderRadius: 4, backgroundColor: PALETTE.GREY_100 } })
