import type { Ref } from 'react'
import {
  FlatList as NativeFlatList,
  type FlatListProps,
  ScrollView as NativeScrollView,
  type ScrollViewProps,
  SectionList as NativeSectionList,
  type SectionListProps,
} from 'react-native'

/** By default, the first tap in a list closes the keyboard and does nothing else, in sheets of its rows too. */
const TAPS = { keyboardShouldPersistTaps: 'handled' } as const

export type ScrollViewRef = NativeScrollView
export const ScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollViewRef> }) => (
  <NativeScrollView {...TAPS} {...props} />
)

export type FlatListRef<Item> = NativeFlatList<Item>
export const FlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<FlatListRef<Item>> }) => (
  <NativeFlatList {...TAPS} {...props} />
)

export const SectionList = <Item, Section>(props: SectionListProps<Item, Section>) => (
  <NativeSectionList {...TAPS} {...props} />
)
