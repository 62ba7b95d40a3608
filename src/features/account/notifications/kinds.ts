import type { UserNotification } from '#/data/records'
import { Images } from '#/design/images'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

type Kind = { title: string; image: number; action: string; open: () => void }

/** What a notification says and where it leads; undefined for a kind that this version doesn't know. */
export function kindOf({ activityType, productData }: UserNotification, currency: string): Kind | undefined {
  if (!productData) return undefined
  const { modelName, bidValue, productId: id } = productData
  const words = (...parts: (string | number)[]) => parts.join(' ')
  const openListings = () => navigate('MyProductsScreen', { id })
  const openBids = () => navigate('MyPurchases')
  const openProduct = () => navigate('ProductDetailsScreen', { id })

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
        action: translate('compeleteYourPayment'),
        open: openBids,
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
