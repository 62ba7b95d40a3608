import type { ListingFee } from './drafts'
import type { Selling } from './selling'

const NOT_PAID = 'N/A'

/** What a device that is handed in says in place of its seller's wishes. Its price is told at the office. */
const TRADE_IN: Selling = {
  isBiddingProduct: false,
  sell_price: 100,
  bid_price: 100,
  score: 90,
  expiryAfterInDays: 100,
}

/** The listing as the server's form wants it. Some fields have one value only, and must be there. */
export function listingFields(selling: Selling, fee?: ListingFee) {
  const draft = selling.trade_in ? { ...selling, ...TRADE_IN } : selling
  return {
    category_id: draft.category_id,
    brand_id: draft.brand_id,
    model_id: draft.model?._id,
    color: '',
    varient_id: draft.capacity?.id,
    varient: draft.capacity?.varientEn,
    varient_ar: draft.capacity?.varientAr,
    body_cracks: 'no',
    sell_price: draft.sell_price,
    bid_price: draft.bid_price,
    description: draft.description,
    answer_to_questions: JSON.stringify(draft.answer_to_questions),
    pick_up_address: draft.pick_up_address,
    answer_to_questions_ar: JSON.stringify(draft.answer_to_questions_ar),
    score: draft.score,
    tempID: 1633591429999,
    expiryAfterInDays: draft.expiryAfterInDays,
    isListedBefore: draft.isListedBefore ?? 'no',
    sellerPromocodeId: draft.sellerPromocodeId,
    sellerDiscount: draft.sellerDiscount,
    current_price: draft.current_price,
    checkoutId: fee?.checkoutId ?? NOT_PAID,
    paymentId: fee?.paymentId ?? NOT_PAID,
    paymentNumber: fee?.paymentNumber ?? NOT_PAID,
    isNotificationEnabled: draft.isNotificationEnabled,
    start_bid: draft.sell_price,
    trade_in: draft.trade_in ?? false,
    condition_id: draft.conditionId,
    isBiddingProduct: draft.isBiddingProduct ?? false,
    presetConditionId: draft.condition_id === 'other' ? '' : draft.condition_id,
  }
}

/** All that a changed draft differs in. The fee isn't part of it, since it is the same for every try. */
export const contentOf = (draft: Selling) =>
  JSON.stringify([listingFields(draft), draft.answersId, draft.photos?.map(({ uri }) => uri)])
