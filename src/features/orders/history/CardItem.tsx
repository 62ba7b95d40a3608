/*
 * Draws an order of the history as a card with a status strip, the product with its price, and a
 * foot that opens the details. The order comes from the list, but its current status is read
 * separately for each card. Strip and foot both depend on that status, so a card can change after
 * it first appears.
 */
import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { useMoney } from '#/app/helpers/money'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { isRefunded } from '#/data/orderStatus'
import type { Order } from '#/data/records'
import { AppText } from '#/design/AppText'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Separator } from '#/design/Separator'
import { APP_COLORS, COLORS, commonStyles, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { historyPrice } from './price'
import { StatusStrip } from './StatusStrip'
import { statusText } from '../details/statusText'
import { useOrderStatus } from '../shared/useOrderDetailsQuery'

/**
 * "bought" chooses the side whose words the strip uses, while "type" chooses the price, its
 * decimals and what the details are opened with. Neither is derived from the other, so the caller
 * has to pass a pair that agrees.
 */
type Props = {
  item: Order
  /** Its place in the list, from 0. */
  index: number
  bought: 'Yes' | 'No'
  type: 'bought' | 'sold'
}

/** An order that the user bought or sold. A disputed one is in the hands of the marketplace, and opens nothing. */
export function CardItem({ item, index, bought, type }: Props) {
  const money = useMoney()
  // The order number must be a string. The foot leaves out its first four characters and shows at
  // most the 16 after them; a shorter number just shows less.
  const { product, order_number } = item
  const model = product.model_id
  // Until there is a status, the order's own mark decides about the dispute. An order marked "Yes"
  // therefore starts without its foot, and gets it back when the status turns out to be
  // "payout-to-seller", for example.
  const { data: status, isLoading } = useOrderStatus(item._id)
  // The order remembers a dispute for good.
  const isDisputed = status ? status === 'disputed' : item.dispute === 'Yes'

  // The first match wins, so a pending payment is named even ahead of a dispute. While the status
  // loads, the strip keeps its bar and date but has no words, so "Bought" doesn't appear and then
  // change into a refund.
  function strip() {
    if (item.transaction_status === 'Pending')
      return { status: translate('processing'), color: COLORS.yellow }
    // It may have come to nothing.
    if (isLoading) return { status: '', color: COLORS.skyBlue }
    // Can also hold when loading has ended without a status, through the order's own mark.
    if (isDisputed) return { status: translate('disputed'), color: COLORS.red }
    const isBought = bought === 'Yes'
    // Needs a status that isn't empty. An order whose status couldn't be read falls through to
    // "Bought" or "Sold".
    if (status && isRefunded(status))
      return { status: statusText(status, isBought), color: APP_COLORS.darkgreey }
    return { status: translate(isBought ? 'Bought' : 'Sold'), color: COLORS.skyBlue }
  }

  // The code under the name is only the place in the list: index 0 reads "#CODENO1", and the same
  // order gets another code when it moves. Sold prices have no decimals, bought ones have two.
  return (
    <View testID="cardProduct" style={[styles.card, commonStyles.shadow]}>
      <StatusStrip {...strip()} date={dateText(item.updated_at, 'DD/MM/YYYY')} />
      <View style={styles.product}>
        <Photo
          testID="imgProduct"
          url={product.product_images[0]}
          caller={IMAGE_OPTIMIZATION.CALLER.MPP}
          contentFit="contain"
          style={styles.photo}
        />
        <View style={styles.texts}>
          <AppText testID="txtModelName" size={15} weight="semi_bold">
            {byLanguage(model.model_name, model.model_name_ar)}
          </AppText>
          <AppText testID="txtModelCode" size={12} color={PALETTE.grey_500}>
            {`#CODENO${index + 1}`}
          </AppText>
          <AppText testID="txtPrice" weight="bold" color={PALETTE.BRAND_COLOR}>
            {money(historyPrice(item, type), { precision: type === 'sold' ? 0 : 2 })}
          </AppText>
        </View>
      </View>
      {!isDisputed && (
        <>
          <Separator />
          <View style={styles.foot}>
            <AppText testID="txtOrderNumber" size={12} color={PALETTE.grey_500}>
              {order_number.slice(4, 20)}
            </AppText>
            <PressNativeTouchable
              testID="btnMoreDetails"
              onPress={() =>
                navigate('OrderSummaryDetails', { orderId: item._id, productId: product._id, type })
              }
              style={styles.link}
            >
              <AppText testID="txtMoreDetails" size={13} weight="medium" color={PALETTE.BRAND_COLOR}>
                {translate('moreDetails')}
              </AppText>
            </PressNativeTouchable>
          </View>
        </>
      )}
    </View>
  )
}

/**
 * The card has no bottom padding, since the link in the foot is at least 44 high. The foot's
 * margin of -8 takes back part of the card's gap above it. A disputed card has no foot and ends
 * with the small padding of the product row.
 */
const styles = StyleSheet.create({
  card: {
    gap: verticalScale(12),
    paddingTop: verticalScale(16),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.WHITE,
  },
  product: { flexDirection: 'row', gap: horizontalScale(12), paddingBottom: verticalScale(4) },
  photo: { width: horizontalScale(59), height: horizontalScale(54) },
  texts: { flex: 1, gap: verticalScale(2) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: -8 },
  link: { minHeight: 44, justifyContent: 'center' },
})
