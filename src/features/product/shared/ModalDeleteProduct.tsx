import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { MixpanelParams } from '#/constants/events'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import { type ApiEnvelopeV1, deleteAPI } from '#/data/http'
import type { Id, Url } from '#/data/records'
import { V1 } from '#/data/url'
import { useUser } from '#/data/user'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { showError } from '#/design/showError'
import { APP_COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { mixpanel } from '#/platform/analytics'
import { trackEvent } from '#/platform/engagement'

type Props = {
  productId: Id
  productImage: Url | undefined
  productName: string
  /** The sheet has gone, and its owner can unmount it. */
  changeStatusOpenDeleteModal: () => void
  updateProductsAfterDelete: () => void
}

/** Asks sellers whether to delete a listing, and deletes it. Open from the moment it is mounted. */
export function ModalDeleteProduct({ productId, productImage, productName, ...owner }: Props) {
  const { changeStatusOpenDeleteModal, updateProductsAfterDelete } = owner
  const user = useUser()
  const sheet = useRef<ModalizeRef>(null)
  useEffect(() => sheet.current?.open(), [])

  async function deleteListing() {
    changeStatusOpenDeleteModal()
    try {
      const reply = await deleteAPI<ApiEnvelopeV1>(`${V1}product/${encodeURIComponent(productId)}`)
      if (reply.code === 200) updateProductsAfterDelete()
      else showError(reply.message)
      mixpanel.track(MixpanelParams.Delete_listing)
      if (!user) return
      trackEvent('Seller delete product', {
        'Product ID': productId,
        'Seller ID': user._id,
        'Seller phone number': user.mobileNumber,
      })
    } catch {
      showError()
    }
  }

  return (
    <Modalize ref={sheet} disableTouchOutsideToClose={false}>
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
            onPress={() => sheet.current?.close(changeStatusOpenDeleteModal)}
          />
          <AppButton
            variant="danger"
            testID="btnDeleteProduct"
            title={translate('popupDeleteBtn')}
            onPress={() => sheet.current?.close(deleteListing)}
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
