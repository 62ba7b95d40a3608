import type {
  CommissionSettings,
  ConditionPricing,
  MarketPrices,
  ModelCommission,
  PriceQuality,
  SellerCommission,
} from '#/data/records'

import { numberOf, pageOf, Refusal, sliceOf, type Call, type Routes } from '../http'
import { liveListings } from '../listings'
import { byId, known } from '../lookup'
import { commissionOf, localPrice } from '../money'
import type { Grade, Model, SellerType, Variant } from '../records'
import type { State } from '../state'
import {
  attributesOfModel,
  brandReply,
  categoriesReply,
  conditionReply,
  modelReply,
  modelSummary,
  mostSoldModels,
  variantAttribute,
  variantReply,
} from '../views/catalogue'

export const catalogueRoutes: Routes = ({ v1, v2, dm, root }) => {
  root.get('remote-config', ({ state }) => state.remoteConfig)
  v2.get('setting', ({ state, country }) => state.settings[country])
  v2.get('lookup', ({ state }) => ({ dmOrderStatus: state.statuses }))

  v2.get('category', categoriesReply)
  v2.get('brand/category/:categoryId', brandsOfCategory)
  v1.get('brand/:categoryId', (call) => ({ brandList: brandsOfCategory(call) }))

  v1.get('model/:categoryId/:brandId', (call) => ({
    modelList: call.state.models
      .filter((m) => m.categoryId === call.param('categoryId') && m.brandId === call.param('brandId'))
      .map((model) => modelReply(call, model)),
  }))
  v2.get('model/collection/mostSold', mostSoldModels)
  v2.get('model/summary/:categoryId', modelSummaries)
  v2.get('model/:modelId', (call) => modelReply(call, modelOf(call, call.param('modelId'))))
  v2.get('model/:modelId/commission', modelCommission)
  dm.get('commission/seller', sellerCommission)

  dm.get('category/condition', (call) => {
    const conditions = call.state.conditions.filter(
      ({ categoryId, isPreset }) =>
        categoryId === call.query('categoryId') && (isPreset || call.query('isPreset') !== 'true'),
    )
    return { items: sliceOf(call, conditions).map((condition) => conditionReply(call, condition)) }
  })
  dm.get('category/category-condition', conditionPricing)
  v1.get('condition/:variantId', marketPrices)

  v1.get('capacity/:modelId', (call) => ({
    capacityList: variantsOf(call.state, call.param('modelId')).map((variant) => variantReply(call, variant)),
  }))
  v2.get('variant/attribute', (call) => {
    const model = modelOf(call, call.query('modelId'))
    const variants = variantsOf(call.state, model.id)
    const [first] = variants
    if (first && variants.length === 1) return { variant: variantReply(call, first) }
    const [baseAttribute, ...filterableAttributes] = attributesOfModel(call.state, model).map((attribute) =>
      variantAttribute(attribute, variants),
    )
    return { baseAttribute, filterableAttributes }
  })
  v2.get('variant/filter/attribute', (call) => {
    const attribute = byId(call.state.attributes, call.query('attributeId'))
    if (!attribute) throw new Refusal('This choice is not known.', 'هذا الخيار غير معروف.')
    const variants = variantsWith(call, [call.query('optionId'), ...idsIn(call, 'previousOptions')])
    return { queryAttribute: variantAttribute(attribute, variants) }
  })
  v2.get('variant/attributes', (call) => {
    const [variant] = variantsWith(call, [call.query('optionId'), ...idsIn(call, 'filterIds')])
    if (!variant)
      throw new Refusal('This device is not offered like that.', 'هذا الجهاز غير متوفر بهذه المواصفات.')
    return variantReply(call, variant)
  })
  v2.get('variant/attribute/options', (call) => {
    const models = call.state.models.filter(
      (model) =>
        fits(call, 'categoryId', model.categoryId) &&
        fits(call, 'brandId', model.brandId) &&
        fits(call, 'modelId', model.id),
    )
    const variants = models.flatMap((model) => variantsOf(call.state, model.id))
    const attributes = new Set(models.flatMap((model) => attributesOfModel(call.state, model)))
    return [...attributes].map((attribute) => variantAttribute(attribute, variants))
  })
}

/** The ids of a query value, which are joined by commas. */
const idsIn = ({ query }: Call, name: string) => query(name).split(',').filter(Boolean)

/** An empty query value stands for every id. */
function fits(call: Call, name: string, id: string) {
  const ids = idsIn(call, name)
  return !ids.length || ids.includes(id)
}

function modelOf({ state }: Call, id: string): Model {
  const model = byId(state.models, id)
  if (!model) throw new Refusal('This model is not known.', 'هذا الموديل غير معروف.')
  return model
}

function variantOf({ state }: Call, id: string): Variant {
  const variant = byId(state.variants, id)
  if (!variant) throw new Refusal('This device is not known.', 'هذا الجهاز غير معروف.')
  return variant
}

const variantsOf = ({ variants }: State, modelId: string) => variants.filter((v) => v.modelId === modelId)

/** The variants of the model in question that have all these options. */
const variantsWith = ({ state, query }: Call, optionIds: string[]) =>
  variantsOf(state, query('modelId')).filter((variant) =>
    optionIds.every((id) => variant.optionIds.includes(id)),
  )

