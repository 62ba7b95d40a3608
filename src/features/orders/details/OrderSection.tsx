/*
 * Builds the card with an order's facts and its price, for either side of the sale. breakdownOf
 * computes the amounts from the detail and the order, and the rows below draw on that one result,
 * so the extra costs, the discount and the total belong together. A seller whose buyer is refunded
 * sees the device's price but no costs, discount or total. The invoices come last in every case.
 */
import { useMoney, usePlainMoney } from '#/app/helpers/money'
import type { Order, OrderDetail } from '#/data/records'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

import { breakdownOf } from './breakdown'
import { Card, CardTitle, Line } from './Card'
import { ExtraRows } from './ExtraRows'
import { LabelledValue } from './LabelledValue'
import { UserInvoices } from '../shared/UserInvoices'

type Props = {
  order: Order
  /** Until it has come, the amounts stay empty. */
  detail: OrderDetail | undefined
  /**
   * Decides more than labels: it goes into the breakdown, sets the sign and colour of the
   * discount, and picks which invoices are listed.
   */
  isBuyer: boolean
  /** The buyer's money goes back, and the seller earns nothing. */
  isRefunded: boolean
}

/** An order's date, number, price and invoices. */
export function OrderSection({ order, detail, isBuyer, isRefunded }: Props) {
  const money = useMoney()
  const plain = usePlainMoney()
  // Stays undefined until the detail has come. The rows read it with ?., so date and number can be
  // shown before the amounts. With a discount of 150 a buyer reads -150.00 in red, a seller 150.00
  // in green.
  const price = detail && breakdownOf(detail, order, isBuyer)

  return (
    <Card testID="sectionOrderDetails">
      <CardTitle
        icon={Images.IconFile}
        title={translate(isBuyer ? 'summaryOrderDetailsBought' : 'summaryOrderDetailsSold')}
      />
      <Line />
      <LabelledValue
        name="OrderDate"
        label={translate('date')}
        value={dateText(order.updated_at, 'DD MMM YYYY', 'en')}
      />
      <LabelledValue name="OrderNumber" label={translate('orderNumber')} value={order.order_number} />
      <PromoRow promos={order.promos} isBuyer={isBuyer} />
      <LabelledValue name="DevicePrice" label={translate('devicePrice')} value={plain(price?.devicePrice)} />
      {(isBuyer || !isRefunded) && (
        <>
          <ExtraRows order={order} price={price} isBuyer={isBuyer} />
          <Line />
          {!!price?.discount && (
            <LabelledValue
              label={translate('orderDiscountCode')}
              // A seller's code takes something off the fee, so the seller receives more.
              value={money(isBuyer ? -price.discount : price.discount)}
              color={isBuyer ? RED_INK : GREEN_INK}
            />
          )}
          <LabelledValue
            isStrong
            name="OrderTotal"
            label={translate(totalLabel(isBuyer, !!price?.discount))}
            value={isBuyer ? money(price?.total) : plain(price?.total)}
            color={GREEN_INK}
          />
        </>
      )}
      <Line />
      <UserInvoices orderId={order._id} type={isBuyer ? 'bought' : 'sold'} />
    </Card>
  )
}

function totalLabel(isBuyer: boolean, isReduced: boolean) {
  // A seller's total is named as the seller's share, whether or not a code was used.
  if (!isBuyer) return 'yourCut'
  // The label that mentions the discount is used in right-to-left layouts alone; elsewhere a
  // reduced total keeps the plain label.
  return isReduced && isRTL ? 'totalAfterDiscount' : 'total'
}

/** An order may hold a promo code's id alone, which says nothing to people. */
function PromoRow({ promos, isBuyer }: Pick<Order, 'promos'> & { isBuyer: boolean }) {
  // Each side sees its own code; the other side's code does not appear.
  const code = isBuyer ? promos.buyerPromocode?.code : promos.sellerPromocode?.code
  const id = isBuyer ? promos.buyerPromocodeId : promos.sellerPromocodeId
  // With neither code nor id the row is left out. An id without a code still shows that a promo
  // was used, with a check mark as its value.
  if (!code && !id) return null
  return (
    <LabelledValue label={translate(isBuyer ? 'buyerPromoUsed' : 'sellerPromoUsed')} value={code || '✓'} />
  )
}
