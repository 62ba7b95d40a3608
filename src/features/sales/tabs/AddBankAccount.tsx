import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { requestUserProfile } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'

/** Asks a seller without a bank account for one. Only the profile knows, so that it is read first. */
export function AddBankAccount({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch()
  const profile = useParam('user')
  useEffect(() => {
    dispatch(requestUserProfile())
  }, [dispatch])

  function openProfile() {
    navigate('ProfileScreen')
    onClose()
  }

  return (
    <AppModal isVisible={!!profile && !profile.bankDetail} closeModal={onClose} style={styles.sheet}>
      <View testID="modalAddBankAccount" style={styles.content}>
        <Image source={Images.bankDetail} style={styles.picture} />
        <AppText accessibilityRole="header" size={18} weight="semi_bold" align="center">
          {translate('bankDetail.title')}
        </AppText>
        <AppText color={PALETTE.grey_500} align="center" style={styles.text}>
          {translate('bankDetail.description')}
        </AppText>
        <AppButton
          testID="btnAddBankAccount"
          title={translate('bankDetail.buttonText')}
          onPress={openProfile}
        />
      </View>
    </AppModal>
  )
}

const styles = StyleSheet.create({
  sheet: { minHeight: '45%' },
  content: {
    flex: 1,
    alignItems: 'center',
    gap: verticalScale(12),
    paddingHorizontal: horizontalScale(24),
    paddingBottom: verticalScale(20),
  },
  picture: { width: 72, height: 72, resizeMode: 'contain' },
  text: { flexGrow: 1 },
})
