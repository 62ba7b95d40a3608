import { ActivityIndicator, StyleSheet } from 'react-native'

import { horizontalScale, PALETTE, verticalScale } from './tokens'
import { UnreadSection } from './UnreadSection'

export type ListFootProps = {
  /** A further page keeps the user waiting. */
  isLoading: boolean
  /** Set when the further page couldn't be read: the list has more than it shows. */
  onTryAgain: (() => unknown) | undefined
}

/** The end of a list that comes page by page. */
export function ListFoot({ isLoading, onTryAgain }: ListFootProps) {
  if (isLoading) return <ActivityIndicator color={PALETTE.BRAND_COLOR} style={styles.spinner} />
  return onTryAgain && <UnreadSection onTryAgain={onTryAgain} style={styles.unread} />
}

const styles = StyleSheet.create({
  spinner: { paddingBottom: verticalScale(30) },
  unread: { paddingVertical: verticalScale(24), paddingHorizontal: horizontalScale(32) },
})
