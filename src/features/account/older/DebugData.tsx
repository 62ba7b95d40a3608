import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { readUser } from '#/data/storedUser'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { Screen } from '#/design/Screen'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { goBack } from '#/navigation/navigate'
import { copyText } from '#/platform/clipboard'
import { readPushToken } from '#/platform/push'

/** What support asks for when messages don't arrive. */
export function DebugData() {
  const [token, setToken] = useState('')
  const [userId, setUserId] = useState('')
  useEffect(() => {
    void readPushToken().then(setToken)
    void readUser().then((user) => setUserId(user?._id ?? ''))
  }, [])

  return (
    <Screen
      testID="screenDebugData"
      header={<HeaderWithBack onBackPressHandler={() => goBack()} />}
      style={styles.content}
    >
      <AppText align="center">{` FcmToken ${token}`}</AppText>
      <AppButton title="Copy FcmToken" onPress={() => copyText(token)} />
      <AppText align="center">{userId}</AppText>
      <AppButton title="Copy UserId" onPress={() => copyText(userId)} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { justifyContent: 'center', gap: verticalScale(16), padding: horizontalScale(24) },
})
