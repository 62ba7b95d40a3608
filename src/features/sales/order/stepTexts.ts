import type { ImageRequireSource } from 'react-native'

import { meaningOf } from '#/data/orderStatus'
import type { SoldOrderDetail } from '#/data/records'
import { Images } from '#/design/images'
import { saleStatusText } from '#/features/orders/shared/saleStatusText'
import type { PlainKey } from '#/i18n/keys'
import { translate } from '#/i18n/translate'

import type { Step } from './steps'

type Texts = {
  label: PlainKey
  pending: PlainKey
  done: PlainKey
  icon: ImageRequireSource
  workingIcon: ImageRequireSource
}

/** The labels' keys count from the second step on. */
export const STEP_TEXTS: Record<Step, Texts> = {
  availability: {
    label: 'orderDetailsScreen.stepConfirmProduct',
    pending: 'orderDetailsScreen.confirmProductAvailability',
    done: 'orderDetailsScreen.successProductAvailabilityStep',
    icon: Images.checkSquare,
    workingIcon: Images.checkSquare,
  },
  shipping: {
    label: 'orderDetailsScreen.stepOne',
    pending: 'orderDetailsScreen.ordernearestShipping',
    done: 'progressOrderShipped',
    icon: Images.shippingProduct,
    workingIcon: Images.shippingProductWhite,
  },
  transit: {
    label: 'orderDetailsScreen.stepTwo',
    pending: 'orderDetailsScreen.shippingTransit2',
    done: 'orderDetailsScreen.successSecondStep',
    icon: Images.transitOrder,
    workingIcon: Images.inTransitWhite,
  },
  delivery: {
    label: 'orderDetailsScreen.stepThree',
    pending: 'orderDetailsScreen.productDeliverdTBuyer',
    done: 'orderDetailsScreen.successThirdStep',
    icon: Images.delvicerdToBuyer,
    workingIcon: Images.orderDelviderSucces,
  },
  sale: {
    label: 'orderDetailsScreen.stepFour',
    pending: 'orderDetailsScreen.salesSuccess',
    done: 'orderDetailsScreen.successFourthStep',
    icon: Images.orderWalletIcon,
    workingIcon: Images.orderWalletIcon,
  },
}

/** The seller waits for the courier, and needs no label to bring the device to an office. */
export const isCourierComing = ({ statusName }: Pick<SoldOrderDetail, 'statusName'>) =>
  ['confirmed-arranging-pickup', 'awaiting-courier-to-pickup', 'backlog-awaiting-courier-to-pickup'].includes(
    statusName,
  )

type Work = {
  title: string
  message?: PlainKey
  /** What happens if the seller doesn't act, or in blue what comes next. */
  hint?: PlainKey
  isTimed?: boolean
}

const DAY = 24 * 3_600_000

/** What the seller reads while a step is under way. */
export function workOf(
  step: Step,
  { statusName, updatedAt }: Pick<SoldOrderDetail, 'statusName' | 'updatedAt'>,
): Work | undefined {
  const dispute = meaningOf(statusName)?.dispute
  // What comes next is open in a dispute, and unknown for a status that this version doesn't know.
  if (!dispute || dispute === 'raised') return { title: saleStatusText(statusName) }
  // Some texts speak of the next 24 hours, which begin with the order's last change.
  const isFirstDay = Date.now() - Date.parse(updatedAt) < DAY
  switch (step) {
    case 'availability':
      return {
        title: translate('orderDetailsScreen.confirmProductAvailability'),
        message: 'orderDetailsScreen.confirmProductInProgress',
        hint: 'orderDetailsScreen.confirmProductStepHint',
        isTimed: true,
      }
    case 'shipping':
      return isCourierComing({ statusName })
        ? {
            title: translate('orderDetailsScreen.awaitingProductPickup'),
            message: isFirstDay ? 'orderDetailsScreen.firstStepPickupInProgress' : undefined,
            hint: 'orderDetailsScreen.firstStepPickupHint',
            isTimed: true,
          }
        : {
            title: translate('orderDetailsScreen.ordernearestShipping'),
            message: 'orderDetailsScreen.firstStepInProgress',
            hint: 'orderDetailsScreen.firstSetpHint',
            isTimed: true,
          }
    case 'transit':
      return {
        title: translate('orderDetailsScreen.shippingTransit1'),
        message: statusName === 'Lost shipment' ? undefined : 'orderDetailsScreen.secondStepInProgress',
      }
    case 'delivery':
      return {
        title: saleStatusText(statusName),
        // After a dispute the buyer checks nothing any more.
        ...(dispute === 'open' && {
          message: isFirstDay ? 'orderDetailsScreen.thirdStepInProgress' : undefined,
          hint: 'orderDetailsScreen.thirdStepHint',
        }),
      }
    default:
      return undefined
  }
}

/** The texts are broken for a narrower place. */
export const flowing = (key: PlainKey) => translate(key).replaceAll('\n', ' ')
