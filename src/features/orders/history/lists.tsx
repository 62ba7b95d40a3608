import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import type { Bid, Order } from '#/data/records'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'

import { BiddingCard } from './BiddingCard'
import { filterBidding, getBiddingType } from './biddingType'
import { CardItem } from './CardItem'
import { EmptyMessage } from './SectionHeader'
import type { HistoryQuery } from './useOrderQuery'
import { ContentHeightList } from '../purchases/ContentHeightList'

/** Purchases come oldest first and are shown the other way round; sales come as they are shown. */
export function OrderHistory({ query, type }: { query: HistoryQuery<Order>; type: 'bought' | 'sold' }) {
  const isBought = type === TYPE_ITEM_HISTORY.BOUGHT_ITEM
  if (!query.data?.length) return <Nothing query={query} empty={<EmptyMessage section={type} />} />
  return (
    <ContentHeightList
      data={isBought ? query.data.toReversed() : query.data}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item, index }) => (
        <CardItem item={item} index={index} bought={isBought ? 'Yes' : 'No'} type={type} />
      )}
    />
  )
}

/** Bids that still wait for the seller have no card here. */
export function BidHistory({ query }: { query: HistoryQuery<Bid> }) {
  const currency = useCurrency()
  if (!filterBidding(query.data).length)
    return <Nothing query={query} empty={<EmptyMessage section="bids" />} />
  return (
    <ContentHeightList
      data={query.data?.filter(getBiddingType).toReversed()}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <BiddingCard item={item} currency={currency} />}
    />
  )
}

/** Without an answer nobody knows whether there is nothing. */
const Nothing = ({ query, empty }: { query: HistoryQuery<unknown>; empty: ReactElement }) =>
  query.isLoadingError ? (
    <ListEmptyComponent noAnswer onPress={() => void query.refetch()} style={styles.missing} />
  ) : (
    empty
  )

const styles = StyleSheet.create({ missing: { flex: 1 } })
