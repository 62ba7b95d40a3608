/*
 * Shows a bottom sheet that offers a guest registration and sign-in, or a way to cancel. The owner
 * opens it through `modalRef` and passes in what each answer does. The sheet never closes itself:
 * the buttons only call those callbacks, so the owner has to close it in both of them.
 */
import type { RefObject } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { translate } from '#/i18n/translate'
import { crash } from '#/platform/crash'

import { AppButton } from './AppButton'
import { AppText } from './AppText'
import { Images } from './images'
import { Modalize, type ModalizeRef } from './Modalize'
import { PressNativeTouchable } from './PressNativeTouchable'

type Props = {
  /**
   * Filled by `Modalize` while it is mounted, so it can be null before that.
   */
  modalRef: RefObject<ModalizeRef | null>
  closeModal: () => void
  /**
   * Has to close the sheet as well as open the sign-in, since the button calls nothing else.
   */
  openSignIn: () => void
}

/** Asks a guest to sign in. Only its two buttons close it. */
export const RequiredSignInModal = ({ modalRef, ...answers }: Props) => (
  <Modalize ref={modalRef} viewStyles={styles.sheet} disableTouchOutsideToClose={false}>
    <Question {...answers} />
  </Modalize>
)

/**
 * Gets only the two callbacks, as the ref belongs to the sheet around it.
 */
function Question({ closeModal, openSignIn }: Omit<Props, 'modalRef'>) {
  // Only this answer is logged here. Presses outside the sheet and the back button don't get here,
  // so the log counts just presses of the cancel button.
  const cancel = () => {
    closeModal()
    crash.log(MixpanelParams.Selected_Cancel_SignIn_SignUp_Bid_Guest)
  }
  return (
    <View testID="modalRequiredSignIn">
      <View style={styles.band}>
        <Image source={Images.requiredSiginPhoneIcon} style={styles.picture} />
      </View>
      <AppText
        testID="txtSigninFirst"
        accessibilityRole="header"
        size={18}
        align="center"
        style={styles.title}
      >
        {translate('haveSigninFirst')}
      </AppText>
      <AppButton
        testID="btnRegisterSignin"
        title={translate('registerNLogin')}
        onPress={openSignIn}
        style={styles.button}
      />
      <PressNativeTouchable testID="btnCancel" onPress={cancel} style={styles.cancel}>
        <AppText size={16} color="#F35252" align="center">
          {translate('cancel')}
        </AppText>
      </PressNativeTouchable>
    </View>
  )
}

/**
 * The sheet's least height of 60% works together with the 90% that `Modalize` sets as the most.
 * The picture of 135 leaves 22.5 free above and below it in the band of 180.
 */
const styles = StyleSheet.create({
  sheet: { minHeight: '60%' },
  band: { height: 180, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F9F9FA' },
  picture: { width: 90, height: 135, resizeMode: 'contain' },
  title: { marginVertical: 30, marginHorizontal: 24 },
  button: { height: 40, borderRadius: 20 },
  cancel: { marginVertical: 18, paddingVertical: 12, paddingHorizontal: 24, alignSelf: 'center' },
})
