/*
 * Renders a titled bar and, while it is open, a paged list below it. ListSection draws the bar and
 * passes the rest of its props to OpenList, which mounts with the opening and unmounts with the
 * closing, so its hooks live no longer than that. OpenList picks one of four views from the list's
 * state: a failed load, a load under way, nothing to show, or the rows with paging and pull to
 * refresh. The open state belongs to the parent, which must flip isOpen when onToggle is called.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import type { PagedList } from '#/data/paging'
import { FoldArrow } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { ListFoot } from '#/design/ListFoot'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { usePull } from '#/design/usePull'

import { ContentHeightList } from './ContentHeightList'
import { SalesLoading } from './SalesLoading'

type Props<Item> = {
  title: string
  isOpen: boolean
  onToggle: () => void
  list: PagedList<Item>
  renderItem: (item: Item) => ReactElement
  /** Test ids: the list's, and what those of its empty state begin with. */
  names: { list: string; empty: string }
  /**
   * Shown once the list has loaded with no items, not while it loads or after a failure.
   */
  empty: { title: string; message: string }
}

/** A bar that opens a list below it. Open lists share the height that the bars leave, and scroll by themselves. */
export function ListSection<Item>({ title, isOpen, onToggle, ...props }: Props<Item>) {
  return (
    <>
      <PressNativeTouchable accessibilityState={{ expanded: isOpen }} onPress={onToggle} style={styles.bar}>
        <AppText testID="txtSectionHeader" size={16} weight="semi_bold">
          {title}
        </AppText>
        <FoldArrow isOpen={isOpen} size={normalizeFontSize(14)} color={PALETTE.grey_500} />
      </PressNativeTouchable>
      {isOpen && <OpenList {...props} />}
    </>
  )
}

function OpenList<Item>({
  list,
  names,
  empty,
  renderItem,
}: Omit<Props<Item>, 'title' | 'isOpen' | 'onToggle'>) {
  // Taken before the early returns below, as hooks must run in the same order on each render. The
  // retry of the failed view uses it as well.
  const pull = usePull(list.refetch)

  // The failure is checked first: a failed load that left no items would otherwise look like one
  // still under way.
  if (list.isLoadingError)
    return <ListEmptyComponent noAnswer onPress={() => void pull.onRefresh()} style={styles.missing} />
  // Missing items mean not read yet; an empty array is an answer and goes on to the next check.
  if (!list.items) return <SalesLoading />
  if (list.items.length === 0)
    return (
      <View style={styles.empty}>
        <AppText testID={`${names.empty}Title`} weight="medium" align="center">
          {empty.title}
        </AppText>
        <AppText testID={`${names.empty}Desc`} size={13} color={PALETTE.grey_500} align="center">
          {empty.message}
        </AppText>
      </View>
    )
  return (
    <ContentHeightList
      testID={names.list}
      data={list.items}
      keyExtractor={list.keyOf}
      renderItem={({ item }) => renderItem(item)}
      {...pull}
      onEndReached={list.loadMore}
      ListFooterComponent={<ListFoot {...list.foot} />}
      onEndReachedThreshold={0.5}
    />
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: verticalScale(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: verticalScale(1),
    paddingHorizontal: horizontalScale(16),
    backgroundColor: PALETTE.GREY_200,
  },
  empty: {
    gap: verticalScale(4),
    paddingVertical: verticalScale(32),
    paddingHorizontal: horizontalScale(24),
  },
  // The tab bar's middle button reaches over the end.
  missing: { flex: 1, paddingBottom: verticalScale(32) },
})
