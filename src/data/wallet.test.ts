import { isRefusal } from './http'
import { getOnHoldBalance, getUserWalletFirstVisit } from './older/services'
import {
  getSecurityFeeStatus,
  getWalletDetails,
  getWalletTransactions,
  setUserWalletFirstVisit,
  transferFundsFromWalletToBankAccount,
  type WalletApiResult,
} from './wallet'
import { control, startMarketplace } from '../../test/marketplace'
import { signIn } from '../../test/signIn'

let marketplace: ReturnType<typeof startMarketplace>
beforeEach(async () => {
  marketplace = startMarketplace()
  await signIn(marketplace, '0500000001')
})

/** The body of an answer that came. */
async function bodyOf<Body>(call: Promise<WalletApiResult<Body>>) {
  const result = await call
  if (!result.status) throw result.data
  return result.data
}

test('the available balance goes to the bank, once and whole', async () => {
  const before = await bodyOf(getWalletDetails())
  if (isRefusal(before)) throw before
  expect(before.availableBalance).toBeGreaterThan(0)
  expect(await bodyOf(getOnHoldBalance())).toEqual({ sum: before.onholdBalance })

  const requests = jest.spyOn(global, 'fetch')
  const transfer = await bodyOf(transferFundsFromWalletToBankAccount())
  expect(transfer).toMatchObject({ type: 'Withdrawal', amount: before.availableBalance })
  expect(requests.mock.calls[0]![1]!.body).toBeUndefined()

  expect(await bodyOf(getWalletDetails())).toMatchObject({
    availableBalance: 0,
    pendingTransactions: before.pendingTransactions + before.availableBalance,
  })
  expect(await bodyOf(getWalletTransactions())).toMatchObject({ items: expect.arrayContaining([transfer]) })

  const again = await transferFundsFromWalletToBankAccount()
  expect(again.status).toBe(true)
  expect(isRefusal(again.data)).toBe(true)
})

test('a missing total or list costs nothing else', async () => {
  const answer = (path: string, body: object) => control(marketplace, 'fault', { path, status: 200, body })
  await answer('my-wallet', { availableBalance: 50 })
  await answer('my-transactions', { total: 1 })
  expect(await bodyOf(getWalletDetails())).toMatchObject({ availableBalance: 50, totalBalance: 0 })
  expect(await bodyOf(getWalletTransactions())).toMatchObject({ items: [] })
})

test('the first visit is remembered, beside the other preferences', async () => {
  const { responseData } = await bodyOf(getUserWalletFirstVisit())
  await setUserWalletFirstVisit()
  expect((await bodyOf(getUserWalletFirstVisit())).responseData!.preferences).toEqual({
    ...responseData!.preferences,
    is_wallet_first_visit: false,
  })
})

test('an answer that never comes is told, not thrown', async () => {
  expect(await bodyOf(getSecurityFeeStatus())).toMatchObject({ responseData: { result: {} } })
  const body = { status: 'fail', code: 429, message: 'Too many requests' }
  await control(marketplace, 'fault', { path: 'securityfee', times: 1, status: 429, body })
  expect(await getSecurityFeeStatus()).toMatchObject({ status: false })
  await control(marketplace, 'fault', { path: 'securityfee', noReply: true })
  expect(await getSecurityFeeStatus()).toEqual({ status: false, data: expect.objectContaining({ code: 0 }) })
})
