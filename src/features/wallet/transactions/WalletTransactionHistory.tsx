import { StyleSheet } from 'react-native'

import { CardBoundary } from '#/design/CardBoundary'
import { HeaderWithTitle } from '#/design/HeaderWithTitle'
import { ListEmptyComponent } from '#/design/ListEmptyComponent'
import { Screen } from '#/design/Screen'
import { horizontalScale, verticalScale } from '#/design/tokens'
import { VelmoLoader } from '#/design/VelmoLoader'
import { translate } from '#/i18n/translate'
import { goBack } from '#/navigation/navigate'
import { FlatList } from '#/platform/lists'

import { TransactionCard } from './TransactionCard'
import { useTransactions } from '../shared/queries'

export function WalletTransactionHistory() {
  const { data = [], isLoading, isLoadingError, refetch } = useTransactions()
  return (
    <>
      <Screen
        testID="screenWalletTransactionHistory"
        isFixed
        header={
          <HeaderWithTitle
            title={translate('wallet.transactionHistory')}
            hasBackButton
            onBackPressHandler={() => goBack()}
          />
        }
      >
        <FlatList
          data={data}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <CardBoundary record={item}>
              <TransactionCard transaction={item} />
            </CardBoundary>
          )}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            isLoadingError ? <ListEmptyComponent noAnswer onPress={() => void refetch()} /> : null
          }
        />
      </Screen>
      <VelmoLoader isVisible={isLoading} isReading />
    </>
  )
}

const styles = StyleSheet.create({
  list: {
    flexGrow: 1,
    gap: verticalScale(14),
    paddingHorizontal: horizontalScale(15),
    paddingVertical: verticalScale(20),
  },
})
