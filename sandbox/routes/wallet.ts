import type { SecurityFeeStatus, Transaction } from '#/data/records'

import { inLanguage, isoDate, Refusal, type Call, type Routes } from '../http'
import { byId } from '../lookup'
import { createPdf, pdfReply } from '../pdf'
import type { WalletEntry } from '../records'
import { walletOf, withdraw } from '../wallet'

export const walletRoutes: Routes = ({ v2, dm }) => {
  dm.get('wallet/my-wallet', ({ state, me }) => walletOf(state, me().id))
  dm.get('wallet/transactions/my-transactions', (call) => {
    const own = call.state.walletEntries.filter(({ userId }) => userId === call.me().id)
    return { items: own.toSorted((a, b) => b.at - a.at).map((entry) => transactionReply(call, entry)) }
  })
  dm.get('wallet/transactions/pending-credits-sum', ({ state, me }) => ({
    sum: walletOf(state, me().id).onholdBalance,
  }))
  dm.post('wallet/transactions', (call) => {
    const { id, bankAccount } = call.me()
    if (!bankAccount) throw new Refusal('Add your bank account first.', 'أضف حسابك البنكي أولاً.')
    return transactionReply(call, withdraw(call.state, id))
  })

  v2.get('dm-securityfee/status', ({ state, me }): { result: { status?: SecurityFeeStatus } } => ({
    result: { status: state.securityFees.get(me().id) ?? undefined },
  }))
  v2.get('invoice/security-deduction/transaction/:transactionId/order/:orderId', ({ state, me, param }) => {
    const entry = byId(state.walletEntries, param('transactionId'))
    const order = byId(state.orders, param('orderId'))
    if (!order || entry?.userId !== me().id || entry.orderId !== order.id || entry.amount >= 0)
      throw new Refusal('This invoice does not exist.', 'هذه الفاتورة غير موجودة.')
    const rows: [string, string][] = [
      ['Order', order.number],
      ['Date', isoDate(entry.at).slice(0, 10)],
      ['Reason', entry.descriptionEn ?? ''],
      ['Amount', (-entry.amount).toFixed(2)],
    ]
    return pdfReply(createPdf('Security fee deduction', rows))
  })
}

function transactionReply(call: Call, entry: WalletEntry): Transaction {
  const { id, type, status, amount, creditType } = entry
  return {
    id,
    type,
    status,
    amount,
    createdAt: isoDate(entry.at),
    orderId: entry.orderId ?? '',
    description: inLanguage(call, entry, 'description') || undefined,
    metadata: creditType ? { creditType } : undefined,
  }
}
