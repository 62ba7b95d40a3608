/*
 * Shows the seller of a trade-in what to do next, from the order in the route alone. An order in
 * another status gets the header and an empty screen. The steps and the office sheet don't know
 * each other: the steps call back, this screen sets a flag, and the sheet follows it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { TRADE_IN } from '#/data/sales'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { OfficeSheet } from '#/features/listing/shared/tradein/OfficeSheet'
import { TradeInSteps } from '#/features/listing/shared/tradein/TradeInSteps'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { OrderCardComponent } from './OrderCardComponent'

/** What a seller does for a device that the marketplace itself takes in. */
export function TradeInProductTracker({ route: { params } }: ScreenProps<'TradeInProductTracker'>) {
  // Passed whole by whoever navigates here. This screen runs no query of its own, so a later
  // change of status doesn't reach it by itself.
  const { order } = params
  const [isOfficeShown, setOfficeShown] = useState(false)
  // The product id is appended directly to its label, so a space between them has to come from the
  // translation. A missing id leaves the label alone.
  return (
    <Screen
      testID="screenTradeInOrder"
      header={
        <HeaderWithBack title={translate('orderDetailsScreen.title')} onBackPressHandler={() => goBack()} />
      }
    >
      {order.statusName === TRADE_IN && (
        <>
          <OrderCardComponent order={order} />
          <View style={styles.steps}>
            <AppText accessibilityRole="header" size={16} weight="bold">
              {translate('tradeIn.whatYouNeed')}
            </AppText>
            <AppText testID="txtProductId" size={12} color={PALETTE.grey_500} style={styles.id}>
              {translate('tradeIn.productId') + (order.product_id ?? '')}
            </AppText>
            <TradeInSteps showOfficeLocations={() => setOfficeShown(true)} />
          </View>
          <OfficeSheet isVisible={isOfficeShown} onClose={() => setOfficeShown(false)} />
        </>
      )}
    </Screen>
  )
}

/**
 * The top border of 8 serves as the grey band between the card and the steps.
 */
const styles = StyleSheet.create({
  steps: { padding: horizontalScale(16), borderTopWidth: 8, borderColor: PALETTE.GREY_100 },
  id: { marginBottom: verticalScale(20) },
})
