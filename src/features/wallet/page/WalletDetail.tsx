/*
 * Shows the wallet with its balances, security fee, latest transaction and a few questions, and
 * leads a transfer from the first press to its result. The transfer button opens a first sheet,
 * its yes opens the bank sheet, and the yes of that one calls transfer with the account id the
 * user saw. The account is checked once more before the request goes out, and a lost answer is
 * settled by looking at the balance. Whatever the outcome, the wallet queries are read again at
 * the end.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { sendWhatsApp } from '#/app/helpers/whatsApp'
import { MixpanelParams } from '#/constants/events'
import { requestUserProfile } from '#/data/actions'
import type { ApiError } from '#/data/http'
import { readProfile } from '#/data/profile'
import { recover } from '#/data/recover'
import { useDispatch } from '#/data/store'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { FoldingCard } from '#/design/FoldingCard'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { showError } from '#/design/showError'
import { Skeleton } from '#/design/Skeleton'
import { openToast } from '#/design/toast'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { UnreadLine } from '#/design/UnreadSection'
import { VelmoLoader } from '#/design/VelmoLoader'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { goBack, navigate } from '#/navigation/navigate'
import { useIsInFront } from '#/navigation/useIsInFront'
import { mixpanel } from '#/platform/analytics'
import { windowSize } from '#/platform/window'

import { BalanceTiles, WalletCard } from './Balances'
import { BankConfirmation } from './BankConfirmation'
import { SecurityFee } from './SecurityFee'
import { WalletConfirmationPopup } from './WalletConfirmationPopup'
import { transferToBank, useSecurityFee, useTransactions, useWallet, WALLET_KEY } from '../shared/queries'
import { TransactionCard } from '../transactions/TransactionCard'

/** The seller's money, and the way to have it sent to the bank. */
export function WalletDetail() {
  const dispatch = useDispatch()
  const user = useUser()
  const queries = useQueryClient()
  const wallet = useWallet()
  const fee = useSecurityFee()
  // Called later as a function, because the answer is needed after the awaits in transfer, when
  // the user may have moved to another screen.
  const isInFront = useIsInFront()
  // Shows the loader from the confirmation until the request has been settled either way.
  const [isTransferring, setTransferring] = useState(false)
  const transferSheet = useRef<ModalizeRef>(null)
  const bankSheet = useRef<ModalizeRef>(null)
  // Falls back to 0 while no balance has been read, which keeps the transfer button disabled.
  // hasLeft also compares against this value.
  const available = wallet.data?.availableBalance ?? 0
  // Marks as stale each query whose key begins with WALLET_KEY and reads those in use again, not
  // just the balance.
  const readAgain = () => void queries.invalidateQueries({ queryKey: [WALLET_KEY] })

  // The name may have been changed on another device.
  useEffect(() => {
    dispatch(requestUserProfile())
  }, [dispatch])

  /** The whole available balance is sent, or nothing. */
  async function hasLeft() {
    // A refetch that fails does not throw but comes back with isSuccess false, even though the old
    // data is still there. The answer is then false, so a transfer is not taken as sent without
    // proof.
    const { data, isSuccess } = await wallet.refetch()
    // Here available is the amount from the render in which the transfer was confirmed, and the
    // refetch does not change it in this closure. With 500 before and 0 now the money has left;
    // with 500 before and 500 now it has not.
    return isSuccess && data.availableBalance < available
  }

  /** The request names no account. One that was saved since the question needs a question of its own. */
  async function transfer(iban: string) {
    setTransferring(true)
    try {
      // Read straight from the server and not from the bank sheet's query, which may be out of
      // date by the time the user has answered.
      const { bankDetail } = await readProfile()
      if (bankDetail?.accountId === iban) {
        // hasLeft goes along for the case that the request reached the server and its answer was
        // lost. Sending again without that check could ask for a second transfer.
        await recover(transferToBank(), hasLeft)
        // A user who has gone elsewhere in the meantime stays there and gets a toast in place of
        // the status screen.
        if (isInFront()) navigate('WalletPaymentStatus')
        else openToast(translate('wallet.paymentSuccessHeading'), 's')
        mixpanel.track(MixpanelParams.Wallet_withdrawal_submit_success)
      } else {
        // Nothing has been sent at this point. If the user agreed to account A and B is on record
        // now, the bank sheet opens again to ask about B.
        showError(translate('wallet.accountChanged'))
        if (isInFront()) bankSheet.current?.open()
      }
    } catch (error) {
      // A failed profile read and a failed transfer both end here. The error goes no further, so
      // the two lines below run in either case.
      showError((error as ApiError).reason)
    }
    setTransferring(false)
    // Needed after a failure too, because the balance on screen may no longer be the one on the
    // server.
    readAgain()
  }

  // isLoadingError means that no read has succeeded yet, so a later failure leaves the known
  // balances without the error line. The sheets follow one another through the callback given to
  // close, which keeps the second from opening over the first. A fee that could not be read leaves
  // its place empty.
  return (
    <>
      <Screen
        testID="screenWalletDetail"
        header={
          <HeaderWithTitle
            title={translate('wallet.walletDetails')}
            hasBackButton
            onBackPressHandler={() => goBack()}
            CommandButtonComponent={Help}
            onCommandPressHandler={() => void sendWhatsApp()}
          />
        }
        style={styles.content}
        footer={
          <View style={styles.bar}>
            <AppButton
              testID="btnTransfer"
              title={translate('wallet.transferCredit')}
              disabled={available <= 0}
              onPress={() => transferSheet.current?.open()}
            />
          </View>
        }
      >
        <WalletCard wallet={wallet} owner={user?.name || translate('wallet.defaultOwnerName')} />
        {wallet.isLoadingError && <UnreadLine onTryAgain={readAgain} />}
        <BalanceTiles wallet={wallet} />
        {fee.isLoading && <Skeleton style={styles.feeToCome} />}
        {fee.data && <SecurityFee status={fee.data} />}
        <LatestTransaction />
        <Questions />
      </Screen>
      <Modalize ref={transferSheet}>
        <WalletConfirmationPopup
          title="wallet.transferTitle"
          description="wallet.transferDescription"
          noTitle="wallet.transferNoTitle"
          yesTitle="wallet.transferYesTitle"
          onPressNo={() => transferSheet.current?.close()}
          onPressYes={() => transferSheet.current?.close(() => bankSheet.current?.open())}
        />
      </Modalize>
      <Modalize ref={bankSheet}>
        <BankConfirmation
          onChange={() =>
            bankSheet.current?.close(() => navigate('AddBankDetailsScreen', { status: 'update' }))
          }
          onConfirm={(iban) => bankSheet.current?.close(() => void transfer(iban))}
        />
      </Modalize>
      <VelmoLoader isVisible={isTransferring} />
    </>
  )
}

