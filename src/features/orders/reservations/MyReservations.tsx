/*
 * Lists the user's reservations as cards that lead to the details of their order. A query hook
 * reads them while the screen is in front and somebody is signed in, and tells loading, failure
 * and an empty answer apart. The screen turns these into a loader, a message with a retry, or the
 * list with its own empty state.
 */
import { useQuery } from '@tanstack/react-query'
import { StyleSheet } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import { KEY_EXTRACTOR, TYPE_ITEM_HISTORY } from '#/constants/tables'
import type { Id } from '#/data/records'
import { useUser } from '#/data/user'
import { CardBoundary } from '#/design/CardBoundary'
import { HeaderWithBack } from '#/design/HeaderWithBack'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useBackButton } from '#/design/useBackButton'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { backToMenu } from '#/navigation/backToMenu'
import { navigate } from '#/navigation/navigate'
import { useIsOnScreen } from '#/navigation/useIsOnScreen'
import { FlatList } from '#/platform/lists'

import { readReservations } from './readReservations'
import { ReservationCard } from './ReservationCard'

/** What the user has reserved by a deposit. Back leads to the menu, also after a sign-in on the way. */
export function MyReservations() {
  // The list is undefined until an answer has come, and the empty state below is tied to that: "no
  // reservations" appears for an answer with none, not while one is awaited.
  const { reservationList, isReservationLoading, isMissing, refetch } = useReservationQuery()
  const currency = useCurrency()
  // The device's back button has to do the same as the arrow in the header, which gets the same
  // function.
  useBackButton(backToMenu)

  return (
    <>
      <Screen
        testID="screenMyReservation"
        isFixed
        background={PALETTE.GREY_100}
        header={<HeaderWithBack title={translate('myReservations')} onBackPressHandler={backToMenu} />}
      >
        {isMissing ? (
          <ListEmptyComponent noAnswer onPress={refetch} />
        ) : (
          <FlatList
            data={reservationList}
            keyExtractor={KEY_EXTRACTOR}
            renderItem={({ item }) => (
              <CardBoundary record={item}>
                <ReservationCard reservation={item} currency={currency} navigateTo={reservationClicked} />
              </CardBoundary>
            )}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.list}
            ListEmptyComponent={
              reservationList && (
                <ListEmptyComponent
                  title={translate('noReservationsTitle')}
                  message={translate('noReservationsMessage')}
                  buttonTitle={translate('wishListButtonTitle')}
                  onPress={() => navigate('ExploreScreen')}
                />
              )
            }
          />
        )}
      </Screen>
      <VelmoLoader isVisible={isReservationLoading} isReading />
    </>
  )
}

/** Read whenever the screen comes to the front. */
function useReservationQuery() {
  // Part of the query key, so each user has a cache entry of their own and one account's
  // reservations aren't shown to the next.
  const userId = useUser()?._id
  const isOnScreen = useIsOnScreen()
  // While the query is off, nothing is read by itself. When the screen returns to the front it is
  // on again, and reads anew if the data has gone stale.
  const { data, isLoading, isLoadingError, refetch } = useQuery({
    queryKey: ['Reservation', userId],
    queryFn: readReservations,
    enabled: isOnScreen && userId !== undefined,
  })
  // Both flags are about a first reading only. With a list already there, a new reading shows no
  // loader, and its failure leaves the list in place.
  return {
    reservationList: data,
    isReservationLoading: isLoading,
    isMissing: isLoadingError,
    // Drops the promise, and keeps arguments of a press from reaching the query's refetch as
    // options.
    refetch: () => void refetch(),
  }
}

/**
 * The user is the buyer in each reservation, so the type is fixed. The details screen reads the
 * order by these two parameters.
 */
const reservationClicked = (orderId: Id) =>
  navigate('ReserveOrderDetails', { orderId, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM })

/**
 * Growing to the full height gives the empty state the whole screen to stand in when there are no
 * cards.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: verticalScale(16), padding: horizontalScale(20) },
})
