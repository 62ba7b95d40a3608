/** @jest-environment node */
import type {
  Feed,
  HomeData,
  MerchantModel,
  ModelSummary,
  ProductCard,
  VariantAttribute,
} from '#/data/records'

import { createMarketplace } from './app'
import { clientOf } from './client'

/**
 * Shared by the tests below, which compare replies with the records in its `state`. A test that
 * changes products creates a marketplace of its own.
 */
const marketplace = createMarketplace()
const { state } = marketplace
const guest = clientOf(marketplace)
/**
 * Still a guest, as no mobile number is given; the header alone moves the requests from the
 * default "SA" to "AE".
 */
const emirates = clientOf(marketplace, undefined, { 'X-Velmo-Country': 'AE' })
const phone = state.models.find(({ fullNameEn }) => fullNameEn === 'Orvella O9 Pro')!
const variants = state.variants.filter(({ modelId }) => modelId === phone.id)

it('narrows a model down to one variant', async () => {
  const { baseAttribute, filterableAttributes } = (
    await guest.get(`v2 variant/attribute?modelId=${phone.id}`)
  ).responseData as { baseAttribute: VariantAttribute; filterableAttributes: VariantAttribute[] }
  expect([baseAttribute, ...filterableAttributes].map(({ nameEn }) => nameEn)).toEqual([
    'Storage Size',
    'Color',
  ])

  // For each storage size, the colours on offer must be those of the variants that have this size.
  // In `optionIds` the storage option comes first and the colour second.
  for (const { id: optionId } of baseAttribute.options) {
    const colours = (
      await guest.get(
        `v2 variant/filter/attribute?modelId=${phone.id}&filterId=${baseAttribute.id}&optionId=${optionId}&attributeId=${filterableAttributes[0]?.id}&previousOptions=`,
      )
    ).responseData.queryAttribute as VariantAttribute
    const possible = variants.filter(({ optionIds }) => optionIds[0] === optionId)
    // Both sides are sorted because the order of the colours is not tested. A colour listed twice
    // would still fail, as the lengths would differ.
    expect(colours.options.map(({ id }) => id).sort()).toEqual(possible.map((v) => v.optionIds[1]).sort())

    const query = `modelId=${phone.id}&attributeId=${baseAttribute.id}&optionId=${optionId}`
    // Storage and colour together must lead to the one variant that has both.
    const one = await guest.get(`v2 variant/attributes?${query}&filterIds=${colours.options[0]?.id}`)
    expect(one.responseData.id).toBe(possible.find((v) => v.optionIds[1] === colours.options[0]?.id)?.id)
  }
  // The client returns the body whatever the HTTP status, so a refusal is checked like any other
  // reply.
  expect(await guest.get(`v2 variant/attributes?modelId=${phone.id}&optionId=none`)).toMatchObject({
    status: 'fail',
  })
})

it('offers the only variant of a model at once', async () => {
  const single = state.models.find(({ id }) => state.variants.filter((v) => v.modelId === id).length === 1)
  const { responseData } = await guest.get(`v2 variant/attribute?modelId=${single?.id}`)
  // Comparing all keys proves that no attributes to choose from come along with the variant.
  expect(Object.keys(responseData)).toEqual(['variant'])
  expect(responseData.variant.modelId).toBe(single?.id)
})

