import { languageOf, WEB_DOMAIN } from './http'
import { byId } from './lookup'
import type { Notification, Product, PushMessage } from './records'
import type { State } from './state'

const TEXTS: Record<Notification['type'], { en: string; ar: string }> = {
  Bidding: { en: 'You have a new bid', ar: 'لديك مزايدة جديدة' },
  BuyerBidAccepted: { en: 'Your bid was accepted', ar: 'تم قبول مزايدتك' },
  BuyerBidRejected: { en: 'Your bid was not accepted', ar: 'لم يتم قبول مزايدتك' },
  AskQuestion: { en: 'A buyer has a question', ar: 'لديك سؤال من مشترٍ' },
  AnswerQuestion: { en: 'The seller answered your question', ar: 'أجاب البائع عن سؤالك' },
  ProductExpired: { en: 'Your listing has expired', ar: 'انتهت مدة إعلانك' },
  BuyerPaymentCompleted: { en: 'Your device was sold', ar: 'تم بيع جهازك' },
}

/** Where a tap leads when the product's page is closed: by then it is sold or has expired. */
const PLACES: Partial<Record<Notification['type'], Partial<PushMessage['data']>>> = {
  BuyerBidAccepted: { type: `${WEB_DOMAIN}/MyPurchases`, id: 'purchases' },
  BuyerBidRejected: { type: `${WEB_DOMAIN}/MyPurchases`, id: 'bids' },
  ProductExpired: { type: `${WEB_DOMAIN}/MyProductsScreen` },
  BuyerPaymentCompleted: { type: `${WEB_DOMAIN}/seller`, id: 'sales' },
}

export function pushTo(state: State, userId: string | null, message: Omit<PushMessage, 'id' | 'userId'>) {
  const push = { id: state.pushes.length + 1, userId, ...message }
  state.pushes.push(push)
  return push
}

/** Writes a notification for a user and sends it to the user's devices. */
export function notify(
  state: State,
  userId: string,
  type: Notification['type'],
  product: Product,
  bidId: string | null = null,
) {
  const id = state.newId()
  state.notifications.unshift({
    id,
    userId,
    type,
    productId: product.id,
    bidId,
    at: state.now(),
    isRead: false,
  })
  const language = languageOf(state, userId)
  const model = state.models.find((m) => m.id === product.modelId)
  const name = (language === 'ar' ? model?.fullNameAr : model?.fullNameEn) ?? ''
  pushTo(state, userId, {
    notification: { title: TEXTS[type][language], body: name },
    // An old bid is only a promise: the product stays on sale until it is paid for on its page.
    data: { type: 'product', id: product.id, ...(!byId(product.oldBids, bidId) && PLACES[type]) },
  })
}
