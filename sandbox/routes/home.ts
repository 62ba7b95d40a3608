import type { Banner, Feed, HomeData, MerchantModel, ProductCard } from '#/data/records'

import { numberOf, pageOf, pictureUrl, Refusal, ReplyWith, textOf, type Call, type Routes } from '../http'
import { isOnDisplay, liveListings, newestFirst } from '../listings'
import { byId, byIds } from '../lookup'
import { buyerAmounts } from '../money'
import type * as R from '../records'
import { productCard } from '../views/card'
import { categoriesReply, mostSoldModels } from '../views/catalogue'

export const homeRoutes: Routes = ({ root, v2 }) => {
  root.get('homepage/data', (call): HomeData => {
    const banners = call.state.banners.filter(({ countries }) => countries.includes(call.country))
    return {
      banners: {
        en: banners.map((banner) => bannerReply(call, banner, banner.nameEn, banner.imageEn)),
        ar: banners.map((banner) => bannerReply(call, banner, banner.nameAr, banner.imageAr)),
      },
      categories: categoriesReply(call),
      feeds: homeFeeds(call, 'full'),
      mostSoldModels: mostSoldModels(call),
    }
  })
  root.get('product/recently-viewed', (call) =>
    displayed(call, call.viewer?.viewedProductIds ?? []).map((product) => productCard(call, product, 'full')),
  )

  v2.get('feed/preview/feeds', (call) => {
    const size = numberOf(call.query('size')) || Infinity
    return homeFeeds(call, 'short').map((feed) => ({ ...feed, items: feed.items.slice(0, size) }))
  })
  v2.get('feed/preview/:feedId', (asked) => {
    const [, id = '', country] = /^(.*?)(AE)?$/.exec(asked.param('feedId')) ?? []
    const call: Call = country === 'AE' ? { ...asked, country } : asked
    const feed = byId([...call.state.feeds, ...call.state.collections], id)
    if (!feed) throw new Refusal('This collection is no longer available.', 'هذه المجموعة لم تعد متاحة.')
    const { items, ...rest } = feedReply(call, feed, 'short')
    return { ...rest, items: pageOf<ProductCard | MerchantModel>(call, items).items }
  })

  v2.get('product/filter/products', (call) => {
    const tagged = liveListings(call.state, call.country).filter(({ tag }) => tag === call.query('tags'))
    const { items, pages, total } = pageOf(call, newestFirst(tagged))
    return new ReplyWith({ pagination: { pages, total } }, cards(call, items))
  })
  v2.get('product/get-mpp-products/:modelId', (call) => {
    const ofModel = liveListings(call.state, call.country).filter((p) => p.modelId === call.param('modelId'))
    return cards(call, pageOf(call, newestFirst(ofModel)).items)
  })

  v2.get('favorite', (call) => {
    const { items, page, hasNextPage } = pageOf(call, displayed(call, call.me().favouriteProductIds), 100)
    return { docs: cards(call, items), page, hasNextPage }
  })
  v2.post('favorite', ({ state, me, body }) => {
    const user = me()
    const product = byId(state.products, textOf(body.productId))
    if (!product) throw new Refusal('This product no longer exists.', 'هذا المنتج لم يعد موجوداً.')
    if (!user.favouriteProductIds.includes(product.id)) user.favouriteProductIds.unshift(product.id)
  })
  v2.delete('favorite/:productId', ({ me, param }) => {
    const user = me()
    user.favouriteProductIds = user.favouriteProductIds.filter((id) => id !== param('productId'))
  })
}

const displayed = ({ state, country }: Call, ids: string[]) =>
  byIds(state.products, ids).filter((product) => isOnDisplay(state, country, product))

const cards = (call: Call, products: R.Product[]) => products.map((product) => productCard(call, product))

/**
 * The app reads the pages of a feed without saying its country, so the id says it: a buyer in the Emirates must not
 * see prices in riyals.
 */
const feedId = ({ country }: Call, id: string) => (country === 'AE' ? `${id}AE` : id)

const bannerReply = (call: Call, banner: R.Banner, name: string, image: string): Banner => ({
  id: banner.id,
  bannerName: name,
  bannerImage: pictureUrl(call, image),
  bannerType: banner.opens,
  bannerValue: banner.opens === 'collection' ? feedId(call, banner.targetId) : banner.targetId,
  bannerPage: banner.page,
  bannerPosition: banner.position,
})

const homeFeeds = (call: Call, name: 'short' | 'full') =>
  call.state.feeds
    .filter(({ onHome, countries }) => onHome && countries.includes(call.country))
    .toSorted((a, b) => a.position - b.position)
    .map((feed) => feedReply(call, feed, name))
    .filter(({ items }) => items.length)

const feedReply = (call: Call, feed: R.Feed, name: 'short' | 'full'): Feed => ({
  id: feedId(call, feed.id),
  feedType: feed.type,
  enName: feed.nameEn,
  arName: feed.nameAr,
  items:
    feed.type === 'Merchants'
      ? merchantModels(call, feed.modelIds)
      : displayed(call, feed.productIds).map((product) => productCard(call, product, name)),
})

/** Those of the models that shops sell, with the number and the lowest price of what their tiles open. No bid is one. */
function merchantModels(call: Call, modelIds: string[]): MerchantModel[] {
  const { state, country } = call
  const shops = new Set(state.users.filter(({ isMerchant }) => isMerchant).map(({ id }) => id))
  const listings = liveListings(state, country)
  return byIds(state.models, modelIds).flatMap((model) => {
    const offers = listings.filter(({ modelId }) => modelId === model.id)
    const totals = offers
      .filter(({ saleMethod }) => saleMethod !== 'bidding')
      .map((product) => buyerAmounts(state, product, product.price).total)
    return totals.length && offers.some(({ sellerId }) => shops.has(sellerId))
      ? {
          modelId: model.id,
          modelIcon: pictureUrl(call, model.icon),
          modelName: model.fullNameEn,
          modelNameAr: model.fullNameAr,
          total: offers.length,
          fromPrice: Math.ceil(Math.min(...totals)),
        }
      : []
  })
}
