import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import type { Order, UserNotification } from '#/data/records'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

export type Kind = { title: string; image: number; action: string; open: () => void }

/**
 * What a notification says and where it leads; undefined for a kind that this version doesn't know. `bought` holds
 * the user's orders, once they have been read.
 */
export function kindOf(
  { activityType, productData }: UserNotification,
  currency: string,
  bought?: readonly Order[],
): Kind | undefined {
  if (!productData) return undefined
  const { modelName, bidValue, productId: id } = productData
  const words = (...parts: (string | number)[]) => parts.join(' ')
  const openListings = () => navigate('MyProductsScreen', { id, screen: 'MySalesScreen' })
  const openBids = () => navigate('MyPurchases', { open: 'bids' })
  const openProduct = () => navigate('ProductDetailsScreen', { id })

  /** Most bids are paid before they are accepted. One without an order waits for its payment on the product's page. */
  function nextStep() {
    const order = bought?.findLast(({ product, buy_amount }) => product._id === id && buy_amount === bidValue)
    if (!order)
      return { action: translate(bought ? 'compeleteYourPayment' : 'viewDetails'), open: openProduct }
    const params = { orderId: order._id, productId: id, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM }
    return { action: translate('myOrderDetails'), open: () => navigate('OrderSummaryDetails', params) }
  }

  switch (activityType) {
    case 'Bidding':
      return {
        title: words(
          translate('buyerMakeBidInYourProduct'),
          modelName,
          translate('withPrice'),
          bidValue,
          currency,
        ),
        image: Images.activeMyBidsIcon,
        action: translate('acceptOrRejectBid'),
        open: openListings,
      }
    case 'BuyerBidAccepted':
      return {
        title: words(translate('yourBidAccepted'), modelName, translate('withPrice'), bidValue, currency),
        image: Images.checkcircleIcon,
        ...nextStep(),
      }
    case 'BuyerBidRejected':
      return {
        title: words(
          translate('yourBid'),
          modelName,
          translate('withPrice'),
          bidValue,
          currency,
          translate('notAcceptable'),
        ),
        image: Images.activeMyBidsIcon,
        action: translate('enterHigherBid'),
        open: openBids,
      }
    case 'AskQuestion':
      return {
        title: words(translate('buyerAskQuestionInYourProduct'), modelName),
        image: Images.activeHelpIcon,
        action: translate('answerQuestion'),
        open: openProduct,
      }
    case 'AnswerQuestion':
      return {
        title: words(translate('buyerMake'), modelName, translate('answerOnYourQuestion')),
        image: Images.activeHelpIcon,
        action: translate('viewAnswer'),
        open: openProduct,
      }
    case 'ProductExpired':
      return {
        title: words(translate('yourProductTime'), modelName, translate('expired')),
        image: Images.renewIcon,
        action: translate('renewProduct'),
        open: openListings,
      }
    case 'BuyerPaymentCompleted':
      return {
        title: words(translate('buyerPaymentCompleted'), modelName, translate('teamWillContactYou')),
        image: Images.activeMyBidsIcon,
        action: translate('myOrderDetails'),
        open: () => navigate('MyOrdersScreen', { id }),
      }
    default:
      return undefined
  }
}
