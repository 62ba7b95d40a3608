import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PdfView } from '#/design/PdfView'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'
import { showAlert } from '#/platform/alert'
import { platformName } from '#/platform/device'

import { InvoicePage } from './InvoicePage'
import { saveInvoice } from './saveInvoice'

function showSaved() {
  const text = translate(platformName === 'ios' ? 'savedToDocuments' : 'savedToDownloads')
  showAlert(text, undefined, [{ text: translate('ok') }])
}

/** Saves an invoice of an order on the device. iOS, which has no list of downloads, shows it too. */
export function ViewInvoice({ route: { params } }: ScreenProps<'ViewInvoice'>) {
  const { url, order_number } = params.data
  const side = params.type === TYPE_ITEM_HISTORY.BOUGHT_ITEM ? 'Bought' : 'Sold'
  const name = `Velmo-Invoice-${side}-${order_number}.pdf`
  const download = useQuery({
    queryKey: ['Invoice', url, name],
    queryFn: async () => ({ file: await saveInvoice({ url, name }) }),
    // Each visit saves it once.
    gcTime: 0,
    staleTime: Infinity,
    retry: false,
  })
  const [isDrawn, setDrawn] = useState(false)
  const file = download.data?.file

  return (
    <InvoicePage
      isLoading={download.isFetching || (file !== undefined && !isDrawn)}
      onDownload={() => (download.data ? showSaved() : download.refetch())}
    >
      {file ? (
        <PdfView uri={file} title={name} onLoad={() => setDrawn(true)} onError={() => setDrawn(true)} />
      ) : download.data ? (
        <Saved name={name} />
      ) : (
        download.isError &&
        !download.isFetching && <ListEmptyComponent noAnswer onPress={() => void download.refetch()} />
      )}
    </InvoicePage>
  )
}

const Saved = ({ name }: { name: string }) => (
  <View style={styles.saved}>
    <Image source={Images.checkCircle} style={styles.icon} />
    <AppText size={16} weight="medium" align="center">
      {translate('InvoiceDownloadMessage')}
    </AppText>
    <AppText size={12} color={PALETTE.grey_500} align="center">
      {name}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  saved: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(8),
    padding: horizontalScale(32),
  },
  icon: { width: 48, height: 48, marginBottom: verticalScale(8) },
})
