/*
 * Shows a confirmation sheet for deleting one listing and reports the deletion to analytics. The
 * delete button calls send from useRequestSheet, which is given the request that calls
 * deleteListing and the owner's callback for success. A failure is thrown on to that hook after it
 * has been counted where it carries a reason. Closing is reported separately from deleting, so the
 * owner hears of the two through different callbacks.
 */
import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { useRequestSheet } from '#/app/helpers/useRequestSheet'
import { MixpanelParams } from '#/constants/events'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { ApiError } from '#/data/http'
import { deleteListing } from '#/data/listings'
import type { Id, Url } from '#/data/records'
import { readUser } from '#/data/storedUser'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize } from '#/design/Modalize'
import { APP_COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { trackEvent } from '#/platform/engagement'

type Props = {
  productId: Id
  /**
   * May be undefined; it goes to Photo as it is, and the style gives the picture's place a grey
   * ground.
   */
  productImage: Url | undefined
  productName: string
  /** The sheet has gone, and its owner can unmount it. */
  changeStatusOpenDeleteModal: () => void
  /**
   * Handed to useRequestSheet as onSuccess, so a refused or failed deletion must not lead here.
   * That is why request throws its failure on.
   */
  updateProductsAfterDelete: () => void
}

/** Any answer of the server counts, also a refusal. */
async function trackDeletion(productId: Id) {
  // Comes before the stored user is read, so this event is counted even when nobody is found
  // there. The second event needs the user's id and phone number and is left out without them.
  mixpanel.track(MixpanelParams.Delete_listing)
  const user = await readUser()
  if (!user) return
  trackEvent('Seller delete product', {
    'Product ID': productId,
    'Seller ID': user._id,
    'Seller phone number': user.mobileNumber,
  })
}

/** Asks sellers whether to delete a listing, and deletes it. Open from the moment it is mounted. */
export function ModalDeleteProduct({ productId, productImage, productName, ...owner }: Props) {
  // The two callbacks stay together in owner, apart from the product's own values that the sheet
  // displays.
  const { sheet, close, send, isSending } = useRequestSheet({
    async request() {
      try {
        // Must be awaited inside the try: otherwise a rejection would pass by the catch, and the
        // deletion would be counted before the server had answered.
        await deleteListing(productId)
      } catch (failure) {
        // A failure without a reason isn't counted. Tracking isn't awaited here or below, so
        // reading the user and sending events doesn't hold up the sheet.
        if ((failure as ApiError).reason) void trackDeletion(productId)
        // Without this, request would resolve and a failed deletion would look like a successful
        // one.
        throw failure
      }
      // Reached only after deleteListing has resolved, so one request is counted at most once:
      // here or in the catch.
      void trackDeletion(productId)
    },
    onSuccess: owner.updateProductsAfterDelete,
  })

  // While the request is under way, the keep button is disabled and the delete button shows that
  // it is loading. The arrow around send keeps the press event from being passed to it as an
  // argument.
  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={false} onClosed={owner.changeStatusOpenDeleteModal}>
      <View testID="modalDeleteProduct" style={styles.content}>
        <Photo
          testID="imgProduct"
          url={productImage}
          caller={IMAGE_OPTIMIZATION.CALLER.MPP}
          style={styles.photo}
        />
        <AppText
          testID="txtConfirmationHeading"
          accessibilityRole="header"
          size={18}
          weight="medium"
          align="center"
        >
          {`${translate('willDeleteProduct')} (${productName}) ${translate('fromProducts')} `}
        </AppText>
        <AppText testID="txtConfirmationDesc" size={16} color={APP_COLORS.darkgreey} align="center">
          {translate('willRemoveForever')}
        </AppText>
        <View style={styles.buttons}>
          <AppButton
            variant="plain"
            testID="btnKeepProduct"
            title={translate('popupKeepBtn')}
            disabled={isSending}
            onPress={close}
          />
          <AppButton
            variant="danger"
            testID="btnDeleteProduct"
            title={translate('popupDeleteBtn')}
            loading={isSending}
            onPress={() => send()}
          />
        </View>
      </View>
    </Modalize>
  )
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: verticalScale(16),
    paddingVertical: verticalScale(24),
    paddingHorizontal: horizontalScale(24),
  },
  photo: {
    width: horizontalScale(94),
    height: horizontalScale(94),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  buttons: { alignSelf: 'stretch', gap: verticalScale(8), marginTop: verticalScale(8) },
})
