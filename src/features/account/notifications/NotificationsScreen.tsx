import { useQuery } from '@tanstack/react-query'
import { Image, RefreshControl, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import type { UserNotification } from '#/data/records'
import { useUser } from '#/data/user'
import { AppIcon, ICONS, PressedIcon } from '#/design/AppIcon'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { Screen } from '#/design/Screen'
import { Skeleton } from '#/design/Skeleton'
import { COLORS, horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useShortWait } from '#/design/useDelayedFlag'
import { boughtQuery } from '#/features/orders/shared/boughtQuery'
import { translate } from '#/i18n/translate'
import { backTo } from '#/navigation/navigate'
import { FlatList } from '#/platform/lists'

import { type Kind, kindOf } from './kinds'
import { useNotificationsQuery } from './useNotificationsQuery'

/** What the user was told of: bids, questions, sales and listings that ran out. */
export function NotificationsScreen() {
  const { notificationsData, ...query } = useNotificationsQuery()
  const currency = useCurrency()
  const { data: bought, isLoading: isReadingOrders } = useQuery({
    ...boughtQuery(useUser()?._id),
    enabled: notificationsData.some(({ activityType }) => activityType === 'BuyerBidAccepted'),
  })
  const areOrdersAwaited = useShortWait(isReadingOrders)
  const isBusy = query.isNotifcationsFetching || query.isMarkAllAsReadLoading || areOrdersAwaited
  const refresh = () => void query.refetchNotifications()

  return (
    <Screen testID="screenNotifications" isFixed>
      <View style={styles.header}>
        <PressedIcon
          testID="btnBack"
          accessibilityLabel={translate('back')}
          name={ICONS.arrowLeft}
          size={18}
          color={COLORS.primaryBlue}
          onPress={() => backTo('Home')}
          containerStyle={styles.back}
        />
        <AppText
          testID="txtNotificationsTitle"
          accessibilityRole="header"
          size={20}
          weight="medium"
          color={COLORS.primaryBlue}
          style={styles.title}
        >
          {translate('notificationsTitle')}
        </AppText>
        <PressNativeTouchable
          testID="btnMarkAllAsRead"
          disabled={isBusy}
          onPress={query.markAllAsRead}
          style={styles.markAll}
        >
          <AppText color={COLORS.primaryBlue}>{translate('markAllAsRead')}</AppText>
        </PressNativeTouchable>
      </View>
      {isBusy ? (
        <NotificationLoading />
      ) : (
        <FlatList
          data={notificationsData.flatMap((item) => {
            const kind = kindOf(item, currency, bought)
            return kind ? [{ item, kind }] : []
          })}
          keyExtractor={({ item }) => item._id}
          renderItem={({ item: shown }) => (
            <CardBoundary record={shown.item}>
              <NotificationCard {...shown} onRead={query.markAsRead} />
            </CardBoundary>
          )}
          refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            query.noAnswer ? <ListEmptyComponent noAnswer onPress={refresh} /> : <NoNotifications />
          }
        />
      )}
    </Screen>
  )
}

type CardProps = { item: UserNotification; kind: Kind; onRead: (id: string) => void }

function NotificationCard({ item, kind, onRead }: CardProps) {
  function press() {
    kind.open()
    onRead(item._id)
  }

  return (
    <PressNativeTouchable
      testID="notificationCard"
      onPress={press}
      style={[styles.card, !item.isRead && styles.unread]}
    >
      <View style={styles.holder}>
        <Image testID="notificationImg" source={kind.image} style={styles.image} />
      </View>
      <View style={styles.words}>
        <AppText testID="txtNotificationTitle" numberOfLines={3}>
          {kind.title}
        </AppText>
        <View style={styles.action}>
          <AppText testID="txtNotificationAction" weight="medium" color={COLORS.primaryBlue}>
            {kind.action}
          </AppText>
          <AppIcon name={ICONS.arrowRight} size={12} color={COLORS.primaryBlue} />
        </View>
      </View>
    </PressNativeTouchable>
  )
}

const NoNotifications = () => (
  <View style={styles.empty}>
    <Image source={Images.notifiy} style={styles.emptyImage} />
    <AppText testID="txtNoNotification" size={20} color={PALETTE.grey_500}>
      {translate('noNotification')}
    </AppText>
  </View>
)

const NotificationLoading = () => (
  <View testID="notificationsLoading">
    {Array.from({ length: 8 }, (_, index) => (
      <View key={index} style={styles.card}>
        <Skeleton style={styles.holder} />
        <View style={[styles.words, styles.lines]}>
          <Skeleton style={styles.line} />
          <Skeleton style={[styles.line, styles.shortLine]} />
        </View>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  header: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingEnd: horizontalScale(16),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  back: { width: 50, height: 50 },
  title: { flex: 1 },
  markAll: { minHeight: 44, justifyContent: 'center' },
  list: { flexGrow: 1 },
  card: {
    minHeight: verticalScale(96),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(12),
    padding: horizontalScale(16),
    borderBottomWidth: 1,
    borderColor: COLORS.border,
  },
  unread: { backgroundColor: COLORS.notification },
  holder: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: COLORS.white,
  },
  image: { width: 30, height: 30, resizeMode: 'contain' },
  words: { flex: 1, gap: 4 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  lines: { gap: 10 },
  line: { height: 12 },
  shortLine: { width: '60%' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: verticalScale(16) },
  emptyImage: { width: 170, height: 170, resizeMode: 'contain' },
})
