import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { putAPI, resultOf, type ApiError, type ApiEnvelopeV1 } from '#/data/http'
import type { Id } from '#/data/records'
import { V1 } from '#/data/url'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { showError } from '#/design/showError'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

const durations = () => [
  { days: 30, title: translate('1month') },
  { days: 14, title: translate('2weeks') },
  { days: 7, title: translate('1week') },
  { days: 3, title: translate('3days') },
  { days: 1, title: translate('1day') },
]

const renew = (product_id: Id, days: number) =>
  resultOf(
    putAPI<ApiEnvelopeV1>(`${V1}product/renew/${encodeURIComponent(product_id)}/days/${days}`, {
      product_id,
      days,
    }),
  )

type Props = {
  productId: Id
  changeStatusOpenRenewModal: () => void
  updateProductDetailsAfterRenew: () => void
}

/** Asks for how long a listing is to be shown. Open from the moment it is mounted. */
export function ModalRenewProduct({ productId, ...owner }: Props) {
  const [days, setDays] = useState<number>()
  const sheet = useRef<ModalizeRef>(null)
  useEffect(() => sheet.current?.open(), [])

  const close = () => sheet.current?.close(owner.changeStatusOpenRenewModal)

  async function onRenewThisListing() {
    if (!days) return
    close()
    try {
      await renew(productId, days)
      owner.updateProductDetailsAfterRenew()
    } catch (error) {
      crash.recordError(error)
      showError((error as ApiError).reason)
    }
  }

  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={false}>
      <View style={styles.content}>
        <AppText
          testID="txtRenewListing"
          accessibilityRole="header"
          size={18}
          weight="semi_bold"
          align="center"
        >
          {translate('renewListingFor')}
        </AppText>
        <View style={styles.durations}>
          {durations().map((duration) => {
            const isChosen = duration.days === days
            return (
              <PressNativeTouchable
                key={duration.days}
                testID="btnItem"
                accessibilityRole="radio"
                accessibilityState={{ checked: isChosen }}
                onPress={() => setDays(duration.days)}
                style={[styles.duration, isChosen && styles.chosen]}
              >
                <AppText testID="txtItemName" color={isChosen ? COLORS.primaryBlue : COLORS.black}>
                  {duration.title}
                </AppText>
              </PressNativeTouchable>
            )
          })}
        </View>
        <AppButton
          testID="btnRenew"
          titleTestID="txtRenewListing"
          title={translate('renewListingBtn')}
          disabled={!days}
          onPress={onRenewThisListing}
        />
        <AppButton
          testID="btnCancel"
          titleTestID="txtCancel"
          variant="plain"
          title={translate('cancel')}
          onPress={close}
        />
      </View>
    </Modalize>
  )
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), padding: horizontalScale(20) },
  durations: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: horizontalScale(10),
    marginBottom: verticalScale(16),
  },
  duration: {
    width: horizontalScale(100),
    minHeight: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: PALETTE.GREY_200,
    backgroundColor: PALETTE.GREY_200,
  },
  chosen: { borderColor: COLORS.primaryBlue, backgroundColor: COLORS.white },
})
