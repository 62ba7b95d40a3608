import { StyleSheet, View } from 'react-native'

import { useCurrency } from '#/app/helpers/money'
import type { MerchantModel } from '#/data/records'
import { AppImage } from '#/design/AppImage'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { Images } from '#/design/images'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { countText } from '#/i18n/countText'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { ScrollView } from '#/platform/lists'

/** The models that merchants sell, with the benefits of buying from them. */
export function VelmoMerchantModelsList({ data }: { data: MerchantModel[] }) {
  if (data.length === 0) return null
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <View style={styles.badge}>
          <AppImage source={Images.jewel} tintColor={PALETTE.WHITE} style={styles.jewel} />
        </View>
        <View style={styles.words}>
          <AppText color={PALETTE.grey_500} style={styles.velmo}>
            {translate('velmo')}
          </AppText>
          <AppText size={18} weight="medium" style={styles.title}>
            {translate('velmoMerchants')}
          </AppText>
          <View style={styles.points}>
            {POINTS.map((key) => (
              <View key={key} style={styles.point}>
                <AppImage source={Images.check} tintColor={PALETTE.BLACK} style={styles.check} />
                <AppText numberOfLines={1} size={10} color={PALETTE.grey_400} style={styles.pointText}>
                  {translate(key)}
                </AppText>
              </View>
            ))}
          </View>
        </View>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {data.map((item, index) => (
          <CardBoundary key={index} record={item}>
            <VelmoMerchantModel item={item} />
          </CardBoundary>
        ))}
      </ScrollView>
    </View>
  )
}

const POINTS = ['30DaysGuarantee', 'likeNewCondition', 'bestPrices'] as const

export function VelmoMerchantModel({ item }: { item: MerchantModel }) {
  const currency = useCurrency()
  return (
    <PressNativeTouchable
      testID="cardMerchantModel"
      onPress={() => navigate('MerchantsScreen', { modelId: item.modelId })}
      style={styles.card}
    >
      <View style={styles.photo}>
        <AppImage source={item.modelIcon} contentFit="contain" style={StyleSheet.absoluteFill} />
      </View>
      <AppText numberOfLines={1} weight="semi_bold" color={PALETTE.BLACK} style={styles.name}>
        {byLanguage(item.modelName, item.modelNameAr)}
      </AppText>
      {item.total > 0 && (
        <AppText numberOfLines={1} size={10} color={PALETTE.DANGER} style={styles.remaining}>
          {countText('devicesLeft', item.total)}
        </AppText>
      )}
      <AppText size={10} weight="medium" color={PALETTE.grey_300} style={styles.from}>
        {translate('startingFrom')}
      </AppText>
      <AppText numberOfLines={1} size={16} weight="bold" color={PALETTE.BLACK} style={styles.price}>
        {item.fromPrice}{' '}
        <AppText size={8} weight="medium">
          {currency}
        </AppText>
      </AppText>
    </PressNativeTouchable>
  )
}

const styles = StyleSheet.create({
  section: { marginBottom: verticalScale(32) },
  head: {
    flexDirection: 'row',
    gap: horizontalScale(12),
    marginHorizontal: horizontalScale(16),
    marginBottom: verticalScale(16),
  },
  badge: {
    width: horizontalScale(36),
    height: horizontalScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: horizontalScale(18),
    backgroundColor: PALETTE.BRAND_COLOR,
  },
  jewel: { width: horizontalScale(16), height: horizontalScale(16) },
  words: { flex: 1 },
  velmo: { lineHeight: normalizeFontSize(20) },
  title: { lineHeight: normalizeFontSize(28) },
  points: { flexDirection: 'row', flexWrap: 'wrap', columnGap: horizontalScale(10) },
  point: { flexDirection: 'row', alignItems: 'center', gap: horizontalScale(4) },
  check: { width: 6, height: 4 },
  pointText: { lineHeight: normalizeFontSize(16) },
  row: { gap: horizontalScale(24), paddingHorizontal: horizontalScale(16) },
  card: { width: horizontalScale(120) },
  photo: {
    height: horizontalScale(96),
    marginBottom: verticalScale(8),
    padding: horizontalScale(8),
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: PALETTE.GREY_100,
  },
  name: { lineHeight: normalizeFontSize(20) },
  remaining: { lineHeight: normalizeFontSize(16) },
  from: { lineHeight: normalizeFontSize(16) },
  price: { lineHeight: normalizeFontSize(24) },
})
