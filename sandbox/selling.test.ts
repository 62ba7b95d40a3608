/** @jest-environment node */
import sharp from 'sharp'

import type { AnsweredQuestion, Listing, ProductCard } from '#/data/records'

import { createMarketplace, type Marketplace } from './app'
import { clientOf } from './client'
import { askProvider, hearProvider, openPayment } from './payments'
import type { Product } from './records'

const SELLER = '0500000001'
const BUYER = '0500000011'

/** The id of an answer, option or question by its English text, in the questionnaire for phones. */
function idOf({ state }: Marketplace, text: string): string {
  const questions = state.questionnaires[0]?.questions ?? []
  const answers = questions.flatMap((question) => question.answers ?? [])
  const named = [...answers.flatMap(({ options }) => options), ...questions.flatMap((q) => q.choices ?? [])]
  const id =
    questions.find(({ textEn }) => textEn === text)?.id ?? named.find(({ nameEn }) => nameEn === text)?.id
  if (!id) throw new Error(`No "${text}"`)
  return id
}

/** The app asks for all defects under the first question about them, four options to a page. */
function defects(marketplace: Marketplace, pages: string[][]) {
  const question_id = idOf(marketplace, 'Does the screen have any defects?')
  const questions = marketplace.state.questionnaires[0]?.questions ?? []
  const answer_id = questions.find(({ id }) => id === question_id)?.answers?.[0]?.id
  return pages.map((texts) => ({
    question_id,
    answer_ids: [{ answer_id, sub_choices: texts.map((text) => idOf(marketplace, text)) }],
  }))
}

async function photo() {
  const image = sharp({ create: { width: 900, height: 600, channels: 3, background: '#888' } })
  return new Blob([new Uint8Array(await image.jpeg().toBuffer())], { type: 'image/jpeg' })
}

async function postListing(
  marketplace: Marketplace,
  fields: Record<string, string | Blob> = {},
  headers: Record<string, string> = {},
) {
  const { state } = marketplace
  const variant = state.variants[0]
  const model = state.models.find(({ id }) => id === variant?.modelId)
  const form = new FormData()
  const given = {
    product_images: await photo(),
    category_id: model?.categoryId ?? '',
    model_id: model?.id ?? '',
    varient_id: variant?.id ?? '',
    sell_price: '3600',
    description: 'undefined',
    score: '94',
    expiryAfterInDays: '14',
    isBiddingProduct: 'false',
    trade_in: 'false',
    sellerPromocodeId: 'N/A',
    ...fields,
  }
  for (const [name, value] of Object.entries(given)) form.append(name, value)
  return clientOf(marketplace, SELLER, headers).post('v1 product', form)
}

describe('the questions', () => {
  it('give a score, and each defect goes back to its own question', async () => {
    const marketplace = createMarketplace()
    const seller = clientOf(marketplace, SELLER)
    const responses = [
      ...defects(marketplace, [['Light scratches on the screen'], ['Light scratches on the body']]),
      null,
      {
        question_id: idOf(marketplace, 'Battery health (%)'),
        choices: [{ id: idOf(marketplace, '90'), value: '90' }],
      },
    ]
    const { responseData } = await seller.post('v2 response', { responses })
    expect(responseData.score).toBe(100 - 3 - 2 - 1)

    const stored = await seller.get(`v2 response/get-full-response/${responseData._id}`)
    const shown = stored.responseData.returnedResponseArr.map(
      ({ question_en, answers, choices }: AnsweredQuestion) => [
        question_en,
        ...[...choices, ...answers.flatMap(({ sub_choices }) => sub_choices)].map(
          ({ option_en }) => option_en,
        ),
      ],
    )
    expect(shown).toEqual([
      ['Does the screen have any defects?', 'Light scratches on the screen'],
      ['Battery health (%)', '90'],
      ['Does the body have any defects?', 'Light scratches on the body'],
    ])
  })

  it('refuse a device that is too worn', async () => {
    const marketplace = createMarketplace()
    const responses = defects(marketplace, [['Cracked screen', 'Cracked back']])
    const reply = await clientOf(marketplace, SELLER).post('v2 response', { responses })
    expect(reply).toEqual({
      status: 'fail',
      code: 400,
      message: 'Failed to list extensively used products',
    })
  })
})

