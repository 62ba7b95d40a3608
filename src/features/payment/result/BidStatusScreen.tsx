import { Image, StyleSheet, View } from 'react-native'

import { TYPE_ITEM_HISTORY } from '#/constants/tables'
import { AppButton } from '#/design/AppButton'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { useBackButton } from '#/design/useBackButton'
import { translate } from '#/i18n/translate'
import { finish } from '#/navigation/navigate'
import type { ScreenProps } from '#/navigation/params'

import { ResultPage } from './ResultPage'
import { buyerTab } from './results'

const IDS = { picture: 'iconBidStatus', title: 'txtBidStatus', message: 'txtBidSummary' }

/** Says that a bid is placed and paid, and under which number. */
export function BidStatusScreen({ route: { params } }: ScreenProps<'BidStatusScreen'>) {
  const { bidId = '', orderId, productId } = params

  function followBid() {
    const bid = { orderId, type: TYPE_ITEM_HISTORY.BOUGHT_ITEM, productId, fromOrderPage: true }
    finish('MySalesScreen', { ...bid, ...buyerTab('bids') })
    return true
  }
  // The payment screen below would take another payment for what is paid already.
  useBackButton(followBid)

  return (
    <ResultPage
      testID="screenBidStatus"
      ids={IDS}
      picture={Images.bidSuccessful}
      title={translate('bidOnBidStatus')}
      message={translate('bidOnBidSummary')}
      buttons={
        <AppButton testID="btnFollowYourBids" title={translate('followYourBids')} onPress={followBid} />
      }
    >
      <View style={styles.note}>
        <Image testID="iconBidId" source={Images.bidOrderNote} style={styles.icon} />
        <View style={styles.number}>
          <AppText testID="txtBidIdLabel" size={12} color={PALETTE.grey_500}>
            {translate('bidOrderId')}
          </AppText>
          <AppText testID="txtBidIdValue" size={14} weight="medium" selectable>
            {`#${bidId}`}
          </AppText>
        </View>
      </View>
    </ResultPage>
  )
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: horizontalScale(12),
    marginTop: verticalScale(12),
    padding: horizontalScale(16),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  icon: { width: 28, height: 28 },
  number: { flex: 1 },
})
