/*
 * Builds the message that goes with a stage of an order. getMessageByStatus looks the stage up in
 * MESSAGES and calls the function found there, which translates the texts and picks the images.
 * The result is plain data for OrderMessage to lay out, except that a line's button carries its
 * own onPress.
 */
import type { ImageSourcePropType } from 'react-native'

import type { BuyerStage } from '#/data/orderStatus'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

/**
 * Every part is optional, but the body also serves as the key of the line when it is shown, so
 * keep it distinct within a message.
 */
export type OrderMessageLine = {
  title?: string
  body?: string
  icon?: ImageSourcePropType
  button?: { title: string; icon: ImageSourcePropType; onPress: () => void }
  /** The closing line. */
  isFooter?: boolean
}

/** What the buyer can read about the stage of an order. */
export type OrderProgressMessage = {
  /**
   * With isAlert the banner's border turns from green to red.
   */
  banner?: { title: string; icon: ImageSourcePropType; isAlert: boolean }
  messageHeader?: string
  messageBody?: OrderMessageLine[]
  /** Opens the order. */
  link?: { title: string; isViewStyle: boolean }
}

/**
 * Shared by unavailable and refunding. The footer comes last because the lines are shown in the
 * order of this array.
 */
const refundLines = (): OrderMessageLine[] => [
  {
    body: translate('notconfirmBody.subHeaderOne.body'),
    button: {
      title: translate('notconfirmButton'),
      icon: Images.messageButtonProfile,
      onPress: () => navigate('ProfileScreen'),
    },
  },
  { body: translate('notconfirmBody.subHeaderTwo.body'), isFooter: true },
]

/**
 * The entries are functions rather than ready objects, so that the texts are translated at the
 * call and follow the language of that moment. The record is partial: closed, disputed and
 * refunded have no entry, and PurchaseCard then offers nothing to unfold. The compiler therefore
 * won't ask for a message when a stage is added.
 */
const MESSAGES: Partial<Record<BuyerStage, () => OrderProgressMessage>> = {
  awaitingConfirmation: () => ({
    banner: { title: translate('awaitingBanner'), icon: Images.iconBanner, isAlert: false },
    messageHeader: translate('awaitingHeader'),
    messageBody: [
      {
        title: translate('awaitingBody.subHeaderOne.title'),
        body: translate('awaitingBody.subHeaderOne.body'),
        icon: Images.iconStepOne,
      },
      {
        title: translate('awaitingBody.subHeaderTwo.title'),
        body: translate('awaitingBody.subHeaderTwo.body'),
        icon: Images.iconStepTwo,
      },
      {
        title: translate('awaitingBody.subHeaderThree.title'),
        body: translate('awaitingBody.subHeaderThree.body'),
        icon: Images.iconStepThree,
      },
    ],
  }),
  sellerConfirmed: () => ({
    messageHeader: translate('confirmedHeader'),
    messageBody: [
      { body: translate('confirmedBody.subHeaderOne.body'), icon: Images.iconStepOne },
      { body: translate('confirmedBody.subHeaderTwo.body'), icon: Images.iconStepTwo },
    ],
  }),
  labelIssued: () => ({
    messageHeader: translate('labelHeader'),
    messageBody: [{ body: translate('labelBody.subHeaderOne.body'), icon: Images.iconStepTwo }],
  }),
  shipped: () => ({
    banner: { title: translate('shippedBanner'), icon: Images.iconBannerStar, isAlert: false },
    messageHeader: translate('shippedHeader'),
    messageBody: [{ body: translate('shippedBody.subHeaderOne.body'), icon: Images.iconStepTwo }],
  }),
  // The link has no action here, as the card supplies it through onOpenOrder.
  delivered: () => ({
    banner: { title: translate('deliveredBanner'), icon: Images.iconBanner, isAlert: false },
    link: { title: translate('goToProductDetails'), isViewStyle: true },
  }),
  unavailable: () => ({
    banner: { title: translate('notconfirmBanner'), icon: Images.iconBannerRed, isAlert: true },
    messageBody: refundLines(),
  }),
  // The same lines as for unavailable, but without the banner, since a refund can have other
  // reasons than a seller who didn't confirm.
  refunding: () => ({ messageBody: refundLines() }),
}

/** Some stages have nothing more to say. */
export const getMessageByStatus = (stage: BuyerStage): OrderProgressMessage => MESSAGES[stage]?.() ?? {}