it('brings a posted listing to its buyers after the review', async () => {
  const marketplace = createMarketplace()
  const [seller, buyer] = [clientOf(marketplace, SELLER), clientOf(marketplace, BUYER)]
  const { product_id } = await postListing(marketplace)
  const publicIds = async () => {
    const { responseData } = await buyer.get(`v2 product/user/${seller.id}?page=1&size=50`)
    return responseData.activeListings.map(({ productId }: ProductCard) => productId)
  }
  const [listing] = (await seller.get('v2 user/my-sell-products?page=1')).responseData.productList
  expect(listing).toMatchObject({ _id: product_id, productCurrentStatus: 'Pending', sell_price: 3600 })
  expect(await publicIds()).not.toContain(product_id)

  await seller.post('v2 response', { responses: defects(marketplace, [['Cracked back']]), product_id })
  await seller.post('root controls/listing', { productId: product_id })
  expect(await publicIds()).toContain(product_id)
  const answers = (await buyer.get(`v2 response/filter/${product_id}`)).responseData
  expect(answers.at(-1).answers[0].sub_choices).toMatchObject([{ option_en: 'Cracked back' }])

  const { result } = (await buyer.get(`v2 product/${product_id}/preview`)).responseData
  expect(result).toMatchObject({ grade: 'Good condition', score: 94, description: '' })
  const own = (await seller.get(`v2 product/${product_id}/preview`)).responseData.result
  const [model] = marketplace.state.models
  const payout = await seller.get(
    `v2 product/calculate/${model?.number}/${result.varient_id}/3600?promoCodeId=&grade=goodCondition&condition=`,
  )
  expect(own.grandTotal).toBe(payout.responseData)

  const [picture] = result.product_images
  for (const [address, width] of [
    [picture, 900],
    [`http://localhost/img/${picture}?p=mpp_mobile_small`, 400],
    [`http://localhost/img/${picture}?p=spp_mobile_mobiles`, 900],
  ] as const) {
    const reply = await marketplace.fetch(new Request(address))
    expect(await sharp(await reply.arrayBuffer()).metadata()).toMatchObject({ width, format: 'jpeg' })
  }
})

it.each([
  ['no price', { sell_price: 'undefined' }, 'Enter a price.'],
  ['a photo that arrives as text', { product_images: '[object Object]' }, 'A photo could not be read.'],
  ['a device of another category', { category_id: 'nonsense' }, 'Choose the device again.'],
])('refuses a listing with %s', async (_, fields, message) => {
  const marketplace = createMarketplace()
  const before = marketplace.state.products.length
  expect(await postListing(marketplace, fields)).toEqual({ code: 400, message })
  expect(marketplace.state.products).toHaveLength(before)
})

it('takes a listing fee once, and nothing while it is held', async () => {
  const marketplace = createMarketplace()
  const { state } = marketplace
  const { id: userId } = clientOf(marketplace, SELLER)
  for (const setting of state.settings.SA) if (setting.name === 'apply_listing_fees') setting.value = true
  const payment = openPayment(state, { userId, paymentType: 'MADA', amount: 25 })
  const fee = { paymentId: payment.id, paymentNumber: payment.number, checkoutId: payment.checkoutId }
  const post = async (fields = {}) => (await postListing(marketplace, fields)).code

  state.securityFees.delete(userId)
  expect(await post(fee)).toBe(400)
  hearProvider(payment, 'Paid')
  expect(await post(fee)).toBe(400)
  askProvider(state, payment)
  expect(await post()).toBe(200)
  state.securityFees.set(userId, 'Penalized')
  expect(await post()).toBe(400)
  expect(await post(fee)).toBe(200)
  expect(await post(fee)).toBe(400)
  state.users.find(({ id }) => id === userId)!.isKeySeller = true
  expect(await post()).toBe(200)
})

