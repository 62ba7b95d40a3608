import { DISPLAY_STATUS, PROGRESS_POSITION } from '#/constants/tables'
import { type BuyerStage, meaningOf } from '#/data/orderStatus'
import type { TranslationKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'

import { getMessageByStatus, type OrderProgressMessage } from './messages'
import type { OrderProgressStep } from '../shared/ProgressRow'

/** How the buyer sees the status of an order. */
export type OrderProgress = {
  /** Absent for a status that nobody knows, as is the message. */
  displayStatus?: string
  progress: OrderProgressStep[]
  /** Empty where there is nothing more to say. */
  message?: OrderProgressMessage
}

type Stage = {
  text: TranslationKey & `${'progress' | 'issue'}${string}`
  message?: string
} & ({ stepsDone: number } | { isRefunded: boolean })

const STAGES: Record<NonNullable<BuyerStage>, Stage> = {
  awaitingConfirmation: {
    text: 'progressAwaitingConfirmation',
    stepsDone: 0,
    message: DISPLAY_STATUS.AWAITING_CONFIRMATION,
  },
  sellerConfirmed: {
    text: 'progressSellerConfirmed',
    stepsDone: 1,
    message: DISPLAY_STATUS.SELLER_CONFIRMED,
  },
  labelIssued: { text: 'issueShippingLabel', stepsDone: 2, message: DISPLAY_STATUS.ISSUE_SHIPPING_LABEL },
  shipped: { text: 'progressOrderShipped', stepsDone: 3, message: DISPLAY_STATUS.ORDER_SHIPPED },
  delivered: { text: 'progressDelivered', stepsDone: 4, message: DISPLAY_STATUS.DELIVERED },
  closed: { text: 'progressDelivered', stepsDone: 4 },
  refunding: {
    text: 'progressRefundToBuyer',
    isRefunded: false,
    message: DISPLAY_STATUS.SELLER_DID_NOT_CONFIRM,
  },
  refunded: { text: 'progressRefunded', isRefunded: true, message: DISPLAY_STATUS.REFUNDED },
}

/** What the buyer is shown of an order's status, which is compared as the server spells it. */
export function getProgressByStatus(status: string): OrderProgress {
  const name = meaningOf(status)?.stage
  if (!name) return { progress: [] }
  const stage = STAGES[name]
  return {
    displayStatus: translate(stage.text),
    progress: 'stepsDone' in stage ? shippingSteps(stage.stepsDone) : refundSteps(stage.isRefunded),
    message: getMessageByStatus(stage.message),
  }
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
