import { useState } from 'react'
import { FlatList, type FlatListProps, StyleSheet } from 'react-native'

import { horizontalScale, verticalScale } from '#/design/tokens'

/** A list of cards no higher than its content. Several on one screen share the height that is left to them. */
export function ContentHeightList<Item>(props: Omit<FlatListProps<Item>, 'style'>) {
  const [height, setHeight] = useState<number>()
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      {...props}
      onContentSizeChange={(_width, contentHeight) => setHeight(contentHeight)}
      style={[styles.list, { maxHeight: height }]}
    />
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  // The tab bar's middle button reaches over the end of the list.
  content: { gap: verticalScale(12), padding: horizontalScale(16), paddingBottom: verticalScale(32) },
})