const brandsOfCategory = (call: Call) =>
  call.state.brands
    .filter(({ categoryIds }) => categoryIds.includes(call.param('categoryId')))
    .map((brand) => brandReply(call, brand, call.param('categoryId')))

function modelSummaries(call: Call) {
  const { state, country, param, query } = call
  const [least, most] = [numberOf(query('apriceMin')) || 0, numberOf(query('priceMax')) || Infinity]
  const isPriced = least > 0 || most < Infinity
  const inRange = new Set(
    liveListings(state, country)
      .filter(({ price }) => price >= least && price <= most)
      .map(({ modelId }) => modelId),
  )
  const models = state.models.filter(
    (model) =>
      model.categoryId === param('categoryId') &&
      fits(call, 'brands', model.brandId) &&
      fits(call, 'models', model.id) &&
      (!isPriced || inRange.has(model.id)),
  )
  return pageOf(call, models, models.length).items.map((model) => modelSummary(call, model))
}

function commissionSettings(state: State, sellerType: SellerType, toggleStatus: boolean): CommissionSettings {
  const rates = commissionOf(state, sellerType)
  const expensive = rates.percentage + rates.expensivePercentage
  return {
    toggleStatus,
    excellentCommission: rates.percentage + rates.excellentPercentage,
    fairCommission: rates.percentage + rates.fairPercentage,
    expensiveLBCommission: expensive,
    expensiveUBCommission: expensive,
  }
}

function modelCommission(call: Call): ModelCommission {
  const { state } = call
  const model = modelOf(call, call.param('modelId'))
  const isPriced = variantsOf(state, model.id).some(({ pricing }) => pricing)
  return {
    categoryId: model.categoryId,
    commissionSettings: commissionSettings(state, 'IndividualSeller', isPriced),
    keySellerCommissionSettings: commissionSettings(state, 'KeySeller', false),
    tradeInSettings: model.tradeIn ? {} : undefined,
  }
}

function sellerCommission({ state, query }: Call): SellerCommission {
  const rates = state.commissions.find(({ sellerType }) => sellerType === query('sellerType'))
  if (!rates) throw new Refusal('This kind of seller is not known.', 'نوع البائع غير معروف.')
  const { excellentPercentage, fairPercentage, expensivePercentage } = rates
  return {
    base: { commissionTotalFixed: rates.fixed, commissionTotalPercentage: rates.percentage },
    priceRange: [],
    priceQuality: [{ excellentPercentage, fairPercentage, expensivePercentage }],
  }
}

const GRADES = ['excellent', 'good', 'fair', 'sealed']

/** What each grade of a variant's category is worth, the best used one first; new ones go for its prices. */
function conditionPricing(call: Call): { items: ConditionPricing[] } {
  const { state, country, query } = call
  const variant = byId(state.variants, query('variantId'))
  const { pricing } = variant ?? {}
  if (!variant || !pricing) return { items: [] }

  const { categoryId } = known(state.models, variant.modelId)
  const { lowestPrice, highestPrice } = pricing.excellent
  const priceNudge = {
    min: localPrice(state, country, lowestPrice),
    max: localPrice(state, country, highestPrice),
  }
  const items = state.conditions
    .filter((condition) => condition.categoryId === categoryId)
    .toSorted((a, b) => GRADES.indexOf(a.grade) - GRADES.indexOf(b.grade))
    .map(({ id, grade, scoreMin, scoreMax }) => ({
      condition: { id, scoreRange: { min: scoreMin, max: scoreMax } },
      priceNudge,
      priceQualityList: state.priceBands.map(({ position, name, daysToSell }) => ({
        position,
        name: name as PriceQuality['name'],
        price: localPrice(
          state,
          country,
          pricing[grade === 'sealed' ? 'excellent' : grade].bands[position] ?? 0,
        ),
        TTS: daysToSell,
      })),
    }))
  return { items }
}

/** Days to sell where the market has no prices for a device. */
const UNKNOWN_DAYS = 7

function marketPrices(call: Call): MarketPrices {
  const { state, country } = call
  const { currentPrice, pricing } = variantOf(call, call.param('variantId'))
  const price = (grade: Grade, band: number) =>
    localPrice(state, country, pricing?.[grade].bands[band] ?? currentPrice)
  const days = (band: number) => (pricing && state.priceBands[band]?.daysToSell) ?? UNKNOWN_DAYS
  const [like_new, light_use, good_condition] = [price('excellent', 1), price('good', 1), price('fair', 1)]
  const extensive_use = price('fair', 0)
  return {
    isNullPriceRange: !pricing,
    condition: [
      {
        like_new,
        light_use,
        good_condition,
        extensive_use,
        like_new_ar: like_new,
        light_use_ar: light_use,
        good_condition_ar: good_condition,
        extensive_use_ar: extensive_use,
        priceRange: { like_new_min_excellent: price('excellent', 0) },
        timeTillSold: { timeTillSoldLikeNewExcellent: days(0), timeTillSoldLikeNewFair: days(1) },
        timeTillSoldFairPrice: { like_new: days(1), light_use: days(1), good_condition: days(1) },
      },
    ],
  }
}
