/*
 * Lays out the seller's dashboard as one scrolling column. MySales holds the queries for active
 * listings, expired listings and sales, and hands each block what it needs, while WalletSummary
 * runs its own query. Each block deals with its own loading and failure, so a slow or failed
 * answer in one does not hold back the others. The headers and cards lead on to the full lists
 * through navigate.
 */
import { useQuery } from '@tanstack/react-query'
import { Image, RefreshControl, StyleSheet, View } from 'react-native'

import { useUser } from '#/data/user'
import { AppIcon, ICONS } from '#/design/AppIcon'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Carousel } from '#/design/Carousel'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, normalizeFontSize, PALETTE, SHADOWS, verticalScale } from '#/design/tokens'
import { usePull } from '#/design/usePull'
import { Balance } from '#/features/wallet/shared/Balance'
import { walletQuery } from '#/features/wallet/shared/queries'
import { countText } from '#/i18n/countText'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'
import { isRTL } from '#/platform/direction'
import { ScrollView } from '#/platform/lists'

import { BlockHeader } from './dashboard/BlockHeader'
import { ProductLoading } from './dashboard/HorizontalProductsLoading'
import { MyProductsList } from './dashboard/MyProductsList'
import { Nothing } from './dashboard/Nothing'
import { SLOT } from './dashboard/slot'
import { useMyExpireProductsQuery, useMyProductsQuery } from './queries'
import { SoldOrdersCard } from './sold/SoldOrdersCard'
import { useSales } from './sold/useSales'

/** The dashboard shows this many sales. */
const MOST = 5

/** The seller's dashboard: money, listings, sales that wait for the seller, and listings that ran out. */
export function MySales() {
  const active = useMyProductsQuery({ call: true })
  // Only its total is used here, for the count on the renewal card.
  const expired = useMyExpireProductsQuery({ call: true })
  // Drives the middle block: a placeholder while loading, then the header with either a carousel
  // or the empty notice, which is also told whether loading failed.
  const sales = useSales()
  // The three queries are refetched side by side, and the pull's promise resolves once the slowest
  // has ended. The wallet is not among them, as its query lives in WalletSummary.
  const pull = usePull(() => Promise.all([active.refetch(), expired.refetch(), sales.refetch()]))

  // Keeps the order of useSales and takes the first ones: of eight waiting sales, five are shown
  // and the header leads to the rest. With fewer than five all are shown.
  const waiting = sales.waiting.slice(0, MOST)
  // The renewal count tests the total against undefined, not for truth, so a total of 0 is shown
  // as a count. An undefined total gives a skeleton while the answer may still come, and a dash
  // once loading has failed.
  return (
    <ScrollView
      testID="scrollViewMySales"
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl {...pull} />}
      style={styles.screen}
      contentContainerStyle={styles.content}
    >
      <WalletSummary />
      <MyProductsList query={active} />
      {sales.isLoading ? (
        <ProductLoading />
      ) : (
        <>
          <BlockHeader
            testIDs={{ title: 'txtProductNeedsAction' }}
            icon={Images.package}
            title={translate('productsRequireAction')}
            onPress={() => navigate('MyAllProductsScreen', { from: 'Sold' })}
          />
          {waiting.length > 0 ? (
            <Carousel
              data={waiting}
              keyOf={({ orderId, product_id }, index) => orderId || product_id || String(index)}
              {...SLOT}
              renderItem={(order) => <SoldOrdersCard order={order} containerStyle={styles.fullWidth} />}
            />
          ) : (
            <Nothing noAnswer={sales.isLoadingError} />
          )}
        </>
      )}
      <PressNativeTouchable
        testID="containerRenewalRequired"
        onPress={() => navigate('MyAllProductsScreen', { from: 'Expire' })}
        style={styles.renewal}
      >
        <Image source={Images.refresh} style={styles.icon} />
        <View>
          <AppText weight="medium">{translate('requiresRenewal')}</AppText>
          {expired.total === undefined && !expired.isLoadingError ? (
            <Skeleton style={styles.countToCome} />
          ) : (
            <AppText testID="txtProductCount" size={12} color={PALETTE.grey_600}>
              {expired.total === undefined ? '–' : countText('products', expired.total)}
            </AppText>
          )}
        </View>
      </PressNativeTouchable>
    </ScrollView>
  )
}

