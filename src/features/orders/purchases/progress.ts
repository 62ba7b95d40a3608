import { DISPLAY_STATUS, ORDER_STATUSES as S, PROGRESS_POSITION } from '#/constants/tables'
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
  statuses: readonly string[]
  text: TranslationKey & `${'progress' | 'issue'}${string}`
  message?: string
} & ({ stepsDone: number } | { isRefunded: boolean })

const STAGES: Stage[] = [
  {
    statuses: [S.NEW_ORDER, S.TO_CONFIRM_AVAILABILITY],
    text: 'progressAwaitingConfirmation',
    stepsDone: 0,
    message: DISPLAY_STATUS.AWAITING_CONFIRMATION,
  },
  {
    statuses: [S.CONFIRMED_LABEL_TO_BE_SENT, S.CONFIRM_ARRANGING_PICKUP],
    text: 'progressSellerConfirmed',
    stepsDone: 1,
    message: DISPLAY_STATUS.SELLER_CONFIRMED,
  },
  {
    statuses: [
      S.PICKED_UP,
      S.READY_TO_SHIP,
      S.AWAITING_SELLER_TO_SHIP,
      S.AWAITING_COURIER_PICKUP,
      S.CONFIRMED_AVAILIABILITY,
      S.BACKLOG_AWAITING_SELLER_TO_SHIP,
      S.BACKLOG_AWAITING_COURIER_TO_PICKUP,
    ],
    text: 'issueShippingLabel',
    stepsDone: 2,
    message: DISPLAY_STATUS.ISSUE_SHIPPING_LABEL,
  },
  {
    statuses: [S.IN_TRANSIT, S.BACKLOG_IN_TRANSIT],
    text: 'progressOrderShipped',
    stepsDone: 3,
    message: DISPLAY_STATUS.ORDER_SHIPPED,
  },
  {
    statuses: [S.ITEM_DELIVERED],
    text: 'progressDelivered',
    stepsDone: 4,
    message: DISPLAY_STATUS.DELIVERED,
  },
  {
    statuses: [
      S.DISPUTED,
      S.PAYOUT_TO_SELLER,
      S.TRANSFERRED,
      S.DELIVERED_VELMO_PRODUCT,
      S.BACKLOG_PAYOUT,
      S.RESTRICTED,
      S.RETURNED,
      S.INVALID_DISPUTE,
    ],
    text: 'progressDelivered',
    stepsDone: 4,
  },
  {
    statuses: [
      S.REFUND_TO_BUYER,
      S.VALID_DISPUTE,
      S.RETURN_IN_TRANSIT,
      S.BACKLOG_REFUND,
      S.CONFIRMED_UNAVAILABILTY,
      S.RETURN_LABEL_SENT,
      S.BUYER_WITHDRAW,
      S.REFUND_HOLD,
    ],
    text: 'progressRefundToBuyer',
    isRefunded: false,
    message: DISPLAY_STATUS.SELLER_DID_NOT_CONFIRM,
  },
  {
    statuses: [S.REFUNDED, S.DISPUTE_CLOSED_AND_RETURNED_TO_VELMO],
    text: 'progressRefunded',
    isRefunded: true,
    message: DISPLAY_STATUS.REFUNDED,
  },
]

/** What the buyer is shown of an order's status, which is compared as the server spells it. */
export function getProgressByStatus(status: string): OrderProgress {
  const stage = STAGES.find(({ statuses }) => statuses.includes(status))
  if (!stage) return { progress: [] }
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
