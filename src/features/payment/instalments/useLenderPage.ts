import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

import { noteWord } from '#/data/openPayments'
import type { Id } from '#/data/records'
import { useBackButton } from '#/design/useBackButton'
import { closeWhere } from '#/navigation/navigate'

import { settlePayment } from '../shared/settle'

/**
 * The ways out of a lender's page. Each may be reported several times, and in several ways: the first one counts. The
 * marketplace is asked whatever the page has said, since a buyer may close it after having paid.
 */
export function useLenderPage(paymentId: Id) {
  const isOver = useRef(false)
  const { key } = useRoute()
  /** Closes this page, which a link may have covered meanwhile. */
  const close = () => closeWhere((route) => route.key === key)

  async function finish() {
    if (isOver.current) return
    isOver.current = true
    await noteWord(paymentId, 'paid')
    await settlePayment(paymentId)
    close()
  }

  async function leave() {
    // Who doesn't want to wait goes back at once. The payment stays on record.
    if (isOver.current) return close()
    isOver.current = true
    await noteWord(paymentId, 'left')
    await settlePayment(paymentId)
    close()
  }

  useBackButton(() => {
    void leave()
    return true
  })
  // A swipe back on an iPhone closes the page at once.
  const navigation = useNavigation()
  const followClosing = useEffectEvent(() => {
    if (!isOver.current) void leave()
  })
  useEffect(() => navigation.addListener('beforeRemove', () => followClosing()), [navigation])

  return { finish, leave }
}
