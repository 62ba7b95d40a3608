import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { MixpanelParams } from '#/constants/events'
import { preferencesQuery } from '#/data/preferences'
import type { Id } from '#/data/records'
import { setUserWalletFirstVisit } from '#/data/wallet'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { COLORS, horizontalScale, verticalScale } from '#/design/tokens'
import { Balance } from '#/features/wallet/shared/Balance'
import { walletQuery } from '#/features/wallet/shared/queries'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { mixpanel } from '#/platform/analytics'

/** The balance, and the way into the wallet. The first visit leads through its explanation. */
export function WalletBanner({ userId }: { userId: Id }) {
  const isFocused = useIsFocused()
  const wallet = useQuery(walletQuery(userId))
  const { refetch: readWallet } = wallet
  const { data, isPending, refetch: readPreferences } = useQuery(preferencesQuery(userId))
  // Whoever isn't known to have been there gets the explanation.
  const isFirstVisit = !isPending && data?.preferences.is_wallet_first_visit !== false

  useEffect(() => {
    if (!isFocused) return
    void readWallet()
    void readPreferences()
  }, [isFocused, readWallet, readPreferences])

  function press() {
    mixpanel.track(MixpanelParams.Wallet_banner_more_menu)
    if (!isFirstVisit) return navigate('WalletDetail')
    navigate('WalletWalkthrough')
    void setUserWalletFirstVisit().then(() => readPreferences())
  }

  return (
    <PressNativeTouchable testID="bannerWallet" onPress={press}>
      <View style={styles.banner}>
        <AppImage source={Images.walletBanner} style={styles.picture} />
        <View style={styles.words}>
          <View style={styles.chip}>
            <Image source={Images.walletEmpty} style={styles.chipIcon} />
            <AppText size={12} weight="medium" color={COLORS.white}>
              {translate('wallet.walletHeading')}
            </AppText>
          </View>
          <AppText testID="walletTotalBalanceTxt" size={12} color={COLORS.white}>
            {translate('wallet.totalBalance')}
          </AppText>
          <Balance
            testID="walletTotalBalanceValue"
            wallet={wallet}
            of="totalBalance"
            size={22}
            weight="bold"
            color={COLORS.white}
          />
        </View>
        <Image source={Images.walletLogo} style={styles.logo} />
      </View>
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  banner: {
    minHeight: verticalScale(120),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: horizontalScale(20),
    padding: horizontalScale(16),
  },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 12 },
  words: { flex: 1, gap: 2 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: verticalScale(6) },
  chipIcon: { width: 18, height: 18, resizeMode: 'contain' },
  logo: { width: 48, height: 48, resizeMode: 'contain' },
})
