import type { ProductCard } from '#/data/records'

import type { Favourites } from './FavouriteToggle'

type Props = Favourites & {
  item: ProductCard
  /** In the list of favourites a sold product is marked and can't be opened. */
  fromFav?: boolean
  /** The list's category as it is shown. */
  categoryName?: string
  /** The list's category in English. */
  categorySelected?: string
  /** In place of opening the product. */
  onPress?: () => void
}

/** The card of a list in two columns. */
export function VelmoVerticalProductCard(_: Props) {
  return null
}
