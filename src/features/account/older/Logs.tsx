import { StyleSheet } from 'react-native'

import { AppText } from '#/design/AppText'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { COLORS, PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { copyText } from '#/platform/clipboard'
import { logs } from '#/platform/crash'

/** The latest lines of the crash report's log. */
export function Logs() {
  const copy = () => copyText(logs.join(','))
  return (
    <Screen
      testID="screenLogs"
      header={<HeaderWithBack title={translate('logs')} onBackPressHandler={() => goBack()} />}
      style={styles.content}
    >
      <PressNativeTouchable onPress={copy} style={styles.copy}>
        <AppText weight="medium" color={COLORS.primaryBlue}>
          copy
        </AppText>
      </PressNativeTouchable>
      {logs.map((line, index) => (
        <AppText key={index} size={12} style={styles.line}>
          {line}
        </AppText>
      ))}
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { gap: 20, padding: '5%' },
  copy: { minWidth: 44, minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  line: { padding: 10, backgroundColor: PALETTE.GREY_100 },
})
