import { list, record } from './complete'
import { completeTransaction, completeWallet } from './defaults'
import {
  answerOf,
  decisionOf,
  getAPI,
  outcomeOf,
  postAPI,
  putAPI,
  recordIn,
  type ApiEnvelopeV2,
  type ApiError,
  type ServiceErrorBody,
} from './http'
import type { SecurityFeeStatus, Transaction, UserPreferences, Wallet } from './records'
import { DM, V2 } from './url'

/** `status` says only that the server answered. Whether it is a refusal is told by `isRefusal(data)`. */
export type WalletApiResult<Body> = { status: true; data: Body } | { status: false; data: ApiError }

/** `complete` fills the gaps of a success. What else one has is told by `hasResult`, as for `answerOf`. */
export async function settle<Body extends object>(
  call: Promise<Body>,
  hasResult?: (reply: Body) => unknown,
  complete = (reply: Body) => reply,
): Promise<WalletApiResult<Body>> {
  try {
    const reply = await answerOf(call, hasResult)
    return { status: true, data: outcomeOf(reply, hasResult) === 'success' ? complete(reply) : reply }
  } catch (error) {
    return { status: false, data: error as ApiError }
  }
}

export type OrRefusal<Body> = Body | ServiceErrorBody

export const getWalletDetails = () =>
  settle(getAPI<OrRefusal<Wallet>>(`${DM}wallet/my-wallet`), recordIn, completeWallet)

type Transactions = { items: Transaction[] }

export const getWalletTransactions = () =>
  settle(
    getAPI<OrRefusal<Transactions>>(`${DM}wallet/transactions/my-transactions`),
    recordIn,
    record<Transactions>({ items: list(completeTransaction) }),
  )

/** Sends the whole available balance to the seller's bank account: the request names no amount. */
export const transferFundsFromWalletToBankAccount = () =>
  settle(postAPI<OrRefusal<Transaction>>(`${DM}wallet/transactions`), recordIn)

/** Nobody pays a second fee because the first one couldn't be read. */
export const getSecurityFeeStatus = () =>
  settle(
    decisionOf(
      getAPI<ApiEnvelopeV2<{ result?: { status?: SecurityFeeStatus } }>>(`${V2}dm-securityfee/status`),
    ),
  )

export const setUserWalletFirstVisit = () =>
  settle(putAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`, { is_wallet_first_visit: false }))
