import * as actions from '../actions'
import { list } from '../complete'
import * as defaults from '../defaults'
import { getAPI, postAPI, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import type { Bank, Brand, Category, Id, Model, Questionnaire, Setting } from '../records'
import { types } from '../types'
import { Backend, CacheType, getUrl, V1, V2 } from '../url'
import { request } from './family'

const encode = encodeURIComponent

const modelsOf = ({ categoryID, brandID }: { categoryID: Id; brandID: Id }) =>
  getAPI<ApiEnvelopeV1<{ modelList: Model[] }>>(`${V1}model/${encode(categoryID)}/${encode(brandID)}`)

export const catalogueWorkers = [
  request(types.REQUEST_CATEGORIES, {
    call: () => getAPI<ApiEnvelopeV2<Category[]>>(`${V2}category`),
    test: (reply) => reply.responseData,
    success: ({ responseData }) =>
      actions.successCategories({ responseData: list(defaults.completeCategory)(responseData) }),
    fail: actions.failCategories,
  }),
  request(types.REQUEST_BRANDS, {
    latest: true,
    call: ({ categoryID }) =>
      getAPI<ApiEnvelopeV1<{ brandList: Brand[] }>>(`${V1}brand/${encode(categoryID)}`),
    test: (reply) => reply.brandList,
    success: ({ brandList }) => actions.successBrands({ brandList: list(defaults.completeBrand)(brandList) }),
    fail: actions.failBrands,
  }),
  request(types.REQUEST_MODELS, {
    call: modelsOf,
    test: (reply) => reply.modelList,
    success: ({ modelList }) => actions.successModels({ modelList: list(defaults.completeModel)(modelList) }),
    fail: actions.failModels,
  }),
  request(types.REQUEST_MODELS_ONCE, {
    latest: true,
    call: modelsOf,
    test: (reply) => reply.modelList,
    success: ({ modelList }) =>
      actions.successModelsOnce({ modelList: list(defaults.completeModel)(modelList) }),
    fail: actions.failModels,
  }),
  request(types.REQUEST_SETTINGS, {
    call: () => getAPI<ApiEnvelopeV2<Setting[]>>(getUrl(CacheType.SHORT, Backend.V2API, 'setting')),
    test: (reply) => reply.responseData,
    success: ({ responseData }) =>
      actions.successSettings({ responseData: list(defaults.completeSetting)(responseData) }),
    fail: actions.failSettings,
  }),
  request(types.REQUEST_BANKS, {
    call: () => getAPI<ApiEnvelopeV1<{ bankList: Bank[] }>>(`${V1}banks`),
    test: (reply) => reply.bankList,
    success: ({ bankList }) => actions.successBanks({ bankList: list(defaults.completeBank)(bankList) }),
    fail: actions.failBanks,
  }),
  request(types.REQUEST_QUESTIONNAIRE, {
    latest: true,
    call: ({ categoryID, brandID, modelID }) =>
      postAPI<ApiEnvelopeV2<Questionnaire[]>>(`${V2}questionnaire/filter`, {
        category_id: categoryID,
        brand_id: brandID,
        model_id: modelID,
      }),
    test: (reply) => reply.responseData,
    success({ responseData }, { categoryID }) {
      const [questionnaire] = list(defaults.completeQuestionnaire)(responseData)
      return actions.successQuestionnaire(
        questionnaire && { ...questionnaire, categoryId: categoryID, readAt: Date.now() },
      )
    },
    fail: actions.failQuestionnaire,
  }),
]
