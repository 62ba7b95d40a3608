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
  text: TranslationKey & (`${'progress' | 'issue'}${string}` | 'disputed')
  steps: (isDelivered: boolean) => OrderProgressStep[]
}

const STAGES: Record<BuyerStage, Stage> = {
  awaitingConfirmation: { text: 'progressAwaitingConfirmation', steps: () => shippingSteps(0) },
  sellerConfirmed: { text: 'progressSellerConfirmed', steps: () => shippingSteps(1) },
  labelIssued: { text: 'issueShippingLabel', steps: () => shippingSteps(2) },
  shipped: { text: 'progressOrderShipped', steps: () => shippingSteps(3) },
  delivered: { text: 'progressDelivered', steps: () => shippingSteps(4) },
  closed: { text: 'progressDelivered', steps: () => shippingSteps(4) },
  disputed: { text: 'disputed', steps: (isDelivered) => shippingSteps(isDelivered ? 4 : 3) },
  unavailable: { text: 'progressRefundToBuyer', steps: () => refusalSteps('progressRefund', 1) },
  refunding: { text: 'progressRefund', steps: (isDelivered) => refundSteps(isDelivered, 1) },
  refunded: { text: 'progressRefunded', steps: (isDelivered) => refundSteps(isDelivered, 2) },
}

/** What the buyer is shown of an order's status, which is compared as the server spells it. */
export function getProgressByStatus(status: string | undefined, isDelivered = false): OrderProgress {
  const stage = meaningOf(status)?.stage
  if (!stage) return { progress: [] }
  const { text, steps } = STAGES[stage]
  return { displayStatus: translate(text), progress: steps(isDelivered), message: getMessageByStatus(stage) }
}

/** The steps of a bid that is over: its amount is back. */
export const closedBidSteps = () => refusalSteps('progressRefundStatus', 2)

const DONE = '✓'
const { START, DEFAULT, END } = PROGRESS_POSITION

type StepLabel = TranslationKey & `${'progress' | 'seller'}${string}`

function stepsOf(labels: StepLabel[], done: number): OrderProgressStep[] {
  return labels.map((label, index) => ({
    progressStatus: translate(label),
    position: index === 0 ? START : index === labels.length - 1 ? END : DEFAULT,
    selected: index < done,
    statusValue: index < done ? DONE : String(index + 1),
    ...(done === 0 && index === 0 && { initial: true }),
  }))
}

const shippingSteps = (done: number) =>
  stepsOf(['sellerConfirmation', 'progressIssueLabel', 'progressShipping', 'progressDelivery'], done)

/** Without a delivery nobody knows what came before: the buyer may have withdrawn, or the seller was late. */
const refundSteps = (isDelivered: boolean, done: 1 | 2) =>
  isDelivered ? stepsOf(['progressDelivery', 'progressRefund'], done) : []

/** The seller has refused. */
const refusalSteps = (refund: StepLabel, done: number) =>
  stepsOf(['sellerConfirmation', refund], done).map((step, index) =>
    index === 0 ? { ...step, statusValue: 'X' } : step,
  )
