/*
 * Shows the user's bids and purchases as two sections that open and close. Each list comes from
 * its own hook, and the page replaces its placeholder as soon as one of them has answered or
 * failed. Navigation can ask for a section to be opened, and the user can toggle both freely
 * afterwards. Each time the tab gains focus, outstanding payments are settled.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { MixpanelParams } from '#/constants/events'
import type { Id } from '#/data/records'
import { useUser } from '#/data/user'
import { PALETTE } from '#/design/tokens'
import { settlePayments } from '#/features/payment/shared/settle'
import { translate } from '#/i18n/translate'
import type { SellerTabParams } from '#/navigation/params'
import { mixpanel } from '#/platform/analytics'
import { crash } from '#/platform/crash'

import { BidCard } from '../bids/BidCard'
import { useBids, usePurchases } from '../purchases/lists'
import { ListSection } from '../purchases/ListSection'
import { PurchaseCard } from '../purchases/PurchaseCard'
import { SalesLoading } from '../purchases/SalesLoading'

type Props = { route: { params?: SellerTabParams['MyPurchases'] } }

/**
 * Also the base for a navigation that opens one list: with open set to "bids" the result is bids
 * true and purchases false, so the other one closes.
 */
const CLOSED = { bids: false, purchases: false }

/** The buyer's tab: bids and purchases, each with how far it has come. */
export function MyPurchases({ route: { params } }: Props) {
  const userId = useUser()?._id
  const currency = useCurrency()
  const purchases = usePurchases(userId)
  const bids = useBids(userId)
  const [isOpen, setOpen] = useState(CLOSED)
  // Orders rated since this component was mounted. The purchases were read before that and may
  // still say otherwise, so a card counts as reviewed if either source says so.
  const [reviewed, setReviewed] = useState<Id[]>([])

  // Each navigation brings parameters of its own, also for a list that was open before.
  const [followed, setFollowed] = useState<typeof params>()
  // Compared by reference during rendering, so the right section is open before anything is drawn.
  // The new value must be stored as well, or the condition would stay true and render without end.
  if (params !== followed) {
    setFollowed(params)
    if (params?.open) setOpen({ ...CLOSED, [params.open]: true })
  }

  // Something paid for may be missing because nobody has asked for it yet.
  const isFocused = useIsFocused()
  useEffect(() => {
    // Runs on each return to the tab, unlike the tracking below, which runs once for each mount.
    if (isFocused) void settlePayments()
  }, [isFocused])

  useEffect(() => {
    mixpanel.track(MixpanelParams.MyPurchases)
    crash.log(MixpanelParams.MyPurchases)
  }, [])

  // True only while both lists have neither items nor an error. If the purchases are here and the
  // bids are not, both sections are drawn already.
  const isLoading = [purchases, bids].every(({ items, isLoadingError }) => !items && !isLoadingError)
  // This early return has to stay below all the hooks, which React needs to run in the same order
  // on each render.
  if (isLoading)
    return (
      <View testID="screenMyBidsAndPurchase" style={styles.page}>
        <SalesLoading />
      </View>
    )
  // A toggle copies the other section's state, so both can be open at once.
  return (
    <View testID="screenMyBidsAndPurchase" style={styles.page}>
      <ListSection
        title={translate('mybidsScreen')}
        isOpen={isOpen.bids}
        onToggle={() => setOpen({ ...isOpen, bids: !isOpen.bids })}
        list={bids}
        renderItem={(bid) => <BidCard item={bid} currency={currency} onDeleted={() => void bids.refetch()} />}
        names={{ list: 'scrollMyBids', empty: 'txtNoBidsPresent' }}
        empty={{ title: translate('noMoreBids1'), message: translate('noMoreBids2') }}
      />
      <ListSection
        title={translate('myPurchases')}
        isOpen={isOpen.purchases}
        onToggle={() => setOpen({ ...isOpen, purchases: !isOpen.purchases })}
        list={purchases}
        renderItem={(purchase) => (
          <PurchaseCard
            item={purchase}
            orderReviewed={purchase.isReviewed || reviewed.includes(purchase.order.id)}
            onReviewed={() => setReviewed([...reviewed, purchase.order.id])}
          />
        )}
        names={{ list: 'scrollMyPurchases', empty: 'txtNoPurchasePresent' }}
        empty={{ title: translate('noMoreOrders1'), message: translate('noMoreOrders2') }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PALETTE.GREY_100 },
})
