import { Image, StyleSheet, View } from 'react-native'

import { Animation } from '#/design/Animation'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { FONTS, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { crash } from '#/platform/crash'
import { openAppSettings } from '#/platform/permissions'
import { requestPushPermission } from '#/platform/push'
import { windowSize } from '#/platform/window'

const goOn = () => navigate('PostListingWalkthrough')

/** Without the permission, the system's settings open: it asks only once. The seller comes back and presses again. */
async function enable() {
  if (await requestPushPermission()) goOn()
  else await openAppSettings().catch(crash.recordError)
}

/** Asks a seller who has just listed a device to allow notifications. */
export const ForceEnableNotification = () => (
  <Screen testID="screenForceEnableNotification" style={styles.content}>
    <PressNativeTouchable
      testID="exitBtn"
      accessibilityLabel={translate('close')}
      onPress={goOn}
      style={styles.exit}
    >
      <Image source={Images.close} style={styles.cross} />
    </PressNativeTouchable>
    <View testID="enableNotificationsScreen" style={styles.centred}>
      <Animation
        testID="notificationsImg"
        source={Images.notificationBell}
        autoPlay
        loop
        style={styles.bell}
      />
      <AppText
        testID="title"
        accessibilityRole="header"
        size={22}
        weight="bold"
        align="center"
        color={PALETTE.DARK_BRAND}
      >
        {translate('forceEnableNotification.PageTitle')}
      </AppText>
      <AppText testID="description" size={14} align="center">
        {translate('forceEnableNotification.description')}
      </AppText>
    </View>
    <View style={styles.boxes}>
      <Box image={Images.productSales} lines={['product', 'sales']} />
      <Box image={Images.shippingUpdates} lines={['shippingUpdates', 'delivery']} />
      <Box image={Images.paymentTransfer} lines={['payment', 'transfers']} />
    </View>
    <AppButton
      testID="btnEnableNotifications"
      title={translate('forceEnableNotification.enableNotifications')}
      onPress={enable}
      style={styles.enable}
      titleStyle={styles.enableTitle}
    />
  </Screen>
)

type Line = 'product' | 'sales' | 'shippingUpdates' | 'delivery' | 'payment' | 'transfers'

const Box = ({ image, lines }: { image: number; lines: Line[] }) => (
  <View style={styles.box}>
    <Image source={image} style={styles.boxImage} />
    {lines.map((line) => (
      <AppText key={line} testID={line} size={12} align="center">
        {translate(`forceEnableNotification.${line}`)}
      </AppText>
    ))}
  </View>
)

const styles = StyleSheet.create({
  content: { paddingTop: verticalScale(20), paddingBottom: verticalScale(24) },
  exit: {
    width: 44,
    height: 44,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: horizontalScale(10),
  },
  cross: { width: 14, height: 14, resizeMode: 'contain' },
  centred: { alignItems: 'center', paddingHorizontal: horizontalScale(24) },
  bell: { width: 250, height: 250 },
  boxes: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: verticalScale(32) },
  box: { width: windowSize.width / 4, alignItems: 'center' },
  boxImage: { width: 74, height: 74, marginBottom: verticalScale(6), resizeMode: 'contain' },
  enable: { marginTop: verticalScale(50), borderRadius: 4 },
  enableTitle: { ...FONTS.bold, fontSize: normalizeFontSize(16) },
})
