/*
 * Draws one offer as a tile of fixed size that opens the product when pressed, with a favourite
 * icon on top. Skeletons stand in at two levels: for a single price that is still empty, and for a
 * whole list through `MerchantProductsLoading`. Both kinds of tile share `size`.
 */
import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { useCurrency } from '#/app/helpers/money'
import { getVariants } from '#/app/helpers/products'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { ProductCard } from '#/data/records'
import { useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'

import { FavoriteIcon, type Favourites } from '../shared/cards/FavouriteToggle'
import { openProduct } from '../shared/cards/openProduct'
import { priceOf } from '../shared/cards/Price'

/** A merchant's offer, with the model's image and the price before a discount. */
export function VelmoMerchantProduct({ item, ...favourites }: Favourites & { item: ProductCard }) {
  // The settings come from the store by a hook, so the price is worked out again when they change.
  // An empty string stands for a price that can't be shown yet.
  const price = priceOf(item, useParam('settings'))
  const currency = useCurrency()
  // The icon is a sibling of the pressable tile, not a child, so the two handle their presses
  // separately, and coming later it is drawn on top. The old price appears only if it is higher:
  // 1200 beside a price of 1000 is struck through, while 1000 beside 1000 is left out.
  return (
    <View>
      <PressNativeTouchable onPress={() => openProduct(item)} style={styles.tile}>
        <Photo
          url={item.model_image}
          caller={IMAGE_OPTIMIZATION.CALLER.EXPLORE}
          contentFit="contain"
          style={styles.picture}
        />
        <AppText numberOfLines={1} size={12} weight="medium" color={PALETTE.BLACK}>
          {byLanguage(item.modelName, item.arModelName)}
        </AppText>
        <AppText numberOfLines={1} size={10} color={PALETTE.grey_400}>
          {joinTexts(getVariants(item).slice(0, 2), ' | ')}
        </AppText>
        <View style={styles.prices}>
          {price === '' ? (
            <Skeleton style={styles.toCome} />
          ) : (
            <AppText numberOfLines={1} size={12} weight="bold" color={PALETTE.BLACK}>
              {price} {currency}
            </AppText>
          )}
          {!!item.originalPrice && item.originalPrice > Number(price) && (
            <AppText numberOfLines={1} size={10} color={PALETTE.grey_300} style={styles.before}>
              {item.originalPrice} {currency}
            </AppText>
          )}
        </View>
      </PressNativeTouchable>
      <FavoriteIcon {...favourites} id={item.productId} style={styles.heart} />
    </View>
  )
}

/** The placeholder of a list of offers. */
export const MerchantProductsLoading = () => (
  <View style={styles.loading}>
    {[0, 1, 2, 3, 4, 5].map((index) => (
      <Skeleton key={index} style={size} />
    ))}
  </View>
)

/**
 * Shared so that the offers replace their placeholders without a jump in the layout. It has to be
 * declared before `styles`, which spreads it as soon as the module loads.
 */
const size = { width: horizontalScale(163), height: verticalScale(182), borderRadius: 8 }

/**
 * In `prices`, the baseline alignment sets the two text sizes on one line. Only `before` may
 * shrink, so in a narrow tile the old price is cut off and the current one stays whole.
 */
const styles = StyleSheet.create({
  tile: {
    ...size,
    padding: horizontalScale(10),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
  picture: { width: '45%', height: verticalScale(99), alignSelf: 'center' },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: horizontalScale(6) },
  toCome: { width: horizontalScale(56), height: verticalScale(14) },
  before: { flexShrink: 1, textDecorationLine: 'line-through' },
  loading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
  },
  heart: { position: 'absolute', top: horizontalScale(8), start: horizontalScale(8) },
})