/**
 * Passed to the header as a component, without a press handler of its own. The header gets the
 * handler separately.
 */
const Help = () => (
  <View style={styles.help}>
    <Image source={Images.callUs} style={styles.helpIcon} />
    <AppText size={12}>{translate('wallet.needHelp')}</AppText>
  </View>
)

/**
 * Reads the transactions itself, so waiting or failing here does not hold up the rest of the
 * screen.
 */
function LatestTransaction() {
  const { data, isLoading, isLoadingError } = useTransactions()
  // Takes the first entry without sorting, so it is the latest only as long as useTransactions
  // gives the newest first.
  const latest = data?.[0]
  if (isLoading) return <Skeleton style={styles.latestToCome} />
  // The picture says that there are none, which nobody knows after a failed read.
  if (isLoadingError) return null
  // Reached after loading and failure have been ruled out, so a missing first entry means an empty
  // list.
  if (!latest) {
    return (
      <AppImage
        source={byLanguage(Images.walletEmptyTransaction, Images.walletEmptyTransactionAr)}
        contentFit="contain"
        style={styles.empty}
      />
    )
  }
  return (
    <View style={styles.section}>
      <Heading
        icon={Images.transactionActivity}
        title={translate('wallet.transactionActivity')}
        link={translate('wallet.seeAll')}
        onPress={() => navigate('WalletTransactionHistory')}
      />
      <TransactionCard transaction={latest} />
    </View>
  )
}

/**
 * These three questions come from the translations and not from the lists in faq/entries.ts, so a
 * change there does not show up here.
 */
const Questions = () => (
  <View style={styles.section}>
    <Heading
      icon={Images.walletFAQ}
      title={translate('wallet.faqHeading')}
      link={translate('wallet.showAll')}
      onPress={() => navigate('WalletFAQ')}
    />
    <FoldingCard title={translate('wallet.faqQuestion1')}>{translate('wallet.faqAnswer1')}</FoldingCard>
    <FoldingCard title={translate('wallet.faqQuestion2')}>{translate('wallet.faqAnswer2')}</FoldingCard>
    <FoldingCard title={translate('wallet.faqQuestion3')}>{translate('wallet.faqAnswer3')}</FoldingCard>
  </View>
)

type HeadingProps = { icon: number; title: string; link: string; onPress: () => void }

/**
 * The title takes the free width, which pushes the link to the far end of the row.
 */
const Heading = ({ icon, title, link, onPress }: HeadingProps) => (
  <View style={styles.heading}>
    <Image source={icon} style={styles.headingIcon} />
    <AppText accessibilityRole="header" weight="semi_bold" style={styles.title}>
      {title}
    </AppText>
    <PressNativeTouchable onPress={onPress} style={styles.link}>
      <AppText size={12} weight="medium" color={COLORS.primaryBlue}>
        {link}
      </AppText>
    </PressNativeTouchable>
  </View>
)

/**
 * The two placeholder heights, 102 and 134, are fixed and do not follow the cards they stand in
 * for. The empty picture takes a quarter of the window height as it was when this module loaded,
 * so 200 for a window of 800.
 */
const styles = StyleSheet.create({
  content: { gap: verticalScale(20), padding: horizontalScale(16) },
  bar: { paddingVertical: verticalScale(16), borderTopWidth: 1, borderColor: COLORS.border },
  help: { alignItems: 'center', gap: 2 },
  helpIcon: { width: 18, height: 18, resizeMode: 'contain' },
  feeToCome: { height: 102, borderRadius: 12 },
  latestToCome: { height: 134, borderRadius: 12 },
  empty: { width: '100%', height: windowSize.height * 0.25 },
  section: { gap: verticalScale(8) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  headingIcon: { width: 24, height: 24, resizeMode: 'contain' },
  title: { flex: 1 },
  link: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
})
