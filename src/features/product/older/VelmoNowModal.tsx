import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { toEnglishNumberInBinds } from '#/app/older/bidDigits'
import type { Params } from '#/data/params'
import type { Product } from '#/data/records'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { Overlay } from '#/design/Overlay'
import { Separator } from '#/design/Separator'
import { APP_COLORS, COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { Navigation } from '#/navigation/params'

import { BidCostSummary } from './BidCostSummary'
import { usePlaceBid } from './usePlaceBid'

type Props = {
  velmoNowModalVisable: boolean
  setVelmoNowModalVisableModalFalse: () => void
  bidValue: number | string
  onBidValueChangeTxt: (text: string) => void
  /** Why the typed amount can't be bid; empty when it can. */
  warnMessage: (product: Product) => string
  navigation: Navigation
  product: Product
  productBidCalculated: Params['productBidCalculated'] | undefined
}

/** Takes the amount of a bid, and shows what it costs. The screen around it judges the amount. */
export function VelmoNowModal({ product, bidValue, productBidCalculated, ...props }: Props) {
  const hide = props.setVelmoNowModalVisableModalFalse
  const currency = useCurrency()
  const { width, height } = useWindowDimensions()
  const placeBid = usePlaceBid(product, props.navigation)
  const warning = props.warnMessage(product)
  const costs = warning ? undefined : productBidCalculated?.sellData

  return (
    <Overlay
      isVisible={props.velmoNowModalVisable}
      duration={250}
      backdrop={COLORS.rgbaBlack(0.6)}
      onBack={hide}
      onPressOutside={hide}
      style={styles.middle}
    >
      <View style={[styles.card, { width: width - 40, minHeight: height * (costs ? 0.54 : 0.25) }]}>
        <AppText size={24} weight="bold" align="center">
          {product.current_bid_price} <AppText size={12}>{currency}</AppText>
        </AppText>
        <AppText align="center">{translate('currentHighestBid')}</AppText>
        <Separator />
        <AppText size={16} weight="medium">
          {translate('placeYourBid')}
        </AppText>
        <AppText size={12} color={warning ? APP_COLORS.reject : APP_COLORS.black}>
          {`${translate('validateBidMessage')} ${product.current_bid_price} ${currency}`}
        </AppText>
        <AppInput
          testID="inputBid"
          accessibilityLabel={translate('placeYourBid')}
          value={String(bidValue)}
          onChangeText={(text) => props.onBidValueChangeTxt(toEnglishNumberInBinds(text))}
          placeholder={currency}
          keyboardType="decimal-pad"
          returnKeyType="done"
        />
        {!!warning && (
          <AppText accessibilityRole="alert" size={12} color={APP_COLORS.reject}>
            {warning}
          </AppText>
        )}
        {costs && (
          <BidCostSummary
            costs={costs}
            currency={currency}
            onPlaceBid={() => {
              hide()
              return placeBid(bidValue, costs)
            }}
          />
        )}
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  card: {
    gap: verticalScale(8),
    padding: horizontalScale(20),
    borderRadius: 20,
    backgroundColor: APP_COLORS.white,
  },
})
