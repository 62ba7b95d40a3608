import { PROGRESS_POSITION } from '#/constants/tables'
import { type BuyerStage, meaningOf } from '#/data/orderStatus'
import type { TranslationKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'

import { getMessageByStatus, type OrderProgressMessage } from './messages'
import type { OrderProgressStep } from './ProgressRow'

/** How the buyer sees the status of an order. */
type OrderProgress = {
  /** Absent for a status that nobody knows, as is the message. */
  displayStatus?: string
  progress: OrderProgressStep[]
  /** Empty where there is nothing more to say. */
  message?: OrderProgressMessage
}

type Stage = {
  text: TranslationKey & `${'progress' | 'issue'}${string}`
  steps: () => OrderProgressStep[]
}

const STAGES: Record<BuyerStage, Stage> = {
  awaitingConfirmation: { text: 'progressAwaitingConfirmation', steps: () => shippingSteps(0) },
  sellerConfirmed: { text: 'progressSellerConfirmed', steps: () => shippingSteps(1) },
  labelIssued: { text: 'issueShippingLabel', steps: () => shippingSteps(2) },
  shipped: { text: 'progressOrderShipped', steps: () => shippingSteps(3) },
  delivered: { text: 'progressDelivered', steps: () => shippingSteps(4) },
  closed: { text: 'progressDelivered', steps: () => shippingSteps(4) },
  refunding: { text: 'progressRefundToBuyer', steps: () => refundSteps(false) },
  returning: { text: 'progressRefund', steps: returnSteps },
  refunded: { text: 'progressRefunded', steps: () => refundSteps(true) },
}

/** What the buyer is shown of an order's status, which is compared as the server spells it. */
export function getProgressByStatus(status: string | undefined, isDelivered = false): OrderProgress {
  const named = meaningOf(status)?.stage
  if (!named) return { progress: [] }
  // A device that has arrived was confirmed and shipped by its seller, whatever it is refunded for.
  const stage = named === 'refunding' && isDelivered ? 'returning' : named
  const { text, steps } = STAGES[stage]
  return { displayStatus: translate(text), progress: steps(), message: getMessageByStatus(stage) }
}

/** The steps of a bid that is over: its amount is back. */
export const closedBidSteps = () => refundSteps(true, 'progressRefundStatus')

const DONE = '✓'
const { START, DEFAULT, END } = PROGRESS_POSITION

function shippingSteps(done: number): OrderProgressStep[] {
  const labels = ['sellerConfirmation', 'progressIssueLabel', 'progressShipping', 'progressDelivery'] as const
  return labels.map((label, index) => ({
    progressStatus: translate(label),
    position: index === 0 ? START : index === labels.length - 1 ? END : DEFAULT,
    selected: index < done,
    statusValue: index < done ? DONE : String(index + 1),
    ...(done === 0 && index === 0 && { initial: true }),
  }))
}

const refundSteps = (
  isRefunded: boolean,
  label: 'progressRefund' | 'progressRefundStatus' = 'progressRefund',
): OrderProgressStep[] => [
  { progressStatus: translate('sellerConfirmation'), position: START, selected: true, statusValue: 'X' },
  {
    progressStatus: translate(label),
    position: END,
    selected: isRefunded,
    statusValue: isRefunded ? DONE : '2',
  },
]

function returnSteps(): OrderProgressStep[] {
  return [
    { progressStatus: translate('progressDelivery'), position: START, selected: true, statusValue: DONE },
    { progressStatus: translate('progressRefund'), position: END, selected: false, statusValue: '2' },
  ]
}
