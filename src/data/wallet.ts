import {
  answerOf,
  getAPI,
  postAPI,
  putAPI,
  type ApiEnvelopeV2,
  type ApiError,
  type ServiceErrorBody,
} from './http'
import type { SecurityFeeStatus, Transaction, UserPreferences, Wallet } from './records'
import { DM, V2 } from './url'

/** `status` says only that the server answered. Whether it is a refusal is told by `isRefusal(data)`. */
export type WalletApiResult<Body> = { status: true; data: Body } | { status: false; data: ApiError }

/** `key` names a field that only a success has. */
export async function settle<Body extends object>(
  call: Promise<Body>,
  key: string,
): Promise<WalletApiResult<Body>> {
  try {
    return { status: true, data: await answerOf(call, (reply) => key in reply) }
  } catch (error) {
    return { status: false, data: error as ApiError }
  }
}

export type OrRefusal<Body> = Body | ServiceErrorBody

export const getWalletDetails = () =>
  settle(getAPI<OrRefusal<Wallet>>(`${DM}wallet/my-wallet`), 'totalBalance')

export const getWalletTransactions = () =>
  settle(getAPI<OrRefusal<{ items: Transaction[] }>>(`${DM}wallet/transactions/my-transactions`), 'items')

/** Sends the whole available balance to the seller's bank account: the request names no amount. */
export const transferFundsFromWalletToBankAccount = () =>
  settle(postAPI<OrRefusal<Transaction>>(`${DM}wallet/transactions`), 'id')

export const getSecurityFeeStatus = () =>
  settle(
    getAPI<ApiEnvelopeV2<{ result: { status?: SecurityFeeStatus } }>>(`${V2}dm-securityfee/status`),
    'responseData',
  )

export const setUserWalletFirstVisit = () =>
  settle(
    putAPI<ApiEnvelopeV2<UserPreferences>>(`${V2}user/preferences`, { is_wallet_first_visit: false }),
    'responseData',
  )
