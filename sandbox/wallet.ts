/*
 * Keeps wallets as a list of entries and works out the balances from them, so no balance is
 * stored. A sale's payout starts in holdPayout as a pending credit, which releasePayout makes
 * available or cancelPayout voids; refundBuyer credits the buyer at once. withdraw turns the
 * available balance into a withdrawal entry. Whether a security fee counts depends on the user's
 * status in state.securityFees.
 */
import type { Wallet } from '#/data/records'

import { Refusal } from './http'
import { byId } from './lookup'
import { cents } from './money'
import type * as R from './records'
import type { State } from './state'

const sum = (entries: R.WalletEntry[]) => cents(entries.reduce((total, { amount }) => total + amount, 0))

/** Deposits and penalties make up the security fee, until a transfer has paid it out. */
const isOfFee = ({ type, amount, isPaidOut }: R.WalletEntry) =>
  (type === 'Deposit' || amount < 0) && !isPaidOut

/** A security fee counts for no balance while it is held. */
export function walletOf(state: State, userId: string): Wallet {
  const own = state.walletEntries.filter((entry) => entry.userId === userId)
  const isFeeFree = state.securityFees.get(userId) === 'Available'
  const credits = own.filter((entry) => entry.type !== 'Withdrawal' && (isFeeFree || !isOfFee(entry)))
  // Withdrawals are stored as positive amounts and subtracted. A pending one already lowers the
  // balance, and a failed one drops out, which gives the money back. A successful credit of 100, a
  // pending one of 40 and a pending withdrawal of 30 make 70 available, 40 on hold and 110 in
  // total.
  const withdrawals = own.filter(({ type, status }) => type === 'Withdrawal' && status !== 'Failed')

  const earned = sum(credits.filter(({ status }) => status === 'Success'))
  const availableBalance = cents(earned - sum(withdrawals))
  const onholdBalance = sum(credits.filter(({ status }) => status === 'Pending'))
  const totalBalance = cents(availableBalance + onholdBalance)
  return {
    totalBalance,
    availableBalance,
    onholdBalance,
    pendingTransactions: sum(withdrawals.filter(({ status }) => status !== 'Success')),
    balance: totalBalance,
  }
}

/** The whole available balance goes to the bank, and with it a security fee that is free. */
export function withdraw(state: State, userId: string) {
  // Read before the fee's status is deleted below, since a free fee is part of the amount.
  const amount = walletOf(state, userId).availableBalance
  if (amount <= 0) throw new Refusal('There is nothing to transfer.', 'لا يوجد رصيد للتحويل.')
  if (state.securityFees.get(userId) === 'Available') {
    // Marked entries count as ordinary credits from now on and offset the withdrawal. With a
    // deposit of 100 and earnings of 50, 150 goes out and 0 remains. Unmarked, the deposit would
    // drop out once the status is gone and leave -100.
    for (const entry of state.walletEntries)
      if (entry.userId === userId && isOfFee(entry)) entry.isPaidOut = true
    state.securityFees.delete(userId)
  }
  return addEntry(state, { userId, type: 'Withdrawal', status: 'Pending', amount })
}

type NewEntry = Pick<R.WalletEntry, 'userId' | 'type' | 'status' | 'amount'> & Partial<R.WalletEntry>

export function addEntry(state: State, entry: NewEntry): R.WalletEntry {
  // The defaults come first, so that the fields of the entry override them.
  const added = {
    id: state.newId(),
    at: state.now(),
    orderId: null,
    creditType: null,
    descriptionEn: null,
    descriptionAr: null,
    ...entry,
  }
  state.walletEntries.unshift(added)
  return added
}

/** An entry about an order carries the device's name. */
function about(state: State, order: R.Order) {
  const product = byId(state.products, order.productId)
  const model = byId(state.models, product?.modelId)
  return {
    orderId: order.id,
    descriptionEn: model?.fullNameEn ?? null,
    descriptionAr: model?.fullNameAr ?? null,
  }
}

const payoutEntry = (state: State, order: R.Order) =>
  state.walletEntries.find(
    ({ type, orderId, userId, amount }) =>
      type === 'Credit' && orderId === order.id && userId === order.sellerId && amount > 0,
  )

export function holdPayout(state: State, order: R.Order) {
  // An order has one payout entry, so a repeated call adds nothing.
  if (payoutEntry(state, order)) return
  const { payout } = order.sellerAmounts
  const entry = { userId: order.sellerId, type: 'Credit', status: 'Pending', amount: payout } as const
  addEntry(state, { ...entry, ...about(state, order) })
}

export function releasePayout(state: State, order: R.Order) {
  // The held entry is changed in place, and its time becomes that of the release. Without a held
  // entry nothing happens.
  const entry = payoutEntry(state, order)
  if (entry) Object.assign(entry, { status: 'Success', creditType: 'Payout', at: state.now() })
}

export function cancelPayout(state: State, order: R.Order) {
  const entry = payoutEntry(state, order)
  if (entry) entry.status = 'Canceled'
}

export function refundBuyer(state: State, order: R.Order) {
  const amount = order.buyerAmounts.total
  const entry = { userId: order.buyerId, type: 'Credit', status: 'Success', amount } as const
  addEntry(state, { ...entry, creditType: 'Refund', ...about(state, order) })
}
