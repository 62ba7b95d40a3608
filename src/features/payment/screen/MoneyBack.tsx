import { Image, StyleSheet, View } from 'react-native'

import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { SectionCard } from '#/features/product/shared/SectionCard'
import { translate } from '#/i18n/translate'

/** When a bidder gets their money back. */
export const MoneyBack = () => (
  <SectionCard testID="containerMoneyBack">
    <View style={styles.head}>
      <Image source={Images.moneyBackGuarantee} style={styles.picture} />
      <View style={styles.texts}>
        <AppText accessibilityRole="header" size={16} weight="semi_bold">
          {translate('moneyBackGuaranteeBid.moneyBack')}
        </AppText>
        <AppText size={13} color={PALETTE.grey_500}>
          {`${translate('moneyBackGuaranteeBid.yourBid')} ${translate('moneyBackGuaranteeBid.cases')}`}
        </AppText>
      </View>
    </View>
    <View style={styles.cases}>
      <Case
        title={translate('moneyBackGuaranteeBid.cancelling')}
        text={`${translate('moneyBackGuaranteeBid.ifYouCancel')} ${translate('moneyBackGuaranteeBid.fromMyOrders')}`}
      />
      <Case
        title={translate('moneyBackGuaranteeBid.after24Hours')}
        text={`${translate('moneyBackGuaranteeBid.if24Hours')} ${translate('moneyBackGuaranteeBid.didntSelect')}`}
      />
    </View>
  </SectionCard>
)

const Case = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.case}>
    <AppText weight="medium">{title}</AppText>
    <AppText size={12} color={PALETTE.grey_500}>
      {text}
    </AppText>
  </View>
)

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(12) },
  picture: { width: 44, height: 44 },
  texts: { flex: 1, gap: verticalScale(2) },
  cases: { flexDirection: 'row', gap: horizontalScale(10) },
  case: {
    flex: 1,
    gap: verticalScale(4),
    padding: horizontalScale(12),
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
})
