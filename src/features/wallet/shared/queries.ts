import { queryOptions, useQuery } from '@tanstack/react-query'

import { ApiError, isRefusal, type ServiceErrorBody } from '#/data/http'
import type { Id } from '#/data/records'
import { useUser } from '#/data/user'
import {
  getSecurityFeeStatus,
  getWalletDetails,
  getWalletTransactions,
  transferFundsFromWalletToBankAccount,
} from '#/data/wallet'
import type { WalletApiResult } from '#/data/wallet'

/** A refusal fails the read as well: it has nothing to show. */
async function read<Body extends object>(call: Promise<WalletApiResult<Body | ServiceErrorBody>>) {
  const { status, data } = await call
  if (!status) throw data
  if (isRefusal(data)) throw new ApiError(data.message, data.statusCode, data.message)
  return data as Body
}

export const WALLET_KEY = 'Wallet'

export const walletQuery = (userId: Id | undefined) =>
  queryOptions({
    queryKey: [WALLET_KEY, userId, 'balances'],
    queryFn: () => read(getWalletDetails()),
    enabled: userId !== undefined,
  })

/** The balances of the signed-in user's wallet. */
export const useWallet = () => useQuery(walletQuery(useUser()?._id))

/** All transactions, newest first. */
export function useTransactions() {
  const userId = useUser()?._id
  return useQuery({
    queryKey: [WALLET_KEY, userId, 'transactions'],
    queryFn: async () => (await read(getWalletTransactions())).items,
    enabled: userId !== undefined,
  })
}

/** How the seller's security fee stands. An empty status is none. */
export async function readSecurityFee() {
  const { responseData } = await read(getSecurityFeeStatus())
  return responseData?.result?.status || ('Not Set' as const)
}

/** A fee that the seller has left with the marketplace counts for any number of listings. */
export const isFeeHeld = (status?: string) => status === 'OnHold' || status === 'Available'

export function useSecurityFee() {
  const userId = useUser()?._id
  return useQuery({
    queryKey: [WALLET_KEY, userId, 'security fee'],
    queryFn: readSecurityFee,
    enabled: userId !== undefined,
  })
}

export const transferToBank = () => read(transferFundsFromWalletToBankAccount())
