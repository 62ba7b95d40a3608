import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { showAlert } from '#/platform/alert'

import { requestPostResponse, updateSelling } from '../actions'
import { type ApiEnvelopeV1, type ApiError, createFormDataWithImages, outcomeOf, postAPI } from '../http'
import { updateProductPrice } from '../listings'
import { endPayment } from '../openPayments'
import {
  endPost,
  findPosted,
  isUnknown,
  keepPost,
  mayArrive,
  notePosted,
  type OpenPost,
  readListed,
  readPosts,
  withdrawReplaced,
} from '../openPosts'
import type { Id, Product } from '../records'
import { asksForFee, NO_FEE, type Selling } from '../selling'
import { V1 } from '../url'
import type { WorkerApi } from './family'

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

async function send(draft: Selling) {
  const form = await createFormDataWithImages(draft.photos, 'product_images', listingFields(draft))
  return postAPI<Posted>(`${V1}product`, form, { 'content-type': 'multipart/form-data' })
}

/** What only a new post can change. The price has a request of its own, and the discount follows from it. */
function lastingPart({ photos, ...draft }: Selling) {
  const varying = { sell_price: 0, bid_price: 0, sellerDiscount: 0, isNotificationEnabled: false, ...NO_FEE }
  return JSON.stringify([listingFields({ ...draft, ...varying }), photos?.map(({ uri }) => uri)])
}

const newsOf = ({ isTradeIn, name }: OpenPost) =>
  translate(isTradeIn ? 'tradeInReceived' : 'listedAlready', { name })

/** For a seller who had given the listing up. */
export const tellListed = (post: OpenPost) =>
  showAlert(translate(post.isTradeIn ? 'tradeIn.requestSent' : 'preApprovedListing.title1'), newsOf(post), [
    { text: translate('ok') },
  ])

const refusal = (message: string): Posted => ({ code: 400, message })

/**
 * Posts a draft once, however often it is called, and whatever the seller changes in between. A post without an answer
 * may have been taken, or arrive later: until then it stays on record.
 */
export async function postOnce(draft: Selling, { dispatch, getState }: WorkerApi): Promise<Posted> {
  const remember = (changes: Selling) => void dispatch(updateSelling(changes))
  const {
    capacity,
    model,
    sentAs = {},
    trade_in: isTradeIn = false,
    isBiddingProduct: isBidding = false,
  } = draft
  const content = lastingPart(draft)

  async function succeed(post: OpenPost, product_id: Id): Promise<Posted> {
    await notePosted({ ...post, responses: draft.questionAnswers }, product_id)
    void withdrawReplaced()
    // A link may have led the seller to another listing during the upload.
    if (getState().params.selling.sentAs?.[post.id])
      remember({ ...NO_FEE, sentAs: undefined, product_id: post.isTradeIn ? undefined : product_id })
    return { code: 200, message: '', product_id }
  }

  for (const earlier of (await readPosts()).filter(isUnknown)) {
    const found = await findPosted(earlier)
    const sent = sentAs[earlier.id]
    if (found && sent === content) {
      if (found.listing && found.listing.sell_price !== draft.sell_price)
        await changePrice(found.listing, draft)
      return succeed(earlier, found.id)
    }
    const isSameDevice = earlier.variantId === capacity?.id
    // A listing, unlike a trade-in, can be deleted. That follows once this post is there.
    if (sent && isSameDevice && found?.listing?.sell_status === 'Available') continue
    if (found) {
      // The seller has begun anew, with the same device or another one.
      await notePosted(earlier, found.id)
      dispatch(requestPostResponse(found.id, earlier.responses))
      if (earlier.checkoutId === draft.checkoutId) remember(NO_FEE)
      if (earlier.isTradeIn && sent && !isTradeIn)
        return refusal(`${newsOf(earlier)} ${translate('sellInstead')}`)
      if (isSameDevice) return refusal(`${newsOf(earlier)} ${translate('listAnother')}`)
      tellListed(earlier)
    } else if (sent && isTradeIn && earlier.isTradeIn && mayArrive(earlier))
      return refusal(translate('tradeInOnItsWay'))
  }

  const post: OpenPost = {
    id: String(Date.now()),
    sentAt: Date.now(),
    repeats: Object.keys(sentAs),
    before: await readListed(isTradeIn),
    isTradeIn,
    name: byLanguage(model?.model_name, model?.model_name_ar) ?? '',
    variantId: capacity?.id,
    score: draft.score,
    price: draft.sell_price,
    isBidding,
    checkoutId: draft.checkoutId,
    responses: draft.questionAnswers,
  }
  await keepPost(post)
  remember({ sentAs: { ...sentAs, [post.id]: content } })

  const reply = await send(draft).catch((error: ApiError) => error)
  const hasFailed = reply instanceof Error
  const outcome = hasFailed ? 'noAnswer' : outcomeOf(reply, ({ product_id }) => product_id)
  if (!hasFailed && outcome === 'success') return succeed(post, reply.product_id!)
  // Also after a refusal: an earlier try that arrives late has used up the fee of this one.
  const posted = await findPosted(post).catch(() => undefined)
  if (posted) return succeed(post, posted.id)
  await (outcome === 'refusal' ? endPost(post.id) : keepPost({ ...post, sentAt: Date.now() }))
  if (hasFailed) throw reply
  if (draft.checkoutId && asksForFee(reply.message)) {
    await endPayment(draft.checkoutId)
    remember(NO_FEE)
  }
  return reply
}

const changePrice = (
  listing: Product,
  { sell_price = 0, bid_price = 0, isCategoryHavePriceRange }: Selling,
) =>
  updateProductPrice(
    { productId: listing._id, variant_id: listing.varient_id, isNullRange: isCategoryHavePriceRange },
    sell_price,
    bid_price,
  )
