import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useShowCountrySwitcherPopUp } from '#/app/components/countrySwitcher'
import { useCheckAuth } from '#/app/components/SignInGate'
import { useSetting } from '#/app/config/settings'
import { askToRestart } from '#/app/helpers/askToRestart'
import { MixpanelParams } from '#/constants/events'
import { hasNotificationsFailed, requestLogout } from '#/data/actions'
import { useDispatch } from '#/data/store'
import { readUser, type UserData } from '#/data/storedUser'
import { AppButton } from '#/design/AppButton'
import { AppModal } from '#/design/AppModal'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { RED_INK } from '#/design/inks'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { TermsNPolicies } from '#/design/TermsNPolicies'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useMultipleTapsHandler } from '#/design/useMultipleTapsHandler'
import { LanguageSwitcher } from '#/i18n/LanguageSwitcher'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'
import { config } from '#/platform/config'
import { crash } from '#/platform/crash'
import { APP_VERSION, BUILD_NUMBER } from '#/platform/device'
import { ScrollView } from '#/platform/lists'

import { RegistryFooter } from './RegistryFooter'
import { WalletBanner } from './WalletBanner'
import { NotificationButton } from '../notifications/NotificationButton'

type MemberRoute = 'ProfileScreen' | 'MyOrdersScreen' | 'MyReservations' | 'MyFavoritesScreen'

/** The tab with everything about the account. */
export function MoreMenu() {
  const user = useStoredUser()
  const dispatch = useDispatch()
  const checkAuth = useCheckAuth()
  const hasWallet = useSetting('wallet_switcher')
  const [sheet, setSheet] = useState<'terms' | 'logout'>()
  const { renderPopUp, onShowPopUp } = useShowCountrySwitcherPopUp()
  const { onTap } = useMultipleTapsHandler({ numberOfTaps: 3, tapHandler: onShowPopUp })
  const { top } = useSafeAreaInsets()
  const close = () => setSheet(undefined)

  const openForMember = (name: MemberRoute) => (user ? navigate(name) : checkAuth(name))

  function logOut() {
    // The worker ends the session, since the server's log-out still needs the token.
    dispatch(requestLogout())
    dispatch(hasNotificationsFailed())
    crash.log(MixpanelParams.Selected_LogOut)
  }

  function confirmLogOut() {
    close()
    askToRestart(logOut, translate('logOut'), translate('logOut'))
  }

  return (
    <View testID="screenMoreMenu" style={[styles.screen, { paddingTop: Math.max(top, verticalScale(12)) }]}>
      {renderPopUp()}
      <ScrollView
        testID="screenMoreMenuScroll"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <LanguageSwitcher askToRestart={askToRestart} />
        <View style={styles.head}>
          <AppText testID="txtMoreMenuTitle" accessibilityRole="header" size={20} weight="bold">
            {translate('moreMenu')}
          </AppText>
          <NotificationButton />
        </View>
        {hasWallet && user && <WalletBanner userId={user._id} />}
        <View>
          <Row
            testID="btnProfileInfo"
            icon={Images.activeProfileIcon}
            label={translate('profileInfo')}
            onPress={() => {
              crash.log(MixpanelParams.Selected_My_Profile)
              openForMember('ProfileScreen')
            }}
          />
          <Row
            testID="btnMyOrders"
            icon={Images.activeMyOrdersIcon}
            label={translate('myOrders')}
            onPress={() => {
              crash.log(MixpanelParams.Selected_My_Orders)
              openForMember('MyOrdersScreen')
            }}
          />
          <Row
            testID="btnMyReservations"
            icon={Images.shieldTickIcon}
            label={translate('myReservations')}
            onPress={() => openForMember('MyReservations')}
          />
          <Row
            testID="btnMyWishlist"
            icon={Images.activeWishlistIcon}
            label={translate('MyFavorites')}
            onPress={() => {
              mixpanel.track(MixpanelParams.Selected_My_Favorites)
              crash.log(MixpanelParams.Selected_My_Favorites)
              openForMember('MyFavoritesScreen')
            }}
          />
          <Row
            testID="btnHelpCenter"
            icon={Images.activeHelpIcon}
            label={translate('helpCenter')}
            onPress={() => {
              crash.log(MixpanelParams.Selected_Help_Center)
              navigate('HelpCenter')
            }}
          />
          <Row
            testID="btnTermsAndPolicies"
            icon={Images.activeTermsIcon}
            label={translate('termsAndPolices')}
            onPress={() => {
              crash.log(MixpanelParams.Selected_Terms_And_Polices)
              setSheet('terms')
            }}
          />
          <Row
            testID="btnFollowUs"
            icon={Images.activeFollowIcon}
            label={translate('followUs')}
            onPress={() => {
              mixpanel.track(MixpanelParams.Selected_Follow_US)
              crash.log(MixpanelParams.Selected_Follow_US)
              navigate('FollowUs')
            }}
          />
          {user ? (
            <Row
              testID="btnLogout"
              icon={Images.logoutIcon}
              label={translate('logOut')}
              onPress={() => setSheet('logout')}
            />
          ) : (
            <Row
              testID="btnSignIn"
              icon={Images.signInIcon}
              label={translate('signIn')}
              onPress={() => navigate('PhoneNumberScreen')}
            />
          )}
        </View>
        <PressNativeTouchable
          testID="sectionMinistry"
          accessibilityRole="none"
          takesQuickTaps
          onPress={onTap}
        >
          <RegistryFooter />
        </PressNativeTouchable>
        <Version />
      </ScrollView>
      <AppModal isVisible={sheet === 'terms'} closeModal={close}>
        <TermsNPolicies />
      </AppModal>
      <AppModal isVisible={sheet === 'logout'} closeModal={close} style={styles.logOut}>
        <AppText accessibilityRole="header" size={16} align="center" color={RED_INK} style={styles.question}>
          {translate('logoutConfirmationMess')}
        </AppText>
        <AppButton
          testID="btnConfirmLogout"
          variant="danger"
          title={translate('logOut')}
          onPress={confirmLogOut}
        />
        <AppButton testID="cancelBtn" variant="plain" title={translate('cancel')} onPress={close} />
      </AppModal>
    </View>
  )
}

