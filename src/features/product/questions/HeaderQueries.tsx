import { StyleSheet, View } from 'react-native'

import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PALETTE } from '#/design/tokens'
import { translate } from '#/i18n/translate'
import { isRTL } from '#/platform/direction'

/** The band above the questions. The card for asking lies over its foot. */
export const HeaderQueries = ({ isSellerProduct }: { isSellerProduct: boolean }) => (
  <View style={[styles.band, !isSellerProduct && styles.beneathCard]}>
    <View style={styles.texts}>
      <AppText testID="txtHeaderQueriesTitle" accessibilityRole="header" size={18} weight="semi_bold">
        {translate(isSellerProduct ? 'qAndanswer.headerTitleSeller' : 'qAndanswer.headerTitleBuyer')}
      </AppText>
      <AppText testID="txtHeaderQueriesDescription" size={12} color={PALETTE.grey_500}>
        {translate(isSellerProduct ? 'qAndanswer.sellerDesc' : 'qAndanswer.buyerDesc')}
      </AppText>
    </View>
    <AppImage
      testID="iconHeaderQueries"
      source={isSellerProduct ? Images.questionSeller : Images.questionBuyer}
      style={[styles.picture, !isSellerProduct && styles.turned]}
    />
  </View>
)

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 32,
    paddingBottom: 32,
    paddingHorizontal: 16,
    backgroundColor: PALETTE.GREY_100,
  },
  beneathCard: { paddingBottom: 62 },
  texts: { flex: 1, gap: 4 },
  picture: { width: 64, height: 64 },
  turned: { transform: [{ scaleX: isRTL ? -1 : 1 }] },
})
