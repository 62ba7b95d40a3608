/*
 * Shapes the catalogue's records (categories, brands, models, conditions, attributes and variants)
 * into replies. Most functions take the call, because picture URLs and local prices depend on it.
 * Attribute data flows from a model's ordered attribute ids, through the pairing with a variant's
 * option ids, into either the variant reply or the shorter title and value list.
 */
import type * as Reply from '#/data/records'

import { isoDate, pictureUrl, type Call } from '../http'
import { liveListings } from '../listings'
import { known, byIds } from '../lookup'
import { localPrice } from '../money'
import type * as R from '../records'
import type { State } from '../state'

/** Taken off a variant's current price for the listing ceiling. */
const CEILING_PERCENTAGE = 5

const categoryReply = (call: Call, category: R.Category): Reply.Category => ({
  _id: category.id,
  category_name: category.nameEn,
  category_name_ar: category.nameAr,
  category_icon: pictureUrl(call, category.icon),
  mini_category_icon: pictureUrl(call, category.smallIcon),
  position: category.position,
})

/**
 * toSorted returns a new array. Sorting in place would reorder the categories held in the shared
 * state.
 */
export const categoriesReply = (call: Call) =>
  call.state.categories
    .toSorted((a, b) => a.position - b.position)
    .map((category) => categoryReply(call, category))

/**
 * A brand can belong to several categories, so a caller that lists one category passes its id.
 * Left out, the brand's first category is used, or an empty string when it has none.
 */
export const brandReply = (
  call: Call,
  brand: R.Brand,
  categoryId = brand.categoryIds[0] ?? '',
): Reply.Brand => ({
  _id: brand.id,
  brand_id: brand.id,
  brand_name: brand.nameEn,
  brand_name_ar: brand.nameAr,
  brand_icon: pictureUrl(call, brand.logo),
  category_id: categoryId,
})

/**
 * Here _id is the record's id and model_id is the model's separate number. Other records refer to
 * a model by the id, not by the number.
 */
export const modelReply = (call: Call, model: R.Model): Reply.Model => ({
  _id: model.id,
  model_id: model.number,
  model_name: model.nameEn,
  model_name_ar: model.nameAr,
  model_icon: pictureUrl(call, model.icon),
  brand_id: model.brandId,
  category_id: model.categoryId,
})

/**
 * Shared by the summary and the most sold list, so both give a model the same field names.
 */
const fullName = (call: Call, model: R.Model) => ({
  id: model.id,
  enName: model.fullNameEn,
  arName: model.fullNameAr,
  modelIcon: pictureUrl(call, model.icon),
})

/**
 * The total is counted afresh on each call, from the live listings of the call's country.
 */
export const modelSummary = (call: Call, model: R.Model): Reply.ModelSummary => ({
  ...fullName(call, model),
  totalAvailableProducts: liveListings(call.state, call.country).filter((p) => p.modelId === model.id).length,
  maxPercentage: CEILING_PERCENTAGE,
})

export const mostSoldModels = (call: Call): Reply.HomeData['mostSoldModels'] =>
  byIds(call.state.models, call.state.mostSoldModelIds).map((model) => fullName(call, model))

/**
 * Banners are flattened to one entry per place: an Arabic banner with two places gives two AR
 * entries with the same URL. Any language but "ar" is sent as EN. Both dates are the time the
 * state was loaded.
 */
export function conditionReply(call: Call, condition: R.Condition): Reply.Condition {
  const loadedAt = isoDate(call.state.loadedAt)
  return {
    id: condition.id,
    categoryId: condition.categoryId,
    name: condition.nameEn,
    nameAr: condition.nameAr,
    labelColor: condition.labelColor,
    textColor: condition.textColor,
    scoreRange: { min: condition.scoreMin, max: condition.scoreMax },
    banners: condition.banners.flatMap(({ language, places, image }) =>
      places.map((source) => ({
        lang: language === 'ar' ? 'AR' : 'EN',
        source,
        url: pictureUrl(call, image),
      })),
    ),
    isPreset: condition.isPreset,
    isSynced: true,
    status: 'Active',
    createdAt: loadedAt,
    updatedAt: loadedAt,
  }
}

/**
 * Picks just the two names, so spreading the result into a reply can't overwrite its id or bring
 * along an attribute's whole option list.
 */
const names = ({ nameEn, nameAr }: R.Option) => ({ nameEn, nameAr })

/** The attributes that tell a model's variants apart, the first one to choose first. */
export const attributesOfModel = (state: State, { baseAttributeId, otherAttributeIds }: R.Model) =>
  byIds(state.attributes, [baseAttributeId, ...otherAttributeIds])

/** An attribute with the options that these variants have. */
export function variantAttribute(attribute: R.Attribute, variants: R.Variant[]): Reply.VariantAttribute {
  // A set, because several variants usually share an option. Filtering the attribute's own list
  // keeps its order: with options a, b, c and variants that have c, a and a, the result is a, c.
  const offered = new Set(variants.flatMap(({ optionIds }) => optionIds))
  return {
    id: attribute.id,
    ...names(attribute),
    options: attribute.options
      .filter((option) => offered.has(option.id))
      .map((option) => ({ id: option.id, ...names(option) })),
  }
}

/** The attributes of a variant's model, each with the option that the variant has. */
export const optionsOf = (state: State, variant: R.Variant) =>
  attributesOfModel(state, known(state.models, variant.modelId)).map((attribute, index) => ({
    attribute,
    option: known<R.Option>(attribute.options, variant.optionIds[index]),
  }))

/**
 * Relies on optionsOf, which pairs by position: optionIds[0] belongs to the model's base
 * attribute, optionIds[1] to the first of the others, and so on. Reordering either list alone
 * would pair attributes with the wrong options. Only the state and country are needed, so no full
 * call has to be at hand.
 */
export const variantReply = (
  { state, country }: Pick<Call, 'state' | 'country'>,
  variant: R.Variant,
): Reply.Variant => ({
  id: variant.id,
  modelId: variant.modelId,
  varientEn: variant.nameEn,
  varientAr: variant.nameAr,
  currentPrice: localPrice(state, country, variant.currentPrice),
  attributes: optionsOf(state, variant).map(({ attribute, option }) => ({
    attributeId: attribute.id,
    ...names(attribute),
    options: [names(option)],
  })),
})

/** The variant's options as cards and product pages list them. */
export const attributesOf = (state: State, variantId: string): Reply.Attribute[] =>
  optionsOf(state, known(state.variants, variantId)).map(({ attribute, option }) => ({
    title: { enName: attribute.nameEn, arName: attribute.nameAr },
    value: { enName: option.nameEn, arName: option.nameAr },
  }))