/** Read from the device each time the tab comes to the front. */
function useStoredUser() {
  const [user, setUser] = useState<UserData | null>(null)
  useFocusEffect(
    useCallback(() => {
      void readUser().then(setUser)
    }, []),
  )
  return user
}

type RowProps = { testID: string; icon: number; label: string; onPress: () => void }

const Row = ({ testID, icon, label, onPress }: RowProps) => (
  <PressNativeTouchable testID={testID} onPress={onPress} style={styles.row}>
    <Image source={icon} style={styles.icon} />
    <AppText>{label}</AppText>
  </PressNativeTouchable>
)

function Version() {
  const environment = config.ENVIRONMENT ?? ''
  return (
    <View style={styles.version}>
      <AppText testID="txtAppVersion" size={11} align="center" color={PALETTE.grey_500}>
        {[translate('appVersion'), environment, APP_VERSION].filter(Boolean).join(' - ')}
      </AppText>
      {environment.toLowerCase() !== 'production' && BUILD_NUMBER !== '' && (
        <AppText size={11} align="center" color={PALETTE.grey_500}>
          {`build number:- (${BUILD_NUMBER})`}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  content: { gap: verticalScale(12), paddingBottom: verticalScale(60) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: horizontalScale(20),
  },
  row: {
    minHeight: verticalScale(54),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(14),
    marginHorizontal: horizontalScale(20),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  icon: { width: 22, height: 22, resizeMode: 'contain' },
  version: { paddingVertical: verticalScale(8) },
  logOut: { minHeight: '30%', gap: verticalScale(12), paddingHorizontal: horizontalScale(20) },
  question: { marginBottom: verticalScale(12) },
})