it('makes one listing of a draft, as its newest version says', async () => {
  const marketplace = createMarketplace()
  const { state } = marketplace
  const seller = clientOf(marketplace, SELLER)
  for (const setting of state.settings.SA) if (setting.name === 'apply_listing_fees') setting.value = true
  state.securityFees.delete(seller.id)
  const payment = openPayment(state, { userId: seller.id, paymentType: 'MADA', amount: 25 })
  hearProvider(payment, 'Paid')
  askProvider(state, payment)
  const fee = { paymentId: payment.id, paymentNumber: payment.number, checkoutId: payment.checkoutId }
  const responses = defects(marketplace, [['Light scratches on the screen']])
  const answersId = (await seller.post('v2 response', { responses })).responseData._id

  const post = (revision: number, sell_price: string, more = {}) =>
    postListing(
      marketplace,
      { ...fee, sell_price, ...more },
      { 'draft-key': 'a', 'draft-revision': String(revision), 'answers-id': answersId },
    )
  const { product_id } = await post(2, '3000')
  const listing = state.products.find(({ id }) => id === product_id)!
  const count = state.products.length
  expect(listing).toMatchObject({ price: 3000, responses: [{ questionId: responses[0]!.question_id }] })
  listing.reviewStatus = 'Approved'
  const [photo] = listing.photos

  const expectPost = async (revision: number, price: string, held: object, more = {}) => {
    expect(await post(revision, price, more)).toMatchObject({ product_id })
    expect(listing).toMatchObject(held)
  }
  await expectPost(2, '3100', { price: 3000, reviewStatus: 'Approved', photos: [photo] })
  await expectPost(1, '3100', { price: 3000 })
  await expectPost(3, '3200', { price: 3200, reviewStatus: 'Pending' })
  expect(listing.photos).not.toContain(photo)

  const ofDraft = () => state.tradeIns.filter(({ id }) => id === product_id)
  await expectPost(4, '100', { saleStatus: 'Deleted' }, { trade_in: 'true' })
  expect(ofDraft()).toHaveLength(1)
  await expectPost(5, '3300', { saleStatus: 'Available', price: 3300 })
  expect(ofDraft()).toHaveLength(0)

  await seller.delete(`v1 product/${product_id}`)
  await expectPost(5, '3300', { saleStatus: 'Deleted' })
  await expectPost(6, '3400', { saleStatus: 'Available', price: 3400 })
  listing.saleStatus = 'Sold'
  await expectPost(7, '3500', { saleStatus: 'Sold', price: 3400 })
  expect(state.products).toHaveLength(count)
})

it('keeps a device for trade-in out of the listings', async () => {
  const marketplace = createMarketplace()
  const seller = clientOf(marketplace, SELLER)
  const { product_id } = await postListing(marketplace, { trade_in: 'true', sell_price: '100' })
  expect(await seller.post('v2 response', { responses: [], product_id })).toMatchObject({ code: 200 })
  const [newest] = (await seller.get('v2 tradein/my-trade-ins')).responseData.items
  expect(newest).toMatchObject({ id: product_id, model: { model_name: 'Orvella O9 Pro' } })
  const [listing] = (await seller.get('v2 user/my-sell-products')).responseData.productList
  expect(listing._id).not.toBe(product_id)
})

