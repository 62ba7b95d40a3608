/*
 * Asks the buyer to confirm and then deletes the bid. useRequestSheet supplies the sheet's ref,
 * its closing, the sending and the busy flag, while this component supplies the request and what
 * follows a success. The two callbacks serve different moments: one runs when the sheet has
 * closed, whether or not anything was deleted, the other only after the request has succeeded.
 */
import { StyleSheet, View } from 'react-native'

import { useRequestSheet } from '#/app/helpers/useRequestSheet'
import { deleteBid } from '#/data/bids'
import type { Bid } from '#/data/records'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize } from '#/design/Modalize'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { BidAmount } from '#/features/product/shared/bids/BidAmount'
import { translate } from '#/i18n/translate'
import { trackEvent } from '#/platform/engagement'

type Props = {
  bid: Bid
  /**
   * Only shown beside the amount; neither the request nor the event uses it.
   */
  currency: string
  /** The sheet is closed. */
  changeStatusOpenDeleteModal: () => void
  /**
   * Passed on as onSuccess, so the owner can refresh its bids; cancelling doesn't reach it.
   */
  updateProductsAfterDelete: () => void
}

/** Asks before a bid is withdrawn, which refunds it. Open from the moment it is mounted. */
export function ModalDeleteBid({ bid, currency, ...owner }: Props) {
  const { sheet, close, send, isSending } = useRequestSheet({
    async request() {
      // Awaited before the event is tracked: if the deletion fails, the throw skips trackEvent and
      // no deletion is counted that didn't happen.
      await deleteBid(bid.id)
      trackEvent('Buyer - Bid Deleted', {
        'Bid Amount': bid.amount,
        'Seller ID': bid.userId,
        'Product ID': bid.productId,
      })
    },
    onSuccess: owner.updateProductsAfterDelete,
  })

  // While a request is on its way Cancel is disabled and Delete shows that it is loading. Cancel
  // merely closes the sheet and leaves the bid as it was, whatever its translation key suggests.
  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={false} onClosed={owner.changeStatusOpenDeleteModal}>
      <View testID="modalDeleteBid" style={styles.content}>
        <AppText testID="txtTitle" accessibilityRole="header" size={16} weight="medium" align="center">
          {translate('bidPopup.title')}
        </AppText>
        <View style={styles.amount}>
          <BidAmount testID="txtBidAmount" amount={bid.amount} currency={currency} size={32} />
        </View>
        <AppText testID="txtConfirmationHeading" size={16} weight="semi_bold" align="center">
          {translate('bidPopup.deleteConfirm')}
        </AppText>
        <AppText testID="txtConfirmationDesc" color={PALETTE.grey_500} align="center">
          {translate('bidPopup.deleteMsg')}
        </AppText>
        <View style={styles.buttons}>
          <AppButton
            testID="btnCancel"
            title={translate('bidPopup.cancelBid')}
            disabled={isSending}
            onPress={close}
            style={[styles.button, styles.cancel]}
            titleStyle={styles.cancelTitle}
          />
          <AppButton
            testID="btnDelete"
            variant="danger"
            title={translate('bidPopup.deleteBid')}
            loading={isSending}
            onPress={() => send()}
            style={styles.button}
          />
        </View>
      </View>
    </Modalize>
  )
}

/**
 * With flex 1 and an automatic width the two buttons share the row equally, whatever the length of
 * their titles.
 */
const styles = StyleSheet.create({
  content: { gap: verticalScale(12), padding: horizontalScale(20), paddingTop: verticalScale(28) },
  amount: { alignItems: 'center' },
  buttons: { flexDirection: 'row', gap: horizontalScale(12), marginTop: verticalScale(12) },
  button: { flex: 1, width: 'auto' },
  cancel: { backgroundColor: PALETTE.GREY_200 },
  cancelTitle: { color: PALETTE.grey_600 },
})
