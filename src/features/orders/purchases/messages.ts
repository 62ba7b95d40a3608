import type { ImageSourcePropType } from 'react-native'

import { DISPLAY_STATUS } from '#/constants/tables'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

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
  banner?: { title: string; icon: ImageSourcePropType; isAlert: boolean }
  messageHeader?: string
  messageBody?: OrderMessageLine[]
  /** Opens the order. */
  link?: { title: string; isViewStyle: boolean }
}

const MESSAGES: Partial<Record<string, () => OrderProgressMessage>> = {
  [DISPLAY_STATUS.AWAITING_CONFIRMATION]: () => ({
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
  [DISPLAY_STATUS.SELLER_CONFIRMED]: () => ({
    messageHeader: translate('confirmedHeader'),
    messageBody: [
      { body: translate('confirmedBody.subHeaderOne.body'), icon: Images.iconStepOne },
      { body: translate('confirmedBody.subHeaderTwo.body'), icon: Images.iconStepTwo },
    ],
  }),
  [DISPLAY_STATUS.ISSUE_SHIPPING_LABEL]: () => ({
    messageHeader: translate('labelHeader'),
    messageBody: [{ body: translate('labelBody.subHeaderOne.body'), icon: Images.iconStepTwo }],
  }),
  [DISPLAY_STATUS.ORDER_SHIPPED]: () => ({
    banner: { title: translate('shippedBanner'), icon: Images.iconBannerStar, isAlert: false },
    messageHeader: translate('shippedHeader'),
    messageBody: [{ body: translate('shippedBody.subHeaderOne.body'), icon: Images.iconStepTwo }],
  }),
  [DISPLAY_STATUS.DELIVERED]: () => ({
    banner: { title: translate('deliveredBanner'), icon: Images.iconBanner, isAlert: false },
    link: { title: translate('goToProductDetails'), isViewStyle: true },
  }),
  [DISPLAY_STATUS.SELLER_DID_NOT_CONFIRM]: () => ({
    banner: { title: translate('notconfirmBanner'), icon: Images.iconBannerRed, isAlert: true },
    messageBody: [
      {
        body: translate('notconfirmBody.subHeaderOne.body'),
        button: {
          title: translate('notconfirmButton'),
          icon: Images.messageButtonProfile,
          onPress: () => navigate('ProfileScreen'),
        },
      },
      { body: translate('notconfirmBody.subHeaderTwo.body'), isFooter: true },
    ],
  }),
}

/** Takes a value of `DISPLAY_STATUS`. Some stages have nothing more to say. */
export const getMessageByStatus = (status = ''): OrderProgressMessage => MESSAGES[status]?.() ?? {}