describe('market prices', () => {
  const [variant] = variants

  it('follow the grade, the best used one first', async () => {
    const { items } = await guest.get(`dm category/category-condition?variantId=${variant?.id}`)
    // Matching an array also checks its length and order: the ranges fall from 98 to 75, and the
    // one of exactly 100 comes last.
    expect(items.map(({ condition }: { condition: object }) => condition)).toMatchObject([
      { scoreRange: { min: 98, max: 99.99 } },
      { scoreRange: { min: 90, max: 97.99 } },
      { scoreRange: { min: 75, max: 89.99 } },
      { scoreRange: { min: 100, max: 100 } },
    ])
    // The empty objects hold places: the list must have six entries, but only the first and the
    // last are pinned down.
    expect(items[0]).toMatchObject({
      priceNudge: { min: 3900, max: 4850 },
      priceQualityList: [
        { name: 'Excellent', price: 3600, TTS: 3 },
        {},
        {},
        {},
        {},
        { name: 'ExpensiveUpper' },
      ],
    })
    // Replies of `v1` spread their data beside `code` and `message`, so `condition` is read
    // without `responseData`.
    const { condition } = await guest.get(`v1 condition/${variant?.id}`)
    expect(condition).toMatchObject([
      { like_new: 3900, light_use: 3550, good_condition: 2980, extensive_use: 2750 },
    ])
  })

  it('are in the currency of the country', async () => {
    const factor = state.countries.find(({ code }) => code === 'AE')?.priceFactor ?? 0
    // With a factor of 1 the next check would pass even if no price were converted.
    expect(factor).not.toBe(1)
    const { condition } = await emirates.get(`v1 condition/${variant?.id}`)
    // 3900 is the "SA" price from the test above; the converted one is rounded to a whole number.
    expect(condition[0].like_new).toBe(Math.round(3900 * factor))
  })

  it('are the current price where the market has none', async () => {
    // Without pricing, one address answers an empty list, while the other falls back to the
    // variant's current price and flags that.
    const unpriced = state.variants.find(({ pricing }) => !pricing)
    expect(await guest.get(`dm category/category-condition?variantId=${unpriced?.id}`)).toEqual({ items: [] })
    expect(await guest.get(`v1 condition/${unpriced?.id}`)).toMatchObject({
      isNullPriceRange: true,
      condition: [{ like_new: unpriced?.currentPrice, timeTillSoldFairPrice: { light_use: 7 } }],
    })
  })
})

it('counts and filters the models of a category by what is for sale', async () => {
  const all = (await guest.get(`v2 model/summary/${phone.categoryId}`)).responseData as ModelSummary[]
  // `as const` keeps the beginning "v2 " in the type; as a plain string the path would not fit
  // what the client accepts.
  const path =
    `v2 model/summary/${phone.categoryId}?brands=${phone.brandId}&priceMax=1500&apriceMin=1000` as const
  const some = (await guest.get(path)).responseData as ModelSummary[]
  // The large size keeps paging from cutting the list short, so its length can be compared with
  // the count in the summary.
  const onSale = (await guest.get(`v2 product/get-mpp-products/${phone.id}?size=100`)).responseData
  expect(all.find(({ id }) => id === phone.id)?.totalAvailableProducts).toBe(onSale.length)
  // The filter must leave something and also remove something; if it were ignored, both lists
  // would be equally long.
  expect(some.length).toBeGreaterThan(0)
  expect(some.length).toBeLessThan(all.length)
})

