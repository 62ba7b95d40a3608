import type { ProductCard } from '#/data/records'

import type { Favourites } from './FavouriteToggle'

type Props = Favourites & {
  item: ProductCard
  /** In the list of favourites a sold product is marked and can't be opened. */
  fromFav?: boolean
  /** The list's category in English. */
  categorySelected?: string
}

/** The card of a list in one column. */
export function VelmoBigVerticalProductCard(_: Props) {
  return null
}
