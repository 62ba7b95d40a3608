import { StyleSheet, View, type ViewProps } from 'react-native'

import { PALETTE } from './tokens'

/** A light grey shape that holds the place of something on its way, where there are many: it doesn't move. */
export const Skeleton = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.block, style]} />

const styles = StyleSheet.create({ block: { borderRadius: 4, backgroundColor: PALETTE.GREY_100 } })
