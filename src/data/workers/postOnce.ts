import {
  type ApiEnvelopeV1,
  type ApiEnvelopeV2,
  type ApiError,
  createFormDataWithImages,
  getAPI,
  outcomeOf,
  postAPI,
  resultOf,
} from '../http'
import { updateProductPrice } from '../listings'
import { endPayment, notePayment, readPayments } from '../openPayments'
import type { ListingPages } from '../params'
import type { Id, TradeIn } from '../records'
import type { Selling } from '../selling'
import { V1, V2 } from '../url'

const NOT_PAID = 'N/A'

/** The listing as the server's form wants it. Some fields have one value only, and must be there. */
const listingFields = (draft: Selling) => ({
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
  checkoutId: draft.checkoutId ?? NOT_PAID,
  paymentId: draft.paymentId ?? NOT_PAID,
  paymentNumber: draft.paymentNumber ?? NOT_PAID,
  isNotificationEnabled: draft.isNotificationEnabled,
  start_bid: draft.sell_price,
  trade_in: draft.trade_in ?? false,
  condition_id: draft.conditionId,
  isBiddingProduct: draft.isBiddingProduct ?? false,
  presetConditionId: draft.condition_id === 'other' ? '' : draft.condition_id,
})

type Posted = ApiEnvelopeV1<{ product_id: Id }>

async function post(draft: Selling) {
  const form = await createFormDataWithImages(draft.photos, 'product_images', listingFields(draft))
  return postAPI<Posted>(`${V1}product`, form, { 'content-type': 'multipart/form-data' })
}

type Entry = { id: Id; variantId: Id; price?: number; isBidding?: boolean }

/** What the seller has posted already. The server keeps trade-ins apart, and without a price. */
const READ = {
  async listings(): Promise<Entry[]> {
    const call = getAPI<ApiEnvelopeV2<ListingPages>>(`${V2}user/my-sell-products?page=1&size=50`)
    const listings = await resultOf(call, ({ responseData }) => responseData?.productList)
    return listings.map((listing) => ({
      id: listing._id,
      variantId: listing.varient_id._id,
      price: listing.sell_price,
      isBidding: listing.isBiddingProduct,
    }))
  },
  async tradeIns(): Promise<Entry[]> {
    const call = getAPI<ApiEnvelopeV2<{ items: TradeIn[] }>>(`${V2}tradein/my-trade-ins?offset=0&limit=100`)
    const items = await resultOf(call, ({ responseData }) => responseData?.items)
    return items.map(({ id, varient_id: variantId }) => ({ id, variantId }))
  },
}

/**
 * Posts a draft once, however often it is called. A post without an answer may have been taken: a listing of the same
 * variant that wasn't there before the first try, and has the price of a try, is this one. `remember` keeps in the draft
 * what was there, and the prices tried.
 */
export async function postOnce(draft: Selling, remember: (changes: Selling) => void): Promise<Posted> {
  const list = draft.trade_in ? 'tradeIns' : 'listings'
  const known = draft.postedBefore?.[list]
  const before = known ?? (await READ[list]()).map(({ id }) => id)
  const { sell_price = 0, bid_price = 0, capacity, isBiddingProduct = false } = draft
  const prices = [...(draft.postedBefore?.prices ?? []), sell_price]

  async function findPosted(): Promise<Posted | undefined> {
    const posted = (await READ[list]()).find(
      ({ id, variantId, price, isBidding = isBiddingProduct }) =>
        !before.includes(id) &&
        variantId === capacity?.id &&
        isBidding === isBiddingProduct &&
        (price === undefined || prices.includes(price)),
    )
    // The seller has changed the price since that try.
    if (posted?.price !== undefined && posted.price !== sell_price) {
      const listing = {
        productId: posted.id,
        variant_id: posted.variantId,
        isNullRange: draft.isCategoryHavePriceRange,
      }
      await updateProductPrice(listing, sell_price, bid_price)
    }
    return posted && { code: 200, message: '', product_id: posted.id }
  }

  const earlier = known && (await findPosted())
  if (earlier) return earlier
  remember({ postedBefore: { ...draft.postedBefore, [list]: before, prices } })
  const { checkoutId = '' } = draft
  const isFeeDoubtful = !known && (await readPayments()).some(({ id, isSent }) => id === checkoutId && isSent)
  await notePayment(checkoutId, { isSent: true })

  const reply = await post(draft).catch((error: ApiError) => error)
  const hasFailed = reply instanceof Error
  if (!hasFailed && outcomeOf(reply, ({ product_id }) => product_id) === 'success') return reply
  // Also after a refusal: an earlier try that arrives late has used up the fee of this one.
  const posted = await findPosted().catch(() => undefined)
  if (posted) return posted
  if (hasFailed) throw reply
  if (isFeeDoubtful) forgetFee(draft, remember)
  else await notePayment(checkoutId, { isSent: false })
  return reply
}

/** A post has used up the fee that the draft names. The next listing needs one of its own. */
export function forgetFee({ checkoutId }: Selling, remember: (changes: Selling) => void) {
  if (!checkoutId) return
  void endPayment(checkoutId)
  remember({ checkoutId: undefined, paymentId: undefined, paymentNumber: undefined })
}
