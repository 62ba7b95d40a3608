import type { StyleProp, ViewStyle } from 'react-native'

import type { Filters } from '#/data/records'

type Props = {
  /** What the filter sheet starts with. */
  filters?: Filters
  /** Introduces the filters once per device. */
  showPopUp?: boolean
  withBack?: boolean
  withFilter?: boolean
  /** Adds a second line that tells how many products there are. */
  productsCount?: string
  /** The term searched for, in place of the invitation to search. */
  valueTerm?: string
}

/** The bar at the top of the catalogue's screens. It opens the search, and the filters. */
export function SearchBar(_: Props) {
  return null
}

export function BackIcon(_: { onPress?: () => void; style?: StyleProp<ViewStyle> }) {
  return null
}
