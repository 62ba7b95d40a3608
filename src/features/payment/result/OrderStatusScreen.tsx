import { useEffect } from 'react'

import { AppButton } from '#/design/AppButton'
import { useBackButton } from '#/design/useBackButton'
import type { ScreenProps } from '#/navigation/params'
import { askForReview } from '#/platform/storeReview'

import { ResultPage } from './ResultPage'
import { buttonsOf, lookOf } from './results'

const IDS = { picture: 'iconOrderStatus', title: 'txtPaymentStatus', message: 'txtOrderQuote' }

/** How the payment of an order or a bid has ended. */
export function OrderStatusScreen({ route: { params } }: ScreenProps<'OrderStatusScreen'>) {
  useEffect(() => void askForReview(), [])

  const buttons = buttonsOf(params)
  // The payment screen below would take another payment for what is paid already.
  useBackButton(() => {
    buttons[0]?.onPress()
    return true
  })

  return (
    <ResultPage
      testID="screenOrderStatus"
      ids={IDS}
      {...lookOf(params)}
      buttons={buttons.map((button) => (
        <AppButton key={button.testID} {...button} />
      ))}
    />
  )
}
