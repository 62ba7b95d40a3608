import { type ReactNode, useState } from 'react'
import { type FlatListProps, StyleSheet } from 'react-native'

import { CardBoundary } from '#/design/CardBoundary'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { FlatList } from '#/platform/lists'

type Props<Item> = Omit<FlatListProps<Item>, 'style' | 'renderItem'> & {
  renderItem: (info: { item: Item; index: number }) => ReactNode
}

/** A list of cards no higher than its content. Several on one screen share the height that is left to them. */
export function ContentHeightList<Item>({ renderItem, ...props }: Props<Item>) {
  const [height, setHeight] = useState<number>()
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      {...props}
      renderItem={(info) => <CardBoundary record={info.item}>{renderItem(info)}</CardBoundary>}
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
