import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'

import { toEnglishNumber } from '#/app/helpers/digits'
import { useMobileNumber } from '#/app/helpers/mobileNumber'
import { requestMobileOTP, requestVerifyOTP, resendMobileOTP } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { AppInput } from '#/design/AppInput'
import { AppText } from '#/design/AppText'
import { CodeInput } from '#/design/CodeInput'
import { Modalize, type ModalizeRef } from '#/design/Modalize'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { CodeLimit } from '#/features/signin/shared/CodeLimit'
import { translate } from '#/i18n/translate'
import type { Navigation } from '#/navigation/params'

type Props = {
  modalRef: RefObject<ModalizeRef | null>
  closeModal: () => void
  /** Hears the number that a code is sent to. */
  openSignin: (mobileNumber: string) => void
  navigation: Navigation
}

/** Signs a guest in without leaving the checkout. */
export const SigninModal = ({ modalRef, ...props }: Props) => (
  <Modalize ref={modalRef} modalHeight="75%">
    <SignInForm {...props} />
  </Modalize>
)

/** Mounted with each opening, so that it begins anew. */
function SignInForm({ closeModal, openSignin, navigation }: Omit<Props, 'modalRef'>) {
  const dispatch = useDispatch()
  const isSending = Boolean(useParam('mobileOTPLoading'))
  const isCodeSent = useParam('isSuccess')
  const { number, isComplete, isValid, field } = useMobileNumber()
  const [code, setCode] = useState('')

  function sendCode() {
    if (!isValid) return
    Keyboard.dismiss()
    openSignin(number)
    dispatch(requestMobileOTP(number, navigation, 'guestRoute'))
  }

  const verify = useEffectEvent(() => {
    dispatch(requestVerifyOTP(number, 'guestRoute', toEnglishNumber(code), navigation))
    closeModal()
  })
  // The number begins anew with each opening, and may be typed after the code.
  useEffect(() => {
    if (code && isComplete) verify()
  }, [code, isComplete])

  return (
    <View testID="modalSignin" style={styles.form}>
      <AppText accessibilityRole="header" size={18} weight="bold">
        {translate('signintoContinue')}
      </AppText>
      <AppInput
        {...field}
        testID="inputPhoneNumber"
        label={translate('mobileNumber')}
        placeholder={translate('mobileNumber')}
        autoFocus
        onSubmitEditing={sendCode}
        inputStyle={styles.input}
        renderOnTheRight={() => (
          <AppButton
            testID="btnVerify"
            title={translate('verify')}
            disabled={!isComplete}
            loading={isSending}
            onPress={sendCode}
            style={styles.verify}
          />
        )}
      />
      <CodeLimit />
      {isCodeSent && (
        <View style={styles.code}>
          <AppText>{translate('enterVerifivationCode')}</AppText>
          <CodeInput
            testID="inputOTP"
            accessibilityLabel={translate('enterVerifivationCode')}
            onChange={setCode}
          />
          <AppText color={PALETTE.grey_500} align="center">
            {`${translate('haveNotRecieved')} `}
            <AppText
              testID="resendCodeLink"
              accessibilityRole="button"
              onPress={() => dispatch(resendMobileOTP(number))}
              color={PALETTE.BRAND_COLOR}
              style={styles.link}
            >
              {translate('resendCode')}
            </AppText>
          </AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: verticalScale(16), padding: horizontalScale(24) },
  input: { height: verticalScale(54), paddingEnd: horizontalScale(110) },
  verify: {
    width: horizontalScale(92),
    height: verticalScale(40),
    marginEnd: horizontalScale(8),
    borderRadius: 8,
  },
  code: { gap: verticalScale(16) },
  link: { textDecorationLine: 'underline' },
})
