/*
 * Shows the device of one order with its photo, names and date, and on request a row that leads to
 * the wallet. What it shows comes from the order itself; the listing behind it is read just to
 * decide whether to offer a link to the product's page. A trade-in, told by its statusName, skips
 * that read and has another caption before its date.
 */
import { useQuery } from '@tanstack/react-query'
import { Image, StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { formatDate } from '#/app/helpers/dates'
import { getVariants } from '#/app/helpers/products'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { readListing } from '#/data/listings'
import { TRADE_IN } from '#/data/sales'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { isUnavailable } from '#/features/product/shared/availability'
import { byLanguage } from '#/i18n/byLanguage'
import { joinTexts } from '#/i18n/joinTexts'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import type { SoldOrderRouteParams } from '#/navigation/params'

/**
 * The wallet row appears only when the flag is exactly true, so a caller that leaves it out gets
 * the card alone.
 */
type Props = { order: SoldOrderRouteParams['order'] & { shouldShowWallet?: boolean } }

/** The device of a sale or of a trade-in. */
export function OrderCardComponent({ order }: Props) {
  const isTradeIn = order.statusName === TRADE_IN
  // The first name joins the model in the title, and the second line repeats it with the rest: for
  // names A and B the title ends with A and the line below holds both. Without names that line is
  // left out.
  const names = getVariants(order)
  // An order without a product id gets '', which the query's enabled check below uses to skip the
  // read.
  const { product_id: id = '', createdAt } = order
  // Until the read succeeds, or when it is disabled, product is undefined, and isUnavailable
  // decides on that value whether the link shows.
  const { data: product } = useQuery({
    // The product's page closes when the sale is confirmed, and opens again when it is cancelled.
    queryKey: ['Sold Product', id, order.statusName],
    // The read itself uses the id alone. The status is in the key so that a new status gets a
    // cache entry of its own and the listing is read again, instead of the link following an
    // outdated answer.
    queryFn: () => readListing(id),
    enabled: !isTradeIn && id !== '',
  })
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {order.listingImages?.[0] && (
          <Photo url={order.listingImages[0]} caller={IMAGE_OPTIMIZATION.CALLER.MPP} style={styles.photo} />
        )}
        <View style={styles.words}>
          <AppText testID="txtProductName" size={16} weight="bold">
            {joinTexts([byLanguage(order.modelName, order.modelNameAr), names[0]])}
          </AppText>
          {names.length > 0 && (
            <AppText testID="txtProductAttributes" size={11} numberOfLines={2} color={PALETTE.grey_500}>
              {joinTexts(names, ', ')}
            </AppText>
          )}
          {!isUnavailable(product) && (
            <PressNativeTouchable
              accessibilityRole="link"
              onPress={() => navigate('ProductDetailsScreen', { id })}
              style={styles.link}
            >
              <AppText size={12} weight="medium" color={COLORS.primaryBlue} style={styles.linkText}>
                {translate('orderDetailsScreen.viewProductPage')}
              </AppText>
            </PressNativeTouchable>
          )}
          <View style={styles.date}>
            <Image source={Images.clockSold} />
            <AppText size={11} color={PALETTE.grey_500}>
              {`${translate(isTradeIn ? 'tradeIn.listedAt' : 'soldOrder.soldIn')} ${formatDate(createdAt)}`}
            </AppText>
          </View>
        </View>
      </View>
      {order.shouldShowWallet === true && <CreditInWallet />}
    </View>
  )
}

/**
 * Brings its own separator, so a card without this row doesn't end in a stray line. The text takes
 * the free width and pushes the button to the far end.
 */
const CreditInWallet = () => (
  <>
    <Separator />
    <View style={styles.wallet}>
      <Image source={Images.orderWalletIcon} />
      <AppText size={12} weight="medium" style={styles.words}>
        {translate('orderDetailsScreen.creditInWallet')}
      </AppText>
      <AppButton
        variant="plain"
        title={translate('orderDetailsScreen.goToWallet')}
        onPress={() => navigate('WalletDetail')}
        style={styles.button}
      />
    </View>
  </>
)

/**
 * The words style serves both the device's texts and the wallet row. In each, flex 1 makes the
 * text wrap within the space left by its neighbours. The link is at least 44 high for the finger,
 * and alignSelf keeps its touch area from stretching across the row.
 */
const styles = StyleSheet.create({
  card: { gap: verticalScale(12), padding: horizontalScale(16), backgroundColor: PALETTE.WHITE },
  row: { flexDirection: 'row', gap: horizontalScale(12) },
  photo: { width: 70, height: 75, borderRadius: 6 },
  words: { flex: 1, gap: 2 },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  linkText: { textDecorationLine: 'underline' },
  date: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  wallet: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  button: { width: 'auto', height: 44, paddingHorizontal: 8 },
})
