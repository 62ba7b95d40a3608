import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { Image, StyleSheet } from 'react-native'

import { useCheckAuth } from '#/app/components/SignInGate'
import { MixpanelParams } from '#/constants/events'
import { countUnread, notificationsQuery } from '#/data/notifications'
import { useUser } from '#/data/user'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

/** The bell, with how many notifications are unread. */
export function NotificationButton() {
  const userId = useUser()?._id
  const isFocused = useIsFocused()
  const checkAuth = useCheckAuth()
  const { data } = useQuery({
    ...notificationsQuery(userId, { opensSignIn: false }),
    enabled: isFocused && userId !== undefined,
  })
  const unread = userId ? countUnread(data) : 0

  function press() {
    mixpanel.track(MixpanelParams.PressOnNotificationButton)
    crash.log(MixpanelParams.PressOnNotificationButton)
    if (userId) navigate('NotificationsScreen')
    else checkAuth('NotificationsScreen')
  }

  return (
    <PressNativeTouchable
      testID="btnNotification"
      accessibilityLabel={`${translate('notificationsTitle')}${unread ? ` (${unread})` : ''}`}
      onPress={press}
      style={styles.button}
    >
      <Image source={Images.moreNotification} style={styles.icon} />
      {unread > 0 && (
        <AppText
          testID="notificationCount"
          maxFontSizeMultiplier={1}
          size={11}
          weight="bold"
          align="center"
          color={COLORS.white}
          style={styles.badge}
        >
          {unread}
        </AppText>
      )}
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 26, resizeMode: 'contain' },
  badge: {
    position: 'absolute',
    top: 2,
    end: 0,
    minWidth: 18,
    height: 18,
    overflow: 'hidden',
    borderRadius: 9,
    lineHeight: 18,
    backgroundColor: COLORS.red,
  },
})
