import { StyleSheet, View } from 'react-native'

import type { Settings } from '#/app/config/settings'
import { useCurrency } from '#/app/helpers/money'
import { getProductPrice } from '#/app/helpers/prices'
import type { ProductCard } from '#/data/records'
import { useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, normalizeFontSize, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'

type Props = {
  item: ProductCard
  isBig?: boolean
  /** Labels bids as starting or highest bid, even without an original price. */
  labelsBids?: boolean
  /** How many digits of a bid fit beside "Bid Now!". A longer amount is written smaller. */
  bidDigits?: number
}

/** A product's price, or its current bid. */
export function Price({ item, isBig = false, labelsBids = false, bidDigits = 9 }: Props) {
  const settings = useParam('settings')
  const currency = useCurrency()
  const { isHighest } = bidOf(item)
  const isBidding = item.activate_bidding
  const price = priceOf(item, settings)
  const fit = isBidding ? Math.min(1, bidDigits / String(price).length) : 1

  return (
    <>
      {isBidding && (labelsBids || !!item.originalPrice) && (
        <AppText
          testID={isHighest ? 'txtHighestBid' : 'txtBidStarts'}
          numberOfLines={1}
          size={10}
          color={PALETTE.grey_400}
          style={styles.label}
        >
          {translate(isHighest ? 'highestBid' : 'bidStarts')}
        </AppText>
      )}
      <View style={styles.row}>
        {price === '' && (isBidding || !settings) ? (
          <Skeleton style={styles.toCome} />
        ) : (
          <>
            <AppText
              testID={isBidding ? 'txtProductDiscountedPrice' : 'txtProductPrice'}
              numberOfLines={1}
              size={(isBig ? 18 : 16) * fit}
              weight="bold"
              color={PALETTE.BLACK}
              style={styles.amount}
            >
              {price}
            </AppText>
            <AppText testID="txtCurrency" size={isBig ? 10 : 8} weight="medium" color={PALETTE.grey_500}>
              {currency}
            </AppText>
          </>
        )}
        {isBidding && (
          <AppText numberOfLines={1} size={9} weight="medium" color={PALETTE.WHITE} style={styles.bidNow}>
            {translate('bidingNow')}
          </AppText>
        )}
      </View>
    </>
  )
}

/** An auction's current bid, or the price; empty while the settings that decide it aren't known. */
export const priceOf = (item: ProductCard, settings: Settings) =>
  item.activate_bidding ? bidOf(item).amount : getProductPrice(settings, item)

/** The highest bid or else the starting bid; an empty amount if the server sends neither. */
function bidOf({ highest_bid, start_bid }: ProductCard) {
  return highest_bid > 0
    ? { isHighest: true, amount: highest_bid }
    : { isHighest: false, amount: start_bid ?? '' }
}

const HEIGHT = normalizeFontSize(26)

const styles = StyleSheet.create({
  label: { lineHeight: normalizeFontSize(16) },
  // A long amount is never truncated: what doesn't fit beside it wraps and is clipped.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: horizontalScale(4),
    height: HEIGHT,
    overflow: 'hidden',
  },
  toCome: { width: horizontalScale(64), height: normalizeFontSize(16) },
  amount: { lineHeight: HEIGHT },
  bidNow: {
    marginStart: 'auto',
    paddingHorizontal: horizontalScale(6),
    borderRadius: 4,
    backgroundColor: PALETTE.BRAND_COLOR,
    overflow: 'hidden',
    lineHeight: normalizeFontSize(18),
  },
})
