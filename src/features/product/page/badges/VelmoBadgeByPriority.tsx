import { StyleSheet, View } from 'react-native'

import { useSetting } from '#/app/config/settings'
import { Tags } from '#/constants/tables'
import type { Product } from '#/data/records'
import { useParam } from '#/data/store'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'

import { copyProductId } from '../../shared/copyProductId'

type Props = { item: Pick<Product, 'product_id' | 'tags'>; isSellerProduct: boolean }

/** The badge beside the price: the product number for its seller, the 10-day return badge for buyers. */
export function VelmoBadgeByPriority({ item, isSellerProduct }: Props) {
  const isHidden = useSetting('show_great_deal_badge')
  if (!useParam('settings') || isHidden) return null
  if (isSellerProduct) return <ProductNumber number={item.product_id} />
  if (item.tags !== Tags.VelmoChoice) return null
  return (
    <AppImage
      testID="imgGreenCheck"
      source={byLanguage(Images.days10WhiteEn, Images.days10WhiteAr)}
      contentFit="contain"
      style={styles.days}
    />
  )
}

const ProductNumber = ({ number }: { number: string }) => (
  <View style={styles.column}>
    <AppText testID="productNoTxt" size={12} color={PALETTE.grey_500}>
      {translate('productId')}
    </AppText>
    <View style={styles.row}>
      <AppText testID="productNoValue" size={12} weight="medium" style={styles.number}>
        {`#${number.slice(0, 6)}`}
      </AppText>
      <PressNativeTouchable
        testID="copyBtn"
        hitSlop={8}
        onPress={() => copyProductId(number)}
        style={styles.copy}
      >
        <AppImage testID="copyIcon" source={Images.copy} contentFit="contain" style={styles.icon} />
        <AppText testID="copyTxt" size={12} weight="medium" color={PALETTE.BRAND_COLOR}>
          {translate('copy')}
        </AppText>
      </PressNativeTouchable>
    </View>
  </View>
)

const styles = StyleSheet.create({
  days: { width: horizontalScale(64), height: verticalScale(54) },
  column: { gap: verticalScale(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(8) },
  number: {
    paddingVertical: verticalScale(4),
    paddingHorizontal: horizontalScale(8),
    borderRadius: 4,
    backgroundColor: PALETTE.GREY_100,
  },
  copy: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4), minHeight: 28 },
  icon: { width: horizontalScale(14), height: horizontalScale(14) },
})
