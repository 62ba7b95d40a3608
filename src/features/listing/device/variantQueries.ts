import { type Complete, list, maybe, record } from '#/data/complete'
import { completeVariant, completeVariantAttribute } from '#/data/defaults'
import { type ApiEnvelopeV2, decisionOf, getAPI } from '#/data/http'
import type { Id, Variant, VariantAttribute } from '#/data/records'
import { V2 } from '#/data/url'

const encode = encodeURIComponent
const listOf = (ids: readonly Id[]) => ids.map(encode).join(',')

type BaseReply = {
  /** There when the model has one variant only. */
  variant?: Variant
  baseAttribute?: VariantAttribute
  filterableAttributes: { id: Id }[]
}

const completeBase = record<BaseReply>({
  variant: maybe(completeVariant),
  baseAttribute: maybe(completeVariantAttribute),
  filterableAttributes: list(record<{ id: Id }>({ id: '' })),
})

type NextReply = { queryAttribute?: VariantAttribute }

const completeNext = record<NextReply>({ queryAttribute: maybe(completeVariantAttribute) })

const ApiEndpoints = {
  getBaseAttributesByModelID: (modelId: Id) => `${V2}variant/attribute?modelId=${encode(modelId)}`,
  /** `previous` are the choices between the base attribute and the one asked for. */
  getNextAttributeVariant: (model: Id, base: Id, option: Id, attribute: Id, previous: readonly Id[]) =>
    `${V2}variant/filter/attribute?modelId=${encode(model)}&filterId=${encode(base)}&optionId=${encode(option)}` +
    `&attributeId=${encode(attribute)}&previousOptions=${listOf(previous)}`,
  getVariantDetails: (model: Id, base: Id, option: Id, others: readonly Id[]) =>
    `${V2}variant/attributes?modelId=${encode(model)}&attributeId=${encode(base)}&optionId=${encode(option)}` +
    `&filterIds=${listOf(others)}`,
}

async function read<Data extends object>(url: string, complete: Complete<Data>) {
  const { responseData } = await decisionOf(getAPI<ApiEnvelopeV2<Data>>(url), () => true)
  return maybe(complete)(responseData)
}

export const readBaseAttributes = (modelId: Id) =>
  read(ApiEndpoints.getBaseAttributesByModelID(modelId), completeBase)

export const readNextAttribute = (...args: Parameters<typeof ApiEndpoints.getNextAttributeVariant>) =>
  read(ApiEndpoints.getNextAttributeVariant(...args), completeNext)

export const readVariant = (...args: Parameters<typeof ApiEndpoints.getVariantDetails>) =>
  read(ApiEndpoints.getVariantDetails(...args), completeVariant)
