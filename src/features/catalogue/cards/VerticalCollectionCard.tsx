import type { ProductCard } from '#/data/records'

import type { Favourites } from './FavouriteToggle'

type Props = Favourites & {
  item: ProductCard
  /** In place of opening the product. */
  onPress?: () => void
}

/** The small card of horizontal rows. */
export function VelmoVerticalCollectionCard(_: Props) {
  return null
}
