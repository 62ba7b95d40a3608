/*
 * Stacks a photo above a pressable text block and lays the heart over them, handing the product
 * and the press handler down by context. The photo slot takes its handler from `CardPress`, and
 * anything inside that calls `useCardProduct` gets the product, so a card need not pass either
 * along. The sold state cuts off both ways of opening the product and dims the text, but the heart
 * stays usable. The text lines for name and variant are placed by the cards themselves and draw
 * nothing when their data is missing.
 */
import type { ReactNode } from 'react'
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import useLatestCallback from 'use-latest-callback'

import { getVariants } from '#/app/helpers/products'
import type { ProductCard } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { SELF_CONTAINED } from '#/platform/scrolling'

import { CardPress, RIPPLE } from './CardPhoto'
import { FavoriteIcon, type Favourites } from './FavouriteToggle'
import { CardProduct, useCardProduct } from './product'
import { timeSinceSale } from './sold'

/**
 * The favourites arrive as separate props, and the rest parameter of `CardFrame` gathers them for
 * the heart. A prop added here but not destructured there would be passed on to the heart too.
 */
type Props = Favourites & {
  item: ProductCard
  /** One `CardPhoto`, or several to swipe through. */
  photo: ReactNode
  /** Marks the product as sold and disables the card. */
  isSold: boolean
  /**
   * Shared by the photo and the text; neither calls it while `isSold` is true.
   */
  onPress: () => void
  /**
   * Applied after `SELF_CONTAINED`, so it wins where the two set the same property.
   */
  style?: StyleProp<ViewStyle>
  /**
   * Has to bring the offsets, since `styles.heart` only makes the heart absolute.
   */
  heartStyle: StyleProp<ViewStyle>
  /**
   * Drawn inside the pressable below the photo, so touching the text opens the product.
   */
  children: ReactNode
}

/** The common part of all product cards: photo, heart and text. */
export function CardFrame({
  item,
  photo,
  isSold,
  onPress,
  style,
  heartStyle,
  children,
  ...favourites
}: Props) {
  // Keeps one function identity while calling the newest `onPress`. Cards pass a fresh arrow on
  // each render, and as a context value that would rerender every photo reading `CardPress`.
  const press = useLatestCallback(onPress)
  return (
    <CardProduct value={item}>
      <View style={[SELF_CONTAINED, style]}>
        <View>
          <CardPress value={isSold ? undefined : press}>{photo}</CardPress>
          {isSold && <SoldMark />}
        </View>
        <PressNativeTouchable
          testID="cardVelmoProduct"
          disabled={isSold}
          android_ripple={RIPPLE}
          onPress={press}
          style={[styles.body, isSold && styles.faded]}
        >
          {children}
        </PressNativeTouchable>
        <FavoriteIcon {...favourites} id={item.productId} style={[styles.heart, heartStyle]} />
      </View>
    </CardProduct>
  )
}

/**
 * Fills only the inner view around the photo, and is drawn after the photo so that it lies on top.
 */
function SoldMark() {
  const { sellDate } = useCardProduct()
  return (
    <View style={[StyleSheet.absoluteFill, styles.sold]}>
      <Image testID="iconPurchased" source={Images.sold} style={styles.soldIcon} />
      <AppText testID="txtProductPurchased" size={14} weight="bold" color={PALETTE.WHITE}>
        {translate('productPurchased')}
      </AppText>
      {sellDate && (
        <AppText size={10} color={PALETTE.WHITE}>
          {timeSinceSale(sellDate)}
        </AppText>
      )}
    </View>
  )
}

/** Brand and model, if the record has both. */
export function FullName({ item }: { item: ProductCard }) {
  // Both keyword lists must have entries, whichever language is active: a record with keywords in
  // one language only shows no name at all.
  const { keywords_en, keywords_ar, modelName, arModelName } = item
  if (!keywords_en.length || !keywords_ar.length) return null
  return (
    <AppText
      testID="txtProductName"
      numberOfLines={1}
      size={14}
      weight="semi_bold"
      color={PALETTE.BLACK}
      style={styles.name}
    >
      {joinTexts(byLanguage([keywords_en[1], modelName], [keywords_ar[1], arModelName]))}
    </AppText>
  )
}

/** The variant's attributes, such as storage and colour. */
export function VariantLine({ item, lines = 1 }: { item: ProductCard; lines?: number }) {
  // An empty text returns null, so that a product without attributes leaves no blank line in the
  // card.
  const names = joinTexts(getVariants(item), ' | ')
  if (!names) return null
  return (
    <AppText
      testID="txtProductVariantName"
      numberOfLines={lines}
      size={12}
      color={PALETTE.grey_400}
      style={styles.variant}
    >
      {names}
    </AppText>
  )
}

/**
 * The radius of `sold` equals the 8 of the cards' photos; with another value the dark layer would
 * not line up with their corners.
 */
const styles = StyleSheet.create({
  heart: { position: 'absolute' },
  body: { paddingTop: verticalScale(8) },
  faded: { opacity: 0.3 },
  sold: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.rgbaBlack(0.5),
  },
  soldIcon: { width: 18, height: 18, resizeMode: 'contain' },
  name: { flexShrink: 1 },
  variant: { lineHeight: normalizeFontSize(18) },
})
