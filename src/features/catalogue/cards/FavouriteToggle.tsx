import type { StyleProp, ViewStyle } from 'react-native'

import type { useFavoriteQuery } from '#/data/favourites'
import type { Id } from '#/data/records'

/** The user's favourites and their two changes, which a screen reads once for all its cards. */
export type Favourites = Pick<
  ReturnType<typeof useFavoriteQuery>,
  'favorites' | 'addFavorites' | 'removeFavorite'
>

type Props = Favourites & { id: Id; style?: StyleProp<ViewStyle> }

/** The heart over a product's photo. */
export function FavoriteIcon(_: Props) {
  return null
}
