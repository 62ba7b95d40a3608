import { useRoute } from '@react-navigation/native'

import { HeaderWithBack } from '#/design/HeaderWithBack'
import { goBack } from '#/navigation/navigate'

/** "MyFavoritesScreen" as "My Favorites". */
const titleOf = (name: string) => name.replace(/Screen$/, '').replace(/([a-z])(?=[A-Z])/g, '$1 ')

/** Stands in for a screen that isn't built yet. */
export function Placeholder() {
  return <HeaderWithBack title={titleOf(useRoute().name)} onBackPressHandler={() => goBack()} />
}
