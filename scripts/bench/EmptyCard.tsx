import { View } from 'react-native'

/** As high as a product's card. */
export const VelmoBigVerticalProductCard = () => <View style={{ height: 520 }} />
