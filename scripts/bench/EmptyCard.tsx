import { View } from 'react-native'

import { BIG_CARD } from '#/features/catalogue/shared/cards/bigCard'

/** As high as a product card. */
export const VelmoBigVerticalProductCard = () => <View style={BIG_CARD} />
