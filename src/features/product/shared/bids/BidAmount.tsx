import { View } from 'react-native'

import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE } from '#/design/tokens'

type Props = {
  /** As the server sends it. */
  amount: number | string | undefined
  currency: string
  size?: number
  color?: string
  testID?: string
}

/** The amount of a bid, followed by a smaller currency. */
export const BidAmount = ({
  amount,
  currency,
  size = 18,
  color = PALETTE.BRAND_COLOR,
  testID = 'txtBidValue',
}: Props) => (
  <View style={{ flexDirection: 'row', alignItems: 'baseline', gap: horizontalScale(4) }}>
    <AppText testID={testID} size={size} weight="bold" color={color}>
      {amount}
    </AppText>
    <AppText testID="txtCurrency" size={Math.max(11, size * 0.65)} weight="medium" color={color}>
      {currency}
    </AppText>
  </View>
)