describe("a listing of one's own", () => {
  function setUp(fits: (product: Product, now: number) => boolean) {
    const marketplace = createMarketplace()
    const { state } = marketplace
    const seller = clientOf(marketplace, SELLER)
    const listing = state.products.find((p) => p.sellerId === seller.id && fits(p, state.now()))
    if (!listing) throw new Error('No such listing')
    const buyer = clientOf(marketplace, BUYER)
    const preview = async () => (await buyer.get(`v2 product/${listing.id}/preview`)).responseData.result
    const ids = async (list: 'my-sell-products' | 'my-expired-products') =>
      (await seller.get(`v2 user/${list}?page=1&size=100`)).responseData.productList.map(
        ({ _id }: Listing) => _id,
      )
    return { marketplace, state, seller, buyer, listing, preview, ids }
  }
  const isLive = (p: Product, now: number) =>
    p.saleStatus === 'Available' && p.reviewStatus === 'Approved' && p.expiresAt > now

  it('changes its price up to the highest one allowed', async () => {
    const { state, seller, buyer, listing, preview } = setUp(isLive)
    const { price } = listing
    const highest = state.variants.find(({ id }) => id === listing.variantId)?.pricing?.excellent.highestPrice
    const path = `v2 product/update-price/${listing.id}` as const
    const change = (sell_price: unknown) => ({ sell_price, bid_price: 0, variant_id: listing.variantId })

    const refusal = { status: 'fail', responseData: { code: 400 } }
    expect(await seller.put(path, change(Number(highest) + 1))).toMatchObject(refusal)
    expect(await seller.put(path, change('cheap'))).toMatchObject(refusal)
    expect(await buyer.put(path, change(highest))).toMatchObject({ status: 'fail' })
    expect((await preview()).sell_price).toBe(price)
    expect(await seller.put(path, change(String(highest)))).toMatchObject({ responseData: { code: 200 } })
    expect((await preview()).sell_price).toBe(highest)
  })

  it('shares quantity and price with its group', async () => {
    const { seller, listing, preview } = setUp(isLive)
    const { price } = listing
    const path = `v2 listingGroup/${listing.groupId ?? listing.id}` as const
    expect(await seller.put(path, { quantity: 0 })).toMatchObject({ status: 'fail' })
    await seller.put(path, { quantity: 3 })
    expect(await preview()).toMatchObject({ listingQuantity: 3, sell_price: price })
    await seller.put(path, { quantity: 4, sell_price: '1500' })
    expect(await preview()).toMatchObject({ listingQuantity: 4, sell_price: 1500 })
    listing.saleStatus = 'Sold'
    expect(await seller.put(path, { quantity: 4, sell_price: 1400 })).toMatchObject({ message: /been sold/ })
  })

  it('takes another price after it has run out, and comes back when it is renewed', async () => {
    const { seller, listing, ids } = setUp((p, now) => p.saleStatus === 'Available' && p.expiresAt <= now)
    expect(await ids('my-expired-products')).toContain(listing.id)
    const change = { quantity: 1, sell_price: 900 }
    await seller.put(`v2 listingGroup/${listing.groupId ?? listing.id}`, change)
    expect(listing.price).toBe(900)
    await seller.put(`v1 product/renew/${listing.id}/days/7`, { product_id: listing.id, days: 7 })
    expect(await ids('my-expired-products')).not.toContain(listing.id)
    expect(await ids('my-sell-products')).toContain(listing.id)
  })

  it('is gone for everybody once deleted, but stays once sold', async () => {
    const { seller, buyer, listing, preview, ids } = setUp(isLive)
    await buyer.post('v2 favorite', { productId: listing.id })
    await seller.delete(`v1 product/${listing.id}`)
    expect((await preview()).sell_status).toBe('Deleted')
    expect(await ids('my-sell-products')).not.toContain(listing.id)
    const { docs } = (await buyer.get('v2 favorite/?page=1&size=100')).responseData
    expect(docs.map(({ productId }: ProductCard) => productId)).not.toContain(listing.id)

    const sold = setUp((p) => p.saleStatus === 'Sold')
    expect(await sold.seller.delete(`v1 product/${sold.listing.id}`)).toMatchObject({ code: 400 })
  })
})
