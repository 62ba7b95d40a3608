/*
 * Checks the payloads and types of action creators from both action modules, by calling them
 * directly without a store. It covers the defaults for paging, the joining of a further page to
 * the held ones, and the flows whose type, order or loading flag is not what their name suggests.
 */
import * as actions from './actions'
import * as older from './older/actions'
import type { Listing, Order } from './records'

test.each([
  [undefined, 1, 10],
  [{ page: 0, size: 0 }, 1, 10],
  [{ page: 3 }, 3, 10],
  [{ page: 2, size: 5 }, 2, 5],
])('the pages of %j', (wanted, page, size) => {
  // Both creators must page alike, so each case runs through the two of them.
  for (const request of [actions.requestMySellProducts, older.requestMyActiveBids]) {
    expect(request(wanted).payload).toMatchObject({ page, size })
  }
})

test('a next page follows the ones held', () => {
  const listings = (...ids: string[]) => ids.map((_id) => ({ _id }) as Listing)
  const pagination = { pages: 2, total: 3 }
  const reply = { responseData: { pagination, productList: listings('c') } }
  const held = { productList: listings('a', 'b') }
  // Held listings come first and the new page after them, while `pagination` is that of the reply.
  // The type is the one of a first page, so the payload must hold the whole list.
  expect(older.successMySellProductsNext(reply, held)).toEqual({
    type: 'MY_SELL_PRODUCTS_SUCCESS',
    payload: { mySellProducts: { pagination, productList: listings('a', 'b', 'c') } },
  })
  // With nothing held, the result is the reply's own list.
  expect(older.successMyExpiredProductsNext(reply, undefined).payload.myExpiredProducts.productList).toEqual(
    listings('c'),
  )
})

test('flows with names or flags of their own', () => {
  const orders = ['a', 'b'].map((_id) => ({ _id }) as Order)
  const { type, payload } = older.getSoldProductSuccess({ productList: orders })
  // The orders come out in reverse of the reply: a, b becomes b, a.
  expect([type, payload.soldProducts]).toEqual(['GET_SOLD_PRODUCTS_SUCCESS', [orders[1], orders[0]]])

  expect(actions.resendMobileOTP('05').type).toBe('RESEND_MOBILE_OTP')
  expect(older.failMyExpiredProducts().type).toBe('MY_EXPIRED_PRODUCTS_FAIL')
  // These two requests leave their loading flag at false, though the work is only starting.
  expect(older.requestBoughtSoldProducts().payload).toEqual({ boughtSoldProductsLoading: false })
  expect(older.requestApplyFilter('c', [], [], '', '').payload.requestApplyFilterLoading).toBe(false)
  // toEqual treats an undefined field like a missing one, so this also passes without
  // `promoCodeMessage`.
  expect(actions.failValidateOnlyPromoCode().payload).toEqual({
    validatePromoCodeLoading: false,
    promoCodeMessage: undefined,
  })
})
