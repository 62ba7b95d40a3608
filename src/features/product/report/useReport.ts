import { useState } from 'react'

import { SCREEN_STATES } from '#/constants/tables'
import { type ApiEnvelopeV2, outcomeOf, putAPI } from '#/data/http'
import type { Id } from '#/data/records'
import { V2 } from '#/data/url'

const { DEFAULT, LOADING, SUCCESS, ERROR } = SCREEN_STATES

type Report = { productId: Id | undefined; userId: Id | undefined; onComplete?: (isSent: boolean) => void }

/** State and submission of a report. */
export function useReport({ productId, userId, onComplete }: Report) {
  const [state, setState] = useState<keyof typeof SCREEN_STATES>(DEFAULT)
  const [reason, setReason] = useState('')

  async function reportListing() {
    if (!productId) return
    setState(LOADING)
    const isSent = await sendReport(productId, { reason, userId })
    setState(isSent ? SUCCESS : ERROR)
    onComplete?.(isSent)
  }

  /** A report that is under way isn't sent again. */
  const startOver = () => setState((current) => (current === LOADING ? LOADING : DEFAULT))

  return { state, reason, setReason, reportListing, startOver }
}

export type Reporting = ReturnType<typeof useReport>

async function sendReport(productId: Id, report: { reason: string; userId: Id | undefined }) {
  try {
    const url = `${V2}product/report/${encodeURIComponent(productId)}`
    return (
      outcomeOf(await putAPI<ApiEnvelopeV2>(url, report), ({ responseData }) => responseData) === 'success'
    )
  } catch {
    return false // the client has recorded why
  }
}
