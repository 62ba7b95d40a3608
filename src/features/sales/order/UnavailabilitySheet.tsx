/*
 * Has the seller confirm once more that a device isn't available, and then sends that answer.
 * `useRequestSheet` links the request to the sheet: its ref goes to the modal, `send` starts the
 * request, and `isSending` drives both buttons. The parent mounts this to open it and learns
 * through `onClosed` when to take it away.
 */
import { useQueryClient } from '@tanstack/react-query'
import { Image, StyleSheet, View } from 'react-native'

import { useRequestSheet } from '#/app/helpers/useRequestSheet'
import type { Id } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { Modalize } from '#/design/Modalize'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { confirmAvailability, soldOrderQuery } from './soldOrder'

type Props = { dmOrderId: Id; onClosed: () => void }

/** Asks a seller before the sale is cancelled. Open from the moment it is mounted. */
export function UnavailabilitySheet({ dmOrderId, onClosed }: Props) {
  const queries = useQueryClient()
  const { sheet, close, send, isSending } = useRequestSheet({
    // The answer is fixed here, so this sheet can send nothing but the denial.
    request: () => confirmAvailability(dmOrderId, 'confirmed-unavailability', queries),
    // The key comes from the same `soldOrderQuery` that the details screen uses, so that screen
    // reads the order again and shows it as cancelled. Nothing waits for that read, hence `void`.
    onSuccess: () => void queries.invalidateQueries({ queryKey: soldOrderQuery(dmOrderId).queryKey }),
  })
  // While the request runs, the way back is disabled and the other button shows it as loading.
  // `send` is wrapped so that the press event isn't passed to it as an argument.
  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={!isSending} onClosed={onClosed}>
      <View style={styles.sheet}>
        <Image source={Images.above} style={styles.icon} />
        <AppText accessibilityRole="header" size={16} weight="bold" color={RED_INK} align="center">
          {translate('confirmUnavailability')}
        </AppText>
        <AppText align="center">{translate('confirmUnavailabilityMessage')}</AppText>
        <AppText weight="bold" align="center">
          {translate('confirmUnavailabilityNote')}
        </AppText>
        <AppButton
          testID="btnBack"
          variant="outline"
          title={translate('orderPageBtn')}
          disabled={isSending}
          onPress={close}
        />
        <AppButton
          testID="btnCancelSale"
          variant="danger"
          title={translate('productUnavailabilityBtn')}
          loading={isSending}
          onPress={() => send()}
        />
      </View>
    </Modalize>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: verticalScale(12),
    paddingVertical: verticalScale(24),
    paddingHorizontal: horizontalScale(24),
  },
  icon: { width: 48, height: 48 },
})