describe('the home page', () => {
  // Feeds of the type "Merchants" hold models instead of product cards, so they are left out.
  const cardsOf = (feeds: Feed[]) =>
    feeds.filter(({ feedType }) => feedType !== 'Merchants').flatMap(({ items }) => items as ProductCard[])

  // The collection pages are read by `guest` in both cases. For "AE" they must therefore show
  // products of that country although the request itself counts as "SA".
  it.each([
    ['SA', guest],
    ['AE', emirates],
  ])('shows what is for sale in %s, on the pages of its collections too', async (country, app) => {
    const { feeds, banners } = (await app.get('root homepage/data')) as HomeData
    const opened = banners.en.filter(({ bannerType }) => bannerType === 'collection')
    // Without a collection banner there would be no pages to check, and the test would prove less
    // than its name says.
    expect(opened.length).toBeGreaterThan(0)
    // The app reads these pages without any of its headers.
    const pages = await Promise.all(
      opened.map(({ bannerValue }) => guest.get(`v2 feed/preview/${bannerValue}?page=1&size=10`)),
    )
    const cards = [...cardsOf(feeds), ...cardsOf(pages.map(({ responseData }) => responseData))]
    const countries = cards.map(({ productId }) => state.products.find(({ id }) => id === productId)?.country)
    // Exactly one country may remain. No cards at all, or a card whose product is unknown, would
    // fail here as well.
    expect(new Set(countries)).toEqual(new Set([country]))
  })

  it('names a device with its brand, other lists without', async () => {
    const { feeds } = (await guest.get('root homepage/data')) as HomeData
    const [card] = cardsOf(feeds)
    // Relies on the first feed holding cards, so that the first card and the first item of the
    // preview are the same device. The second keyword is the brand put before its name.
    const { responseData } = await guest.get(`v2 feed/preview/${feeds[0]?.id}`)
    expect(card?.modelName).toBe(`${card?.keywords_en[1]} ${responseData.items[0].modelName}`)
  })

  it("promises no auction's starting bid as the price of a model", async () => {
    // A separate marketplace, because a product is changed below and the other tests read the
    // shared one.
    const marketplace = createMarketplace()
    const merchants = async () => {
      const { feeds } = (await clientOf(marketplace).get('root homepage/data')) as HomeData
      return feeds.find(({ feedType }) => feedType === 'Merchants')!.items as MerchantModel[]
    }
    const [model] = await merchants()
    const offers = marketplace.state.products.filter(({ modelId }) => modelId === model!.modelId)
    const [first, ...others] = offers.filter(({ saleMethod }) => saleMethod !== 'bidding')
    // Another offer with a fixed price must remain, or the model would have no price to show once
    // the first is an auction.
    expect(others.length).toBeGreaterThan(0)
    // Changed in place to an auction starting at 1, which would be the lowest price if it counted.
    Object.assign(first!, { price: 1, saleMethod: 'bidding' })
    // The total stays the same: the auction still counts as an offer, just not towards
    // `fromPrice`.
    expect((await merchants())[0]).toMatchObject({ modelId: model!.modelId, total: model!.total })
    expect((await merchants())[0]!.fromPrice).toBeGreaterThan(100)
  })

  it('ends a feed with an empty page and refuses an unknown one', async () => {
    const [feed] = state.feeds
    const end = await guest.get(`v2 feed/preview/${feed?.id}?page=99&size=10`)
    expect(end.responseData.items).toEqual([])
    expect(await guest.get('v2 feed/preview/unknown')).toMatchObject({ status: 'fail' })
  })
})

it('keeps favourites, the newest first and each once', async () => {
  // Favourites are not among the paths open to guests, so this client needs the number of an
  // existing user.
  const buyer = clientOf(marketplace, '0500000017')
  const [first, second] = state.products.filter(
    ({ country, reviewStatus, saleStatus }) =>
      country === 'SA' && reviewStatus === 'Approved' && saleStatus === 'Available',
  )
  const ids = async () =>
    (await buyer.get('v2 favorite/?page=1&size=100')).responseData.docs.map((c: ProductCard) => c.productId)
  // Sent one after another to fix the order. The repeated first product neither appears twice nor
  // moves back to the front: the second stays ahead of it.
  for (const product of [first, second, first]) await buyer.post('v2 favorite', { productId: product?.id })
  expect(await ids()).toEqual([second?.id, first?.id])
  await buyer.delete(`v2 favorite/${second?.id}`)
  expect(await ids()).toEqual([first?.id])
})

it('answers the settings of the country that asks', async () => {
  // The value of this setting is itself JSON text, which is why it is parsed before comparing.
  const region = async (app: typeof guest) =>
    (await app.get('v2 setting')).responseData.find(({ name }: { name: string }) => name === 'region').value
  expect(JSON.parse(await region(guest))).toEqual({ region: 'SA', currency: 'SAR' })
  expect(JSON.parse(await region(emirates))).toEqual({ region: 'AE', currency: 'AED' })
})
