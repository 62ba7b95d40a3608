import { parseBody } from 'hono/utils/body'

import { numberOf, Refusal, type Call } from './http'
import { byId } from './lookup'
import { findPromo, settingOf } from './money'
import { spendListingFee } from './payments'
import type { Category, Condition, Product, TradeIn } from './records'
import type { State } from './state'

const DAY = 24 * 3_600_000
const MOST_PHOTOS = 9
const USUAL_DAYS = 14

/** The app fills fields without a value with one of these. */
const NOT_GIVEN = ['undefined', 'null', 'N/A']

type Form = { text: (name: string) => string; photos: Blob[] }

export async function readForm(request: Request): Promise<Form> {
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

/** Keeps the photos of a listing and returns their paths. */
function keepPhotos(state: State, listingId: string, photos: Blob[]) {
  return photos.map((photo, index) => {
    const path = `photos/listings/${listingId}-${index + 1}.${photo.type === 'image/png' ? 'png' : 'jpg'}`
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

export function createTradeIn(call: Call, form: Form): TradeIn {
  const { state } = call
  const { variant } = deviceOf(call, form)
  const id = state.newId()
  const [photo] = keepPhotos(state, id, form.photos)
  const tradeIn = { id, userId: call.me().id, variantId: variant.id, at: state.now(), photo }
  state.tradeIns.unshift(tradeIn)
  return tradeIn
}

/** The score decides on the condition, whatever the seller chose before answering. */
function conditionFor({ conditions }: State, category: Category, score: number): Condition | undefined {
  return conditions.find(
    ({ categoryId, scoreMin, scoreMax }) =>
      categoryId === category.id && score >= scoreMin && score <= scoreMax,
  )
}

/** A listing that waits for its review. */
export function createListing(call: Call, form: Form): Product {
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
  payListingFee(call, form)

  const id = state.newId()
  const condition = conditionFor(state, category, score)
  const address = seller.addresses.at(-1)
  const listing: Product = {
    id,
    number: String(Math.max(...state.products.map(({ number }) => Number(number))) + 1),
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
    responses: [],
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
    photos: keepPhotos(state, id, form.photos),
    bids: [],
    oldBids: [],
    questions: [],
    inspection: null,
  }
  state.products.unshift(listing)
  return listing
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
