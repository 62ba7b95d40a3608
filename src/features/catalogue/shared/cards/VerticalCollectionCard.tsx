/*
 * Fills the common frame with a single photo, the model name, the variant, the price and the
 * chips, all at one fixed width. A press opens the product unless the caller passes its own
 * handler. The chips take a second line when a great deal also has the return promise; `chipLines`
 * in the product row repeats that rule and must change with it.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { Tags } from '#/constants/tables'
import type { ProductCard } from '#/data/records'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'

import { CardFrame, VariantLine } from './CardFrame'
import { CardPhoto } from './CardPhoto'
import { QualityChips, VelmoGreatDealTag } from './Chips'
import type { Favourites } from './FavouriteToggle'
import { openProduct } from './openProduct'
import { Price } from './Price'

type Props = Favourites & {
  item: ProductCard
  /** Replaces opening the product. */
  onPress?: () => void
}

/** The small card of horizontal rows. */
export const VelmoVerticalCollectionCard = memo(function VelmoVerticalCollectionCard({
  item,
  onPress,
  ...favourites
}: Props) {
  const isChoice = item.tags === Tags.VelmoChoice
  // A sold product is marked in any row, not only among favourites. With `bidDigits` at 5, a bid
  // of 12500 keeps the size of 16, while 1250000 has 7 digits and shrinks to 16 * 5 / 7, about
  // 11.4.
  return (
    <CardFrame
      {...favourites}
      item={item}
      isSold={item.sellStatus === 'Sold'}
      onPress={onPress ?? (() => openProduct(item))}
      style={styles.card}
      heartStyle={styles.heart}
      photo={<CardPhoto url={item.productImage} style={styles.photo} />}
    >
      <AppText testID="txtProductName" numberOfLines={1} size={12} weight="medium" color={PALETTE.BLACK}>
        {byLanguage(item.modelName, item.arModelName)}
      </AppText>
      <VariantLine item={item} />
      <Price item={item} bidDigits={5} />
      <View style={styles.chips}>
        <QualityChips item={item} />
        {item.isGreatDeal && !isChoice && <VelmoGreatDealTag />}
      </View>
      {item.isGreatDeal && isChoice && (
        <View style={styles.chips}>
          <VelmoGreatDealTag />
        </View>
      )}
    </CardFrame>
  )
})

/**
 * Width of the card and side of its square photo.
 */
const SIZE = horizontalScale(127)

/**
 * `start` instead of `left` lets the heart change sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  card: { width: SIZE },
  heart: { top: horizontalScale(8), start: horizontalScale(8) },
  photo: { width: SIZE, height: SIZE, borderRadius: 8, backgroundColor: PALETTE.GREY_100 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: horizontalScale(4), marginTop: 4 },
})
