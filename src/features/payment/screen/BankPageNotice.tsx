import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'

import { readPayments } from '#/data/openPayments'
import { isAtBank, type Subject, subjectOf } from '#/data/paymentState'
import { AppText } from '#/design/AppText'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { useIsChecking } from '../shared/settle'

/** Warns that the bank's page of an earlier try may still be open: whoever approves it after paying again pays twice. */
export function BankPageNotice({ subject, isPaying }: { subject: Subject; isPaying: boolean }) {
  const [isOpen, setOpen] = useState(false)
  const isBusy = useIsChecking(subject) || isPaying
  useFocusEffect(
    useCallback(() => {
      if (isBusy) return
      void readPayments().then((payments) =>
        setOpen(payments.some((payment) => isAtBank(payment) && subjectOf(payment) === subject)),
      )
    }, [subject, isBusy]),
  )
  if (!isOpen) return null
  return (
    <AppText accessibilityRole="alert" size={12} color={PALETTE.grey_500} align="center" style={styles.text}>
      {translate('bankPageMayBeOpen')}
      {subject !== 'fee' && ` ${translate('bankPagePaysOldOrder')}`}
    </AppText>
  )
}

const styles = StyleSheet.create({
  text: {
    paddingVertical: verticalScale(10),
    paddingHorizontal: horizontalScale(20),
    borderTopWidth: 1,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.WHITE,
  },
})
