import { useEffect, useEffectEvent, useRef } from 'react'

import { notePayment } from '#/data/openPayments'
import type { Id } from '#/data/records'
import { useBackButton } from '#/design/useBackButton'
import { goBack } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'

import { PATIENCE, settleOrFail, settlePayment } from '../shared/settle'

/**
 * The ways out of a lender's page. Each may be reported several times, and in several ways: the first one counts. The
 * marketplace is asked whatever the page has said, since a buyer may close it after having paid.
 */
export function useLenderPage(paymentId: Id) {
  const isOver = useRef(false)
  const isInFront = useIsInFront()

  async function finish() {
    if (isOver.current) return
    isOver.current = true
    await notePayment(paymentId, { word: 'paid' })
    await settleOrFail(paymentId)
  }

  async function leave() {
    // Who doesn't want to wait goes back at once. The payment stays on record.
    if (isOver.current) return goBack()
    isOver.current = true
    await notePayment(paymentId, { word: 'left' })
    const answer = await settlePayment(paymentId, { patience: PATIENCE })
    const isUnpaid = !answer || answer.status === 'refused'
    if (isUnpaid && isInFront()) goBack()
  }

  useBackButton(() => {
    void leave()
    return true
  })
  const leaveByLink = useEffectEvent(() => {
    if (!isOver.current) void settlePayment(paymentId)
  })
  useEffect(() => () => leaveByLink(), [])

  return { finish, leave }
}
