import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import type { Id } from '#/data/records'
import { useUser } from '#/data/user'
import { APP_COLORS, PALETTE, verticalScale } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import type { SellerTabParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import { BidCard } from '../bids/BidCard'
import { FIRST_BIDS, useBids, usePurchases } from '../purchases/lists'
import { ListSection } from '../purchases/ListSection'
import { PurchaseCard } from '../purchases/PurchaseCard'
import { SalesLoading } from '../purchases/SalesLoading'

type Props = { route: { params?: SellerTabParams['MyPurchases'] } }

const BIDS_AFTER_PAYMENT = 10

/** The buyer's tab: bids and purchases, each with how far it has come. */
export function MyPurchases({ route }: Props) {
  const refresh = route.params?.refresh ?? false
  const userId = useUser()?._id
  const currency = useCurrency()
  const navigation = useNavigation()
  const purchases = usePurchases(userId)
  const bids = useBids(userId, refresh ? BIDS_AFTER_PAYMENT : FIRST_BIDS)
  const [isOpen, setOpen] = useState({ bids: false, purchases: false })
  const [reviewed, setReviewed] = useState<Id[]>([])

  // Both lists are covered until the next answer to either, so that a slow one doesn't hold up the other.
  const [coveredAt, setCoveredAt] = useState(Date.now)
  const isCovered = Math.max(purchases.answeredAt, bids.answeredAt) < coveredAt

  function restartPurchases() {
    setCoveredAt(Date.now())
    void purchases.restart()
  }

  function restartBids(limit = FIRST_BIDS) {
    setCoveredAt(Date.now())
    void bids.restart(limit)
  }

  const showNewest = useEffectEvent(() => {
    if (!refresh) return
    restartPurchases()
    restartBids(BIDS_AFTER_PAYMENT)
  })
  useEffect(() => navigation.addListener('focus', () => showNewest()), [navigation])

  useEffect(() => {
    mixpanel.track(MixpanelParams.MyPurchases)
    crash.log(MixpanelParams.MyPurchases)
  }, [])

  if (isCovered)
    return (
      <View testID="screenMyBidsAndPurchase" style={styles.page}>
        <SalesLoading />
      </View>
    )
  return (
    // The key starts every card anew after a reload: each has read its own bid.
    <View key={coveredAt} testID="screenMyBidsAndPurchase" style={styles.page}>
      <ListSection
        title={translate('mybidsScreen')}
        isOpen={isOpen.bids}
        onToggle={() => setOpen({ ...isOpen, bids: !isOpen.bids })}
        list={bids}
        keyOf={({ id }) => id}
        renderItem={(bid) => (
          <BidCard item={bid} currency={currency} updateProductsAfterDelete={() => restartBids()} />
        )}
        onRefresh={() => restartBids()}
        names={{ list: 'scrollMyBids', empty: 'txtNoBidsPresent' }}
        empty={{ title: translate('noMoreBids1'), message: translate('noMoreBids2') }}
      />
      <ListSection
        title={translate('myPurchases')}
        isOpen={isOpen.purchases}
        onToggle={() => setOpen({ ...isOpen, purchases: !isOpen.purchases })}
        list={purchases}
        keyOf={({ order }) => order.id}
        renderItem={(purchase) => (
          <PurchaseCard
            item={purchase}
            orderReviewed={purchase.isReviewed || reviewed.includes(purchase.order.id)}
            onReviewed={() => setReviewed([...reviewed, purchase.order.id])}
          />
        )}
        onRefresh={restartPurchases}
        names={{ list: 'scrollMyPurchases', empty: 'txtNoPurchasePresent' }}
        empty={{ title: translate('noMoreOrders1'), message: translate('noMoreOrders2') }}
      />
      {(purchases.isLoadingMore || bids.isLoadingMore) && (
        <ActivityIndicator color={APP_COLORS.primaryBlue} style={styles.spinner} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PALETTE.GREY_100 },
  spinner: { position: 'absolute', bottom: verticalScale(16), alignSelf: 'center' },
})
