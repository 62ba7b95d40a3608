import { discountOf } from '#/app/helpers/prices'
import type { Order } from '#/data/records'
import { byLanguage } from '#/i18n/byLanguage'
import type { OrderStatusRouteParams } from '#/navigation/params'

/** How a paid order is told to customer engagement. */
export function checkoutProperties(
  order: Order,
  { orderId, paymentType, status }: OrderStatusRouteParams,
): Record<string, unknown> {
  const { product, promos } = order
  const { model_id: model, category_id: category } = product
  const properties = {
    'Product ID': product._id,
    'Model name': byLanguage(model.model_name, model.model_name_ar),
    'Order ID': orderId,
    'Buyer City': order.buyer_address.city,
    'Sell Price': product.sell_price,
    'Total Price': order.grand_total,
    'Payment Method': paymentType,
    'Payment Status': status,
    'Promo Code': promos.buyerPromocode?.code,
    'Promo Discount': promos.buyerPromocode && discountOf(promos.buyerPromocode, product.sell_price),
    'Category Viewed': byLanguage(category.category_name, category.category_name_ar),
  }
  return Object.fromEntries(
    Object.entries(properties).map(([name, value]) => [name, value === '' ? '-' : (value ?? '-')]),
  )
}
