import { Image, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import type { Transaction } from '#/data/records'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { GREEN_INK, RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { dateText } from '#/i18n/dates'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

import { blockOf, textsOf } from './texts'

/** One transaction of the wallet: green for money that moves, red for a penalty and for what came to nothing. */
export function TransactionCard({ transaction }: { transaction: Transaction }) {
  const currency = useCurrency()
  const { type, status, amount, createdAt } = transaction
  const block = blockOf(transaction)
  if (!block) return null

  const { title, message } = textsOf(transaction, `${amount} ${currency}`)
  const isRed = block === 'ended' || block === 'penalty'
  const [edge, ink] = isRed ? [PALETTE.DANGER, RED_INK] : [PALETTE.SUCCESS, GREEN_INK]
  const isPending = type === 'Credit' && status === 'Pending'

  return (
    <View testID="cardTransaction" style={[styles.card, { borderStartColor: edge }]}>
      <View style={styles.head}>
        <View style={styles.words}>
          {isPending && (
            <AppText size={11} color={COLORS.primaryBlue} style={styles.badge}>
              {translate('wallet.pendingToWithdraw').trim()}
            </AppText>
          )}
          <AppText weight="bold" color={ink}>
            {title[0]}
          </AppText>
          {!!title[1] && <AppText size={13}>{title[1]}</AppText>}
        </View>
        {block === 'penalty' ? (
          <AppText weight="bold" align="end" color={ink} style={styles.penalty}>
            {`${translate('wallet.penaltyAmount')} ${-amount} ${currency}`}
          </AppText>
        ) : (
          status !== 'Canceled' && (
            <View style={styles.amount}>
              <Image source={isRed ? Images.fundsDownArrow : Images.creditUpArrow} style={styles.icon} />
              <AppText testID="txtTransactionAmount" weight="bold">
                {`${amount.toFixed(2)} ${currency}`}
              </AppText>
            </View>
          )
        )}
      </View>
      <View style={styles.foot}>
        <AppText size={12} color={PALETTE.grey_500} style={styles.words}>
          {dateText(createdAt, 'DD/MM/YYYY | hh:mm A')}
        </AppText>
        {block === 'penalty' && <PrintInvoice transaction={transaction} />}
      </View>
      {!!message && block !== 'deposit' && (
        <View style={styles.message}>
          <Image source={Images.walletInfo} style={styles.icon} />
          <AppText size={12} color={COLORS.primaryBlue} style={styles.words}>
            {message}
          </AppText>
        </View>
      )}
    </View>
  )
}

const PrintInvoice = ({ transaction: { id, orderId } }: { transaction: Transaction }) => (
  <PressNativeTouchable
    onPress={() => navigate('SellerPaymentInvoice', { transactionId: id, orderId })}
    style={styles.print}
  >
    <Image source={Images.printInvoice} style={styles.icon} />
    <AppText size={12} weight="medium" color={COLORS.primaryBlue}>
      {translate('wallet.printInvoice')}
    </AppText>
  </PressNativeTouchable>
)

const styles = StyleSheet.create({
  card: {
    ...SHADOWS.S_SHADOW,
    gap: verticalScale(10),
    padding: horizontalScale(14),
    borderStartWidth: 3,
    borderRadius: 12,
    backgroundColor: COLORS.white,
  },
  head: { flexDirection: 'row', gap: horizontalScale(10) },
  words: { flex: 1 },
  badge: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    marginBottom: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 6,
    backgroundColor: 'rgba(0, 113, 242, 0.05)',
  },
  penalty: { maxWidth: '45%' },
  amount: { flexDirection: 'row', gap: 4 },
  icon: { width: 18, height: 18, resizeMode: 'contain' },
  foot: { flexDirection: 'row', alignItems: 'center' },
  print: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: 'rgba(23, 122, 226, 0.1)',
  },
  message: {
    flexDirection: 'row',
    gap: horizontalScale(8),
    padding: horizontalScale(10),
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 6,
    borderColor: PALETTE.grey_400,
  },
})
