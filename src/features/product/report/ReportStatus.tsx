import { StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

/** The outcome of a report. */
export function ReportStatus({ isSent, onPress }: { isSent: boolean; onPress: () => void }) {
  const outcome = isSent ? 'Success' : 'Error'
  return (
    <View style={styles.content}>
      <AppImage
        testID="iconReportStatus"
        source={isSent ? Images.reportSuccess : Images.reportError}
        contentFit="contain"
        style={styles.image}
      />
      <AppText
        testID="txtReportStatusTitle"
        accessibilityRole="alert"
        size={18}
        weight="semi_bold"
        align="center"
      >
        {translate(`listing${outcome}Title`)}
      </AppText>
      <AppText testID="txtReportStatusDesc" align="center" color={PALETTE.grey_500}>
        {translate(`listing${outcome}Description`)}
      </AppText>
      <AppButton
        testID="btnCancel"
        title={translate(`listing${outcome}Cancel`)}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  )
}

const SIZE = horizontalScale(120)

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: verticalScale(8), paddingTop: verticalScale(64) },
  image: { width: SIZE, height: SIZE, marginBottom: verticalScale(16) },
  button: { width: '100%', marginTop: 'auto' },
})
