import type { Transaction } from '#/data/records'
import { translate } from '#/i18n/translate'

import { words } from '../shared/words'

type TransactionTexts = { title: [string, string]; message: string }

/** What a transaction's card says. The sign of a credit decides its title, its kind the message. */
export function textsOf(transaction: Transaction, amountWithCurrency: string): TransactionTexts {
  const { type, status, amount, metadata, description = '' } = transaction
  switch (`${type} ${status}`) {
    case 'Withdrawal Pending':
    case 'Withdrawal Processing':
      return {
        title: [translate('wallet.transferFromWalletLine1'), translate('wallet.transferFromWalletLine2')],
        message: words(
          translate('wallet.amountBeingTransferLine1'),
          translate('wallet.amountBeingTransferLine2'),
        ),
      }
    case 'Withdrawal Success':
      return {
        title: [translate('wallet.successfulTransferLine1'), translate('wallet.successfulTransferLine2')],
        message: words(translate('wallet.creditTransferLine1'), translate('wallet.creditTransferLine2')),
      }
    case 'Withdrawal Failed':
      return {
        title: [translate('wallet.failedTransferLine1'), translate('wallet.failedTransferLine2')],
        message: words(translate('wallet.transferFailedLine1'), translate('wallet.transferFailedLine2')),
      }
    case 'Credit Pending':
      return {
        title: [translate('wallet.fundsAddedLine1'), translate('wallet.fundsAddedLine2')],
        message: words(translate('wallet.creditAddedLine1'), translate('wallet.creditAddedLine2')),
      }
    case 'Credit Success':
      return {
        title: [creditTitle(amount, metadata), description],
        message: creditMessage(amount, metadata),
      }
    case 'Credit Canceled':
      return {
        title: [translate('wallet.canceledSale'), amountWithCurrency],
        message: words(translate('wallet.saleCanceledLine1'), translate('wallet.saleCanceledLine2')),
      }
    case 'Deposit Success':
    case 'Deposit Pending':
      return {
        title: [translate('wallet.depositSuccessLine1'), translate('wallet.depositSuccessLine2')],
        message: '',
      }
    default:
      return { title: [`${type} ${status}`, ''], message: `${type} ${status}` }
  }
}

function creditTitle(amount: number, metadata: Transaction['metadata']) {
  if (amount < 0) return translate('wallet.penaltyFeeTitleLine1')
  if (!metadata) return translate('wallet.fundsAddedSuccessLine1')
  if (metadata.creditType === 'Payout') return translate('wallet.payoutTitleSuccessLine1')
  return metadata.creditType === 'Refund' ? translate('wallet.refundTitleSuccessLine1') : ''
}

function creditMessage(amount: number, metadata: Transaction['metadata']) {
  if (metadata?.creditType === 'Payout') return translate('wallet.payoutSuccessLine1')
  if (metadata?.creditType === 'Refund') return translate('wallet.refundSuccessLine1')
  return translate(amount < 0 ? 'wallet.penaltyFeeLine1' : 'wallet.creditAddedSuccessLine1')
}

type Block = 'penalty' | 'ended' | 'deposit' | 'moved'

/** How the card is drawn. One without money has nothing to show. */
export function blockOf({ type, status, amount }: Transaction): Block | undefined {
  if (status === 'Canceled' || status === 'Failed') return 'ended'
  if (type === 'Deposit') return 'deposit'
  if (type === 'Credit' && status === 'Success' && amount < 0) return 'penalty'
  return amount > 0 ? 'moved' : undefined
}
