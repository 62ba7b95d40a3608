import { useLayoutEffect, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'

import { askToRestart } from '#/app/helpers/askToRestart'
import { BEGINNING, useMobileNumber } from '#/app/helpers/mobileNumber'
import { requestMobileOTP } from '#/data/actions'
import { endSession } from '#/data/session'
import { useDispatch, useParam } from '#/data/store'
import { AppButton } from '#/design/AppButton'
import { CheckBox } from '#/design/CheckBox'
import { ClearableInput } from '#/design/ClearableInput'
import { COLORS, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { leaveApp, useBackButton } from '#/design/useBackButton'
import { translate } from '#/i18n/translate'
import type { ScreenProps } from '#/navigation/params'

import { BackArrow } from '../BackArrow'
import { CodeLimit } from '../shared/CodeLimit'
import { SignInPage } from '../SignInPage'
import { Consent } from './Consent'

/**
 * Asks for the mobile number that a one-time code goes to. After a lost session, requests of the screens below wait for
 * the sign-in. So there is no arrow or swipe back to them: the user signs in, or goes on as a guest.
 */
export function PhoneNumberScreen({ navigation, route }: ScreenProps<'PhoneNumberScreen'>) {
  const dispatch = useDispatch()
  const isSending = useParam('mobileOTPLoading')
  const isSessionOver = route.params?.isSessionOver ?? false
  // Who is to sign in again isn't offered the number of somebody else.
  const { number, isComplete, isValid, field } = useMobileNumber(isSessionOver ? BEGINNING : undefined)
  const [shouldRemember, setShouldRemember] = useState(false)
  useBackButton(leaveApp)
  useLayoutEffect(
    () => navigation.setOptions({ gestureEnabled: !isSessionOver }),
    [navigation, isSessionOver],
  )

  function submit() {
    if (!isValid) return
    Keyboard.dismiss()
    dispatch(requestMobileOTP(number, navigation, route.params?.routeName || 'noRoute', shouldRemember))
  }

  return (
    <SignInPage
      testID="screenPhoneNumber"
      header={!isSessionOver && <BackArrow testID="btnPhoneNumberScreenBack" />}
      heading={{
        text: translate(isSessionOver ? 'sessionIsOver' : 'enterYourPhone'),
        testID: 'txtEnterYourPhoneNumber',
      }}
      hint={{
        text: translate(isSessionOver ? 'signInToGoOn' : 'weWillSendYou'),
        testID: 'txtDescriptionInHeader',
      }}
    >
      <ClearableInput
        {...field}
        testID="inputPhoneNumber"
        label={translate('mobileNumber')}
        placeholder={translate('mobileNumber')}
        autoFocus
      />
      <CodeLimit />
      <CheckBox
        testID="chkboxRemeberMe"
        label={{ text: translate('rememberMe'), testID: 'txtRememberMe' }}
        checked={shouldRemember}
        onChange={setShouldRemember}
      />
      <Consent />
      <AppButton
        testID="btnVerify"
        title={translate('verify')}
        disabled={!isComplete}
        loading={isSending}
        onPress={submit}
        style={[styles.button, !isComplete && styles.waiting]}
        titleStyle={[styles.title, !isComplete && styles.waitingTitle]}
      />
      {isSessionOver && (
        <AppButton
          testID="browseAsGuestBtn"
          variant="plain"
          title={translate('browseAsGuest')}
          onPress={() => askToRestart(endSession)}
        />
      )}
    </SignInPage>
  )
}

const styles = StyleSheet.create({
  button: { width: '90%', marginVertical: verticalScale(16) },
  title: { fontSize: normalizeFontSize(18) },
  waiting: { backgroundColor: PALETTE.GREY_200 },
  waitingTitle: { color: COLORS.darkGray },
})
