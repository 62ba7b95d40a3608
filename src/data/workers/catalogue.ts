import { showError } from '#/design/showError'
import { translate } from '#/i18n/translate'

import * as actions from '../actions'
import { answerOf, getAPI, postAPI, type ApiEnvelopeV1, type ApiEnvelopeV2 } from '../http'
import type {
  AnsweredQuestion,
  Bank,
  Brand,
  Category,
  Feed,
  Id,
  Model,
  ModelSummary,
  Product,
  ProductCard,
  Questionnaire,
  Setting,
  Variant,
} from '../records'
import { types } from '../types'
import { Backend, CacheType, getUrl, V1, V2 } from '../url'
import { request } from './family'

const encode = encodeURIComponent
const ids = (list: Id[]) => list.map(encode).join(',')

const answersOf = (productId: Id) =>
  getAPI<ApiEnvelopeV2<AnsweredQuestion[]>>(`${V2}response/filter/${encode(productId)}`)

const modelsOf = ({ categoryID, brandID }: { categoryID: Id; brandID: Id }) =>
  getAPI<ApiEnvelopeV1<{ modelList: Model[] }>>(`${V1}model/${encode(categoryID)}/${encode(brandID)}`)

/** The accessories that come with a device are the choices of the question about its box. */
const BOX_QUESTION = 4

function accessoriesOf(answered?: AnsweredQuestion[]) {
  const box = answered?.findLast(({ order }) => order === BOX_QUESTION)
  return box ? box.answers.find(({ sub_choices }) => sub_choices?.length)?.sub_choices : null
}

export const catalogueWorkers = [
  request(types.REQUEST_CATEGORIES, {
    call: () => getAPI<ApiEnvelopeV2<Category[]>>(`${V2}category`),
    test: (reply) => reply.responseData,
    success: actions.successCategories,
    fail: actions.failCategories,
  }),
  request(types.REQUEST_CATEGORY_PRODUCTS, {
    latest: true,
    call: ({ categoryID }) =>
      getAPI<ApiEnvelopeV2<ModelSummary[] | { docs: ModelSummary[] }>>(
        `${V2}model/summary/${encode(categoryID)}?page=1&size=10`,
      ),
    test: (reply) => reply.responseData,
    success: actions.successCategoryProducts,
    fail: actions.failCategoryProducts,
  }),
  request(types.REQUEST_APPLY_FILTER, {
    latest: true,
    call: ({ categoryID, brand, model, priceMax, priceMin }) =>
      getAPI<ApiEnvelopeV2<ModelSummary[]>>(
        `${V2}model/summary/${encode(categoryID)}?priceMax=${encode(priceMax)}` +
          `&apriceMin=${encode(priceMin)}&brands=${ids(brand)}&models=${ids(model)}`,
      ),
    test: (reply) => reply.responseData,
    success: actions.successApplyFilter,
    fail: actions.failApplyFilter,
  }),
  request(types.REQUEST_BRANDS, {
    latest: true,
    call: ({ categoryID }) =>
      getAPI<ApiEnvelopeV1<{ brandList: Brand[] }>>(`${V1}brand/${encode(categoryID)}`),
    test: (reply) => reply.brandList,
    success: actions.successBrands,
    fail: actions.failBrands,
  }),
  request(types.REQUEST_MODELS, {
    call: modelsOf,
    test: (reply) => reply.modelList,
    success: actions.successModels,
    fail: actions.failModels,
  }),
  request(types.REQUEST_MODELS_ONCE, {
    latest: true,
    call: modelsOf,
    test: (reply) => reply.modelList,
    success: actions.successModelsOnce,
    fail: actions.failModels,
  }),
  request(types.REQUEST_CAPACITIES, {
    latest: true,
    call: ({ modelID }) =>
      getAPI<ApiEnvelopeV1<{ capacityList: Variant[] }>>(`${V1}capacity/${encode(modelID)}`),
    test: (reply) => reply.capacityList,
    success: actions.successCapacities,
    fail: actions.failCapacities,
  }),
  request(types.REQUEST_PRODUCTS_BY_MODEL, {
    latest: true,
    call: ({ modelID, totalAvailableProducts, userCity }) =>
      getAPI<ApiEnvelopeV2<ProductCard[]>>(
        `${V2}product/get-mpp-products/${encode(modelID)}` +
          `?page=1&size=${totalAvailableProducts}&userCity=${encode(userCity)}`,
      ),
    test: (reply) => reply.responseData?.length,
    success: actions.successProductsByModel,
    fail: actions.failProductsByModel,
    failed: () => showError(),
  }),
  request(types.REQUEST_SETTINGS, {
    call: () => getAPI<ApiEnvelopeV2<Setting[]>>(getUrl(CacheType.SHORT, Backend.V2API, 'setting')),
    test: (reply) => reply.responseData,
    success: actions.successSettings,
    fail: actions.failSettings,
  }),
  request(types.REQUEST_BANKS, {
    call: () => getAPI<ApiEnvelopeV1<{ bankList: Bank[] }>>(`${V1}banks`),
    test: (reply) => reply.bankList,
    success: actions.successBanks,
    fail: actions.failBanks,
  }),
  request(types.REQUEST_HOT_DEALS, {
    call: ({ hotDealsId }) => getAPI<ApiEnvelopeV2<Feed>>(`${V2}feed/preview/${encode(hotDealsId)}`),
    test: (reply) => reply.responseData,
    success: (reply) => actions.successHotDeals(reply.responseData),
    fail: actions.failedHotDeals,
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
    success({ responseData: [questionnaire] }, { categoryID }) {
      return actions.successQuestionnaire(
        questionnaire && { ...questionnaire, categoryId: categoryID, readAt: Date.now() },
      )
    },
    fail: actions.failQuestionnaire,
  }),
  request(types.REQUEST_QUESTIONS_LIST, {
    latest: true,
    call: ({ productId }) => answersOf(productId),
    test: (reply) => reply.responseData,
    success: actions.successQuestionsList,
    fail: actions.failQuestionsList,
  }),
  request(types.REQUEST_PRODUCT_DETAILS, {
    latest: true,
    call: async ({ productId }) => {
      const detail = await getAPI<ApiEnvelopeV1<{ productData: Product }>>(
        `${V1}product/detail/${encode(productId)}`,
      )
      const answered = await answerOf(answersOf(productId), ({ responseData }) => responseData)
      return { ...detail, answered: answered.responseData }
    },
    test: (reply) => reply.productData,
    success: ({ productData, answered }, { comesFromSellMyProducts }) =>
      actions.successProductDetails(
        productData,
        accessoriesOf(answered),
        answered ?? null,
        comesFromSellMyProducts,
      ),
    fail: actions.failProductDetails,
    refused: ({ message }) => showError(message),
  }),
  request(types.REQUEST_SELLER_ANSWER, {
    call: ({ product_id, question_id, answer }) =>
      postAPI<ApiEnvelopeV1>(`${V1}product/answer`, { product_id, question_id, answer }),
    success: actions.successSellerAnswer,
    then: ({ index, postSuccess }) => postSuccess(index),
    fail: actions.failSellerAnswer,
    refused: ({ message }, { postFail }) => postFail(message),
    failed: (_, { postFail }) => postFail(translate('noAnswer')),
  }),
]
