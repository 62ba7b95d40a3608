import { parseBody } from 'hono/utils/body'

import { numberOf, Refusal, type Call } from './http'
import { byId } from './lookup'
import { findPromo, settingOf } from './money'
import { spendListingFee } from './payments'
import type { Category, Condition, GivenAnswer, Product, TradeIn } from './records'
import type { State } from './state'

const DAY = 24 * 3_600_000
const MOST_PHOTOS = 9
const USUAL_DAYS = 14

/** The app fills fields without a value with one of these. */
const NOT_GIVEN = ['undefined', 'null', 'N/A']

type Form = { text: (name: string) => string; photos: Blob[] }

async function readForm(request: Request): Promise<Form> {
  const fields = await parseBody(request, { all: true }).catch(() => {
    throw new Refusal('The listing could not be read.', 'تعذرت قراءة الإعلان.')
  })
  const photos = [fields.product_images ?? []].flat().map((photo) => {
    if (photo instanceof Blob && photo.size && photo.type.startsWith('image/')) return photo
    throw new Refusal('A photo could not be read.', 'تعذرت قراءة إحدى الصور.')
  })
  if (photos.length > MOST_PHOTOS) throw new Refusal('Add up to 9 photos.', 'أضف 9 صور كحد أقصى.')
  return {
    photos,
    text(name) {
      const value = fields[name]
      return typeof value === 'string' && !NOT_GIVEN.includes(value) ? value.trim() : ''
    },
  }
}

/** Keeps the photos of a listing and returns their paths. Each has a new one, since pictures are cached for good. */
function keepPhotos(state: State, photos: Blob[]) {
  return photos.map((photo) => {
    const path = `photos/listings/${state.newId()}.${photo.type === 'image/png' ? 'png' : 'jpg'}`
    state.uploads.set(path, photo)
    return path
  })
}

function deviceOf({ state }: Call, { text }: Form) {
  const category = byId(state.categories, text('category_id'))
  const model = byId(state.models, text('model_id'))
  const variant = byId(state.variants, text('varient_id'))
  if (!category || !variant || model?.id !== variant.modelId || model.categoryId !== category.id)
    throw new Refusal('Choose the device again.', 'اختر الجهاز مرة أخرى.')
  return { category, model, variant }
}

/**
 * Makes a listing or a trade-in of a draft. A repeat answers the same id, and changes what is there if it is newer. Tries
 * may arrive in any order.
 */
export async function postDraft(call: Call) {
  const { state, request } = call
  const form = await readForm(request)
  const { headers } = request
  const key = headers.get('draft-key')
  const draft = `${call.me().id} ${key}`
  const revision = Number(headers.get('draft-revision'))
  const held = key ? state.drafts.get(draft) : undefined
  const isGone = ['Sold', 'Reserved'].includes(byId(state.products, held?.id)?.saleStatus ?? '')
  if (held && (isGone || revision <= held.revision)) return held.id

  const id = held?.id ?? state.newId()
  if (form.text('trade_in') === 'true') saveTradeIn(call, form, id)
  else saveListing(call, form, id, state.responses.get(headers.get('answers-id') ?? ''))
  if (key) state.drafts.set(draft, { id, revision })
  return id
}

const withoutId = (tradeIns: TradeIn[], id: string) => tradeIns.filter((tradeIn) => tradeIn.id !== id)

function saveTradeIn(call: Call, form: Form, id: string) {
  const { state } = call
  const listing = byId(state.products, id)
  const { variant } = deviceOf(call, form)
  const [photo] = keepPhotos(state, form.photos)
  const tradeIn = { id, userId: call.me().id, variantId: variant.id, at: state.now(), photo }
  state.tradeIns = [tradeIn, ...withoutId(state.tradeIns, id)]
  if (listing) listing.saleStatus = 'Deleted'
}

/** The score decides on the condition, whatever the seller chose before answering. */
function conditionFor({ conditions }: State, category: Category, score: number): Condition | undefined {
  return conditions.find(
    ({ categoryId, scoreMin, scoreMax }) =>
      categoryId === category.id && score >= scoreMin && score <= scoreMax,
  )
}

/** A listing that waits for its review. */
function saveListing(call: Call, form: Form, id: string, responses: GivenAnswer[] = []) {
  const { state, country } = call
  const { text } = form
  const seller = call.me()
  const { category, model, variant } = deviceOf(call, form)
  const price = numberOf(text('sell_price'))
  const score = numberOf(text('score'))
  const description = text('description')
  if (!(price > 0)) throw new Refusal('Enter a price.', 'أدخل السعر.')
  if (!(score >= 0 && score <= 100)) throw new Refusal('Answer the questions first.', 'أجب عن الأسئلة أولاً.')
  if (!form.photos.length) throw new Refusal('Add a photo.', 'أضف صورة.')
  const held = byId(state.products, id)
  if (!held) payListingFee(call, form)

  const condition = conditionFor(state, category, score)
  const address = seller.addresses.at(-1)
  const listing: Product = {
    number: String(Math.max(...state.products.map(({ number }) => Number(number))) + 1),
    bids: [],
    oldBids: [],
    questions: [],
    ...held,
    id,
    country,
    sellerId: seller.id,
    source: seller.isMerchant ? 'merchant' : 'individual',
    categoryId: category.id,
    brandId: model.brandId,
    modelId: model.id,
    variantId: variant.id,
    conditionId: condition?.id ?? null,
    grade: condition?.grade === 'sealed' ? 'excellent' : (condition?.grade ?? null),
    score,
    responses,
    descriptionEn: description,
    descriptionAr: description,
    plate: null,
    saleMethod: text('isBiddingProduct') === 'true' ? 'bidding' : 'direct',
    price,
    priceBefore: null,
    isGreatDeal: false,
    tag: '',
    quantity: 1,
    sellerPromoCodeId: findPromo(state, 'Seller', text('sellerPromocodeId'))?.id ?? null,
    groupId: null,
    reviewStatus: 'Pending',
    rejectedReason: null,
    saleStatus: 'Available',
    listedAt: state.now(),
    expiresAt: state.now() + (numberOf(text('expiryAfterInDays')) || USUAL_DAYS) * DAY,
    cityEn: address?.cityEn ?? '',
    cityAr: address?.cityAr ?? '',
    photos: keepPhotos(state, form.photos),
    inspection: null,
  }
  if (held) Object.assign(held, listing)
  else state.products.unshift(listing)
  state.tradeIns = withoutId(state.tradeIns, id)
}

/** Uses up the fee that comes with a listing. Without one, a fee that the seller has left with us counts for any number. */
function payListingFee({ state, country, me }: Call, { text }: Form) {
  const { id, isKeySeller } = me()
  const fee = { id: text('paymentId'), number: text('paymentNumber'), checkoutId: text('checkoutId') }
  const isPaid = spendListingFee(state, id, fee)
  const held = state.securityFees.get(id)
  const isExempt = isKeySeller || held === 'OnHold' || held === 'Available'
  const isForAll =
    settingOf(state, country, 'apply_listing_fees') === true &&
    settingOf(state, country, 'repeat_unfulfillment_sf') !== true
  if (isForAll && !isPaid && !isExempt)
    throw new Refusal('Pay the listing fee first.', 'ادفع رسوم الإعلان أولاً.')
}
