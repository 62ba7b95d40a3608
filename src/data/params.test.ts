import type { Navigation } from '#/navigation/params'

import { openDraft, requestAcceptBid, requestAddAddress, requestOrderDetails } from './actions'
import { requestReferralCode } from './older/actions'
import { params, type Params, type StoreAction } from './params'
import type { Model, Order } from './records'

const start = params(undefined, { type: 'CLEAR_BIDS_DATA' })
const after = (held: Partial<Params>, ...actions: StoreAction[]) =>
  actions.reduce(params, { ...start, ...held } as Params)

const model = (_id: string, brand_id = 'x') => ({ _id, brand_id }) as Model
const found = (...models: Model[]): StoreAction => ({ type: 'MODELS_SUCCESS', payload: { models } })
const ids = ({ models }: Params) => models.map(({ _id }) => _id).join('')

test('models add up until an empty list comes', () => {
  const both = [found(model('a'), model('b')), found(model('c'))]
  expect(ids(after({}, ...both))).toBe('abc')
  expect(ids(after({}, ...both, found()))).toBe('')
  expect(ids(after({}, ...both, { type: 'MODELS_SUCCESS_ONCE', payload: { models: [model('d')] } }))).toBe(
    'd',
  )
  expect(ids(after({}, ...both, { type: 'MODELS_FAILED', payload: { requestModelsLoading: false } }))).toBe(
    'abc',
  )
})

test('clearing one brand leaves the models of the others', () => {
  const held = { models: [model('a', 'x'), model('b', 'y')] }
  const cleared = after(held, { type: 'REQUEST_CLEAR_SPECIFIC_BRAND', payload: { brand_id: 'x' } })
  expect(ids(cleared)).toBe('b')
})

test('the draft takes fields one by one, replaces records whole and starts empty again', () => {
  const update = (selling: object, more = {}): StoreAction => ({
    type: 'UPDATE_SELLING',
    payload: { selling, ...more },
  })
  const first = update({ model: { _id: 'a', model_name: 'A' }, score: 90 })
  const second = update({ model: { _id: 'b' }, score: undefined }, { isSell: false })
  const held = after({}, first, second)
  expect(held.selling).toEqual({ model: { _id: 'b' } })
  expect(held.isSell).toBe(true)
  expect(after(held, openDraft()).selling).toEqual({ key: expect.any(String) })
})

test.each<[StoreAction, Partial<Params>, Partial<Params>]>([
  [
    { type: 'CLEAR_PROMOCODE', payload: { dataCleared: false } },
    { promocodeDate: { code: 'A' } },
    { promocodeDate: {}, dataCleared: false },
  ],
  [
    { type: 'CLEAR_BIDS_DATA' },
    { productBidCalculated: { sellData: undefined } },
    { productBidCalculated: {} },
  ],
  [
    { type: 'CLEAR_CHECKOUT_PAYMENT_DATA' },
    { orderDetails: { _id: 'o', checkout_id: 'c' } as Partial<Order>, biddingResponse: { bid_id: 'b' } },
    { orderDetails: { _id: 'o', checkout_id: '' } as Partial<Order>, biddingResponse: {} },
  ],
  [{ type: 'SELL_STATUS', payload: { isSell: false, dataCleared: false } }, {}, { isSell: false }],
])('%j changes its own keys alone', (action, held, changed) => {
  expect(after(held, action)).toEqual({ ...start, ...held, ...changed })
})

test('a request changes its loading flag and what it empties, whatever its arguments are called', () => {
  const held = after({
    ...{ user: { name: 'Salman' }, address: { responseData: [] }, promoType: 'Fixed', isAcceptedBid: true },
  } as object)
  const typed = { street: 'Wadi', district: 'Malqa', city: 'Riyadh', postal_code: '12345' }
  const navigation = {} as Navigation
  expect(after(held, requestAddAddress(typed, navigation, 'u'))).toEqual({ ...held, addAddressLoading: true })
  expect(after(held, requestReferralCode(navigation, 'Percentage', 0, 10))).toEqual({
    ...held,
    boughtSoldProductsLoading: false,
  })
  expect(after(held, requestAcceptBid('p', 'b', navigation))).toEqual({
    ...held,
    mySellProductsLoading: true,
    isAcceptedBid: false,
  })
})

test('an order that is read again stays in place, another one does not', () => {
  const held = { orderDetails: { _id: 'o' } as Partial<Order> }
  expect(after(held, requestOrderDetails('o')).orderDetails).toBe(held.orderDetails)
  expect(after(held, requestOrderDetails('p')).orderDetails).toEqual({})
})