function WalletSummary() {
  // Undefined without a signed-in user. The query is then disabled, so no wallet is asked for
  // without an id.
  const userId = useUser()?._id
  // When this turns true the query becomes enabled again, and TanStack Query then refetches if the
  // data is stale. `enabled` has to stand after the spread, so that it wins over any value from
  // walletQuery.
  const isOnScreen = useIsOnScreen()
  // Enabled on focus, so that a payout shows as soon as the seller returns.
  const wallet = useQuery({
    ...walletQuery(userId),
    enabled: isOnScreen && userId !== undefined,
  })
  // Order matters among the children: the pattern is positioned absolutely and covers what comes
  // before it, while the button comes after it and so is drawn on top. The alert shows only when
  // the first load failed; a failed refetch leaves the earlier balance without a message.
  return (
    <View style={styles.wallet}>
      <View style={styles.band}>
        <View style={styles.words}>
          <AppText size={13} color={COLORS.white}>
            {translate('wallet.totalBalance')}
          </AppText>
          <Balance
            testID="txtWalletTotalBalanceValue"
            wallet={wallet}
            of="totalBalance"
            size={24}
            weight="bold"
            color={COLORS.white}
          />
          {wallet.isLoadingError && (
            <AppText accessibilityRole="alert" size={12} color={COLORS.white}>
              {translate('noAnswer')}
            </AppText>
          )}
        </View>
        <Image source={Images.walletLogo} style={styles.logo} />
      </View>
      <AppImage source={Images.walletGrayImage} style={styles.pattern} />
      <PressNativeTouchable
        testID="btnGoToWallet"
        onPress={() => navigate('WalletDetail')}
        style={styles.openWallet}
      >
        <AppText weight="medium" color={COLORS.primaryBlue}>
          {translate('openWallet')}
        </AppText>
        <AppIcon name={ICONS.lineArrow} size={14} color={COLORS.primaryBlue} />
      </PressNativeTouchable>
    </View>
  )
}

/**
 * Built once, when the module loads, so the mirroring of the pattern follows the direction at that
 * moment. The pattern's width comes from the card's height: 160 high gives 200 wide. The band
 * rounds its own top corners because the card does not clip its children. In `content`,
 * paddingBottom overrides paddingVertical at the bottom only, leaving 16 above and 70 below, both
 * scaled.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: PALETTE.GREY_100 },
  content: { gap: verticalScale(14), paddingVertical: verticalScale(16), paddingBottom: verticalScale(70) },
  fullWidth: { width: '100%' },
  wallet: {
    ...SHADOWS.S_SHADOW,
    marginHorizontal: horizontalScale(16),
    borderRadius: 12,
    backgroundColor: COLORS.white,
  },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: horizontalScale(16),
    borderTopStartRadius: 12,
    borderTopEndRadius: 12,
    backgroundColor: COLORS.primaryBlue,
  },
  words: { flex: 1 },
  logo: { width: 40, height: 40, resizeMode: 'contain' },
  // Over the whole card, below the button.
  pattern: {
    position: 'absolute',
    top: 0,
    end: 0,
    height: '100%',
    aspectRatio: 5 / 4,
    borderRadius: 12,
    transform: [{ scaleX: isRTL ? -1 : 1 }],
  },
  openWallet: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    paddingHorizontal: horizontalScale(16),
  },
  renewal: {
    ...SHADOWS.S_SHADOW,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    marginHorizontal: horizontalScale(16),
    paddingHorizontal: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: COLORS.white,
  },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
  countToCome: { width: horizontalScale(60), height: normalizeFontSize(12), marginTop: verticalScale(4) },
})
