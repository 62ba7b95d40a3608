import { useState } from 'react'

import { acceptBid } from '#/data/bids'
import { isRefusal } from '#/data/http'
import type { Id } from '#/data/records'
import { AppModal } from '#/design/AppModal'
import { showError } from '#/design/showError'
import { navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'

import { ConfirmationPopup } from './ConfirmationPopup'

type Props = {
  isVisible: boolean
  /** The device's name. */
  device: string
  bidId: Id
  amount: number
  /** What the seller receives. No bid can be accepted until it is known. */
  cut: number | undefined
  currency: string
  onClose: () => void
  /** The server has decided, for the bid or against it: in both cases the bids have changed. */
  onAnswer: () => void
}

/** Sells a product to a bidder once its seller has confirmed, and opens the sold order. */
export function AcceptBidSheet({ isVisible, device, bidId, amount, cut, currency, ...props }: Props) {
  const { onClose, onAnswer } = props
  const isInFront = useIsInFront()
  const [isLoading, setLoading] = useState(false)

  async function accept() {
    setLoading(true)
    const reply = await acceptBid(bidId)
    setLoading(false)
    if (!reply) return showError()

    onAnswer()
    onClose()
    if (isRefusal(reply)) return showError(reply.message)
    if (isInFront()) navigate('SoldOrdersDetailsScreen', { order: reply.order })
  }

  return (
    <AppModal
      isVisible={isVisible}
      // A bid that is being accepted can't be called back.
      closeModal={isLoading ? undefined : onClose}
      disableTouchOutsideToClose={false}
      showTopBorder={false}
      style={{ minHeight: '35%' }}
    >
      <ConfirmationPopup
        device={device}
        highestBid={amount}
        yourCalculationPrice={cut?.toFixed(2) ?? ''}
        currency={currency}
        isLoading={isLoading}
        acceptBid={accept}
        closePopup={onClose}
      />
    </AppModal>
  )
}
