/*
 * Lets the seller pick one of five durations and sends the renewal of one listing. The pick lives
 * in state, and useRequestSheet supplies the sheet, the sending and the closing. Nothing is sent
 * until a duration is chosen. After success the owner is told to update, and once the sheet has
 * closed it is told so that it can take this component away.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useRequestSheet } from '#/app/helpers/useRequestSheet'
import { renewListing } from '#/data/listings'
import type { Id, ISODate } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize } from '#/design/Modalize'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/**
 * A function and not a constant, so that the titles are translated when the sheet is drawn and not
 * once when the module loads. The number of days is at once the key, the mark of the chosen one
 * and the value sent, so it must be unique and above zero.
 */
const durations = () => [
  { days: 30, title: translate('1month') },
  { days: 14, title: translate('2weeks') },
  { days: 7, title: translate('1week') },
  { days: 3, title: translate('3days') },
  { days: 1, title: translate('1day') },
]

type Props = {
  productId: Id
  expiryDate: ISODate
  /**
   * Called once the sheet has closed. The card clears its state here, which unmounts the sheet, so
   * that the next press mounts it anew with nothing chosen.
   */
  changeStatusOpenRenewModal: () => void
  updateProductDetailsAfterRenew: () => void
}

/** Asks for how long a listing is to be shown. Open from the moment it is mounted. */
export function ModalRenewProduct({ productId, expiryDate, ...owner }: Props) {
  // Undefined until a choice is made, which keeps the button disabled.
  const [days, setDays] = useState<number>()
  const { sheet, close, send, isSending } = useRequestSheet({
    // The current expiry date goes along with the days chosen.
    request: (chosen: number) => renewListing(productId, chosen, expiryDate),
    onSuccess: owner.updateProductDetailsAfterRenew,
  })

  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={false} onClosed={owner.changeStatusOpenRenewModal}>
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
            // At most one matches, as the choice is a single number; pressing 7 after 14 leaves
            // just 7 checked.
            const isChosen = duration.days === days
            return (
              <PressNativeTouchable
                key={duration.days}
                testID="btnItem"
                accessibilityRole="radio"
                accessibilityState={{ checked: isChosen }}
                disabled={isSending}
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
          loading={isSending}
          onPress={() => days && send(days)}
        />
        <AppButton
          testID="btnCancel"
          titleTestID="txtCancel"
          variant="plain"
          title={translate('cancel')}
          disabled={isSending}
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
