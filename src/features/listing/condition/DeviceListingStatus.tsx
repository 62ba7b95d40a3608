import { Image, StyleSheet, View } from 'react-native'

import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { Images } from '#/design/images'
import { Screen } from '#/design/Screen'
import { APP_COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'

import { cancelListing } from '../kit/cancelListing'

/** Tells the seller that the device is too worn to be listed. */
export const DeviceListingStatus = () => (
  <Screen
    testID="screenDeviceListingStatus"
    header={<HeaderWithTitle title={translate('deviceStatus.deviceStatus')} />}
    footer={
      <View style={styles.footer}>
        <AppButton testID="btnDone" title={translate('deviceStatus.done')} onPress={cancelListing} />
      </View>
    }
    style={styles.content}
  >
    <AppText size={16} align="center">
      {translate('deviceStatus.thanksForChooseVelmo')}
    </AppText>
    <Image source={Images.deviceStatusExtensive} style={styles.picture} />
    <AppText accessibilityRole="header" size={16} weight="bold" align="center">
      {`${translate('deviceStatus.assessmentDevice1')}\n${translate('deviceStatus.assessmentDevice2').trim()}`}
    </AppText>
    <AppText align="center">{translate('deviceStatus.listAnotherOne')}</AppText>
  </Screen>
)

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(20),
    paddingHorizontal: horizontalScale(24),
  },
  picture: { width: '80%', height: verticalScale(220), resizeMode: 'contain' },
  footer: { paddingVertical: verticalScale(16), borderTopWidth: 1, borderColor: APP_COLORS.secondaryGreen },
})
