import type { ReactElement, ReactNode, Ref } from 'react'
import type { ScrollViewProps, ViewStyle } from 'react-native'

import type { ProductCard } from '#/data/records'

import type { Favourites } from '../cards/FavouriteToggle'

export type ListHandle = { scrollToOffset: (to: { offset: number; animated?: boolean }) => void }

type Props = Favourites &
  Pick<ScrollViewProps, 'onScroll' | 'onScrollBeginDrag'> & {
    data: ProductCard[] | undefined
    title?: string
    /** The number beside the title; none while it is 0 or unknown. */
    totalProducts?: number
    isLoading?: boolean
    isFetching?: boolean
    onEndReached?: () => void
    /** Scrolls with the list, above its title. What stays in place is drawn by the screen, beside the list. */
    header?: ReactNode
    listEmptyComponent?: ReactElement
    /** Room for a head that lies over the list. */
    contentContainerStyle?: ViewStyle
    /** Takes reanimated's scroll handlers too. */
    listRef?: Ref<ListHandle>
    fromFav?: boolean
    categoryName?: string
    categorySelected?: string
    testID?: string
  }

/** Every product list of the catalogue: one big card a row, or two small ones. */
export function VelmoListGrid(_: Props) {
  return null
}
