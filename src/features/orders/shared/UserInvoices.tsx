/*
 * Offers a button that opens a sheet with an order's invoices, and leads from a chosen one to the
 * screen that shows it. The order's detail is held by the button's component, and each opening
 * reads it again. The sheet shows a spinner during any reading, then the list, a note that there
 * are no invoices yet, or a retry if no data is there. Choosing an invoice closes the sheet and
 * navigates.
 */
import { useState } from 'react'
import {
  ActivityIndicator,
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'

import type { Id } from '#/data/records'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { ScrollView } from '#/platform/lists'

import { getInvoiceName, type Invoice, invoiceAddress } from './invoice'
import { useOrderDetail } from './useOrderDetailsQuery'

type Props = {
  orderId: Id
  /**
   * Tells from which side the order is seen. It goes into the reading of the detail and on to the
   * invoice screen.
   */
  type: 'bought' | 'sold'
  /**
   * Without it the translated default is looked up on each render. The same text names the sheet
   * for screen readers.
   */
  printTitle?: string
  /**
   * This and the next one are added after the button's own styles, so they win where both set the
   * same property.
   */
  printBtnStyle?: StyleProp<ViewStyle>
  btnTitleStyle?: StyleProp<TextStyle>
}

/** A button with a sheet that lists the invoices of an order. */
export function UserInvoices({ orderId, type, printTitle = translate('printInvoice'), ...look }: Props) {
  const [isOpen, setOpen] = useState(false)
  // The sheet goes by isFetching, which also covers repeated readings: on a second opening the
  // spinner hides the earlier list until the new answer, so nobody picks from an outdated one.
  const { data, isFetching, refetch } = useOrderDetail({ orderId, type })
  const close = () => setOpen(false)

  // Opens first and reads afterwards, so the sheet answers the press at once and the spinner fills
  // the wait.
  function open() {
    setOpen(true)
    // Invoices are written some time after the order.
    void refetch()
  }

  function show({ url }: Invoice) {
    // This component can stay mounted beneath the invoice screen. If it weren't closed here, the
    // sheet would still be open on the way back.
    close()
    navigate('ViewInvoice', { data: { url: invoiceAddress(url), order_number: orderId }, type })
  }

  // The order of the checks inside the sheet matters: fetching comes first, then data, and the
  // retry is left for when a reading has ended with nothing to show.
  return (
    <>
      <PressNativeTouchable
        testID="btnPrintInvoice"
        onPress={open}
        style={[styles.button, look.printBtnStyle]}
      >
        <AppText size={16} color={COLORS.primaryBlue} align="center" style={look.btnTitleStyle}>
          {printTitle}
        </AppText>
      </PressNativeTouchable>
      <AppModal
        isVisible={isOpen}
        closeModal={close}
        showTopBorder={false}
        backdropOpacity={0.7}
        accessibilityLabel={printTitle}
      >
        <PressNativeTouchable
          testID="btnCloseModal"
          accessibilityLabel={translate('close')}
          onPress={close}
          style={styles.close}
        >
          <Image source={Images.close} style={styles.closeIcon} />
        </PressNativeTouchable>
        {isFetching ? (
          <ActivityIndicator size="large" color={COLORS.primaryBlue} style={styles.waiting} />
        ) : data ? (
          <InvoiceList invoices={data.invoice_urls} onChoose={show} />
        ) : (
          <ListEmptyComponent noAnswer onPress={() => void refetch()} style={styles.noAnswer} />
        )}
      </AppModal>
    </>
  )
}

/**
 * The list only reports the choice; closing and navigating stay with the component that owns the
 * sheet.
 */
type ListProps = { invoices: Invoice[]; onChoose: (invoice: Invoice) => void }

function InvoiceList({ invoices, onChoose }: ListProps) {
  // An answer without invoices differs from no answer: the order was read, so this shows a note
  // and no retry.
  if (invoices.length === 0) {
    return (
      <View style={styles.waiting}>
        <Image source={Images.emptyInvoices} style={styles.picture} />
        <AppText size={16} weight="medium" align="center">
          {translate('invoiceEmpty')}
        </AppText>
      </View>
    )
  }
  // The url serves as the key, so it has to be unique within an order. Each row has a boundary of
  // its own, which gets the invoice as its record.
  return (
    <ScrollView testID="modalPrintInvoice" contentContainerStyle={styles.list}>
      <AppText testID="txtHeadingPrintInvoice" accessibilityRole="header" size={18} weight="semi_bold">
        {translate('invoiceHeading')}
      </AppText>
      {invoices.map((invoice) => (
        <CardBoundary key={invoice.url} record={invoice}>
          <PressNativeTouchable onPress={() => onChoose(invoice)} style={styles.invoice}>
            <Image source={Images.IconFile} style={styles.icon} />
            <AppText testID={`btnInvoice${invoice.invoice_format}`} size={16}>
              {getInvoiceName(invoice)}
            </AppText>
          </PressNativeTouchable>
        </CardBoundary>
      ))}
    </ScrollView>
  )
}

/**
 * The close button is 44 square around an icon of 14, which leaves 15 on each side that can also
 * be pressed. The spinner and the empty note share one style, so the space around them stays the
 * same when one replaces the other. The list has no padding at its top, as the close button's
 * margin already keeps a distance there.
 */
const styles = StyleSheet.create({
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  close: { width: 44, height: 44, margin: 8, alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: 14, height: 14 },
  waiting: {
    alignItems: 'center',
    gap: verticalScale(16),
    paddingVertical: verticalScale(48),
    paddingHorizontal: horizontalScale(32),
  },
  noAnswer: { height: 'auto', paddingBottom: verticalScale(24) },
  picture: { width: 130, height: 130 },
  list: { gap: verticalScale(12), padding: horizontalScale(20), paddingTop: 0 },
  invoice: {
    minHeight: verticalScale(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    paddingHorizontal: horizontalScale(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: PALETTE.GREY_200,
  },
  icon: { width: 24, height: 24 },
})
