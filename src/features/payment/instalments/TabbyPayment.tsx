import type { ScreenProps } from '#/navigation/params'

import { CheckoutPage } from './CheckoutPage'
import { useLenderPage } from './useLenderPage'

/** The buyer pays a purchase or a bid on Tabby's page. */
export function TabbyPayment({ route: { params } }: ScreenProps<'TabbyPayment'>) {
  const { finish, leave } = useLenderPage(params.isActiveBid ? params.TabbyRes.id : params.TabbyRes.paymentId)

  function parseMessage(message: string) {
    if (message === 'close' || message === 'rejected') void leave()
    if (message === 'authorized') void finish()
  }

  return (
    <CheckoutPage
      testID="screenTabby"
      title="Tabby"
      productId={params.productId}
      uri={params.isActiveBid ? params.TabbyRes.checkoutURL : params.TabbyRes.paymentUrl}
      onMessage={parseMessage}
    />
  )
}
