import { useQuery } from '@tanstack/react-query'

import type { Id } from '#/data/records'
import { salesQuery } from '#/data/sales'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { navigate } from '#/navigation/navigate'

import { saleStatusText } from '../shared/saleStatusText'

/** Leads a seller to the page of the sale, where the device is confirmed, or to all sales while that one is unknown. */
export function ConfirmAvailability({ orderId, status }: { orderId: Id; status: string }) {
  const { data: sales } = useQuery(salesQuery(useUser()?._id))
  const order = sales?.needActionOrder.find((sale) => sale.orderId === orderId)
  return (
    <AppButton
      testID="btnConfirmSale"
      title={saleStatusText(status)}
      onPress={() =>
        order
          ? navigate('SoldOrdersDetailsScreen', { order })
          : navigate('MyAllProductsScreen', { from: 'Sold' })
      }
    />
  )
}
