import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'

import { toEnglishNumber } from '#/app/helpers/digits'
import { requestVerifyOTP, resendMobileOTP } from '#/data/actions'
import { useDispatch, useParam } from '#/data/store'
import { AppText } from '#/design/AppText'
import { CodeInput } from '#/design/CodeInput'
import { APP_COLORS, COLORS, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { BackArrow } from '../BackArrow'
import { CodeLimit } from '../shared/CodeLimit'
import { SignInPage } from '../SignInPage'

/** Time to correct the last digit. */
const PAUSE = 500

/** Takes the one-time code. Where it leads is decided once the server has accepted it. */
export function PhoneVerificationScreen({ navigation, route }: ScreenProps<'PhoneVerification'>) {
  const { mobileNumber, routeName, shouldRemember } = route.params
  const dispatch = useDispatch()
  const isResending = useParam('resendOTPLoading')
  const isVerifying = useParam('requestOTPLoading')
  const sent = useRef('')
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(pause.current), [])

  function verify(code: string) {
    clearTimeout(pause.current)
    // A code works once: typed again while its answer is slow, it would be refused.
    if (!code || (isVerifying && code === sent.current)) return
    pause.current = setTimeout(() => {
      sent.current = code
      dispatch(requestVerifyOTP(mobileNumber, routeName, toEnglishNumber(code), navigation, shouldRemember))
    }, PAUSE)
  }

  return (
    <SignInPage
      testID="screenVerification"
      header={<BackArrow testID="btnPhoneVerificationScreenBack" />}
      heading={{ text: translate('verification'), testID: 'txtHeadingVerification' }}
      hint={{ text: `${translate('enterTheCode')} ${mobileNumber}`, testID: 'txtEnterTheCode' }}
    >
      <CodeInput
        key={useParam('codeResentAt')} // A new code gets empty cells, which the phone can fill from its message.
        testID="inputOTP"
        accessibilityLabel={translate('verification')}
        onChange={verify}
      />
      <CodeLimit />
      <AppText
        testID="txtOtpNotReceived"
        size={14}
        color={COLORS.grayText}
        align="center"
        style={styles.resend}
      >
        {translate('haveNotRecieved')}{' '}
        <AppText
          testID="resendCodeLink"
          accessibilityRole="button"
          onPress={() => dispatch(resendMobileOTP(mobileNumber))}
          color={APP_COLORS.secondary}
          style={styles.link}
        >
          {translate('resendCode')}
        </AppText>
      </AppText>
      <VelmoLoader isVisible={Boolean(isResending)} />
    </SignInPage>
  )
}

const styles = StyleSheet.create({
  resend: { marginVertical: verticalScale(60) },
  link: { textDecorationLine: 'underline' },
})
