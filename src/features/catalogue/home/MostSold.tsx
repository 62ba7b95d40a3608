import { StyleSheet, View } from 'react-native'

import { Photo } from '#/app/components/Photo'
import { IMAGE_OPTIMIZATION } from '#/constants/tables'
import type { HomeData } from '#/data/records'
import { AppText } from '#/design/AppText'
import { CardBoundary } from '#/design/CardBoundary'
import { PressNativeTouchable } from '#/design/PressNativeTouchable'
import { columnWidth, horizontalScale, normalizeFontSize, PALETTE, verticalScale } from '#/design/tokens'
import { byLanguage } from '#/i18n/byLanguage'
import { translate } from '#/i18n/translate'
import { navigate } from '#/navigation/navigate'
import { ScrollView } from '#/platform/lists'

type MostSoldModel = HomeData['mostSoldModels'][number]

/** The best-selling models, in rows that scroll horizontally together. */
export function MostSold({ data }: { data: MostSoldModel[] }) {
  if (data.length === 0) return null
  return (
    <View style={styles.section}>
      <AppText testID="txtCollectionMostSoldItems" size={13} color={PALETTE.grey_400} style={styles.overline}>
        {translate('theProducts')}
      </AppText>
      <AppText
        accessibilityRole="header"
        size={18}
        weight="semi_bold"
        color={PALETTE.BLACK}
        style={styles.title}
      >
        {translate('mostSoldItems')}
      </AppText>
      <ScrollView
        testID="CollectionMostSoldItems"
        horizontal
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.grid}>
          {data.map((item, index) => (
            <CardBoundary key={item.id + index} record={item}>
              <VelmoMostSoldCard item={item} />
            </CardBoundary>
          ))}
        </View>
      </ScrollView>
    </View>
  )
}

const VelmoMostSoldCard = ({ item }: { item: MostSoldModel }) => (
  <PressNativeTouchable
    testID="cardMostSold"
    onPress={() => navigate('MultipleProductsScreen', { modelID: item.id })}
    style={styles.chip}
  >
    <Photo
      testID="imgMostSold"
      url={item.modelIcon}
      caller={IMAGE_OPTIMIZATION.CALLER.MPP}
      contentFit="contain"
      style={styles.icon}
    />
    <AppText
      testID="txtMostSold"
      numberOfLines={2}
      size={12}
      weight="medium"
      color={PALETTE.grey_600}
      style={styles.name}
    >
      {byLanguage(item.enName, item.arName)}
    </AppText>
  </PressNativeTouchable>
)

const GAP = horizontalScale(8)
const ROW = horizontalScale(460)

const styles = StyleSheet.create({
  section: { paddingVertical: verticalScale(24), backgroundColor: PALETTE.GREY_100 },
  overline: { marginHorizontal: horizontalScale(16) },
  title: { marginHorizontal: horizontalScale(16), marginBottom: verticalScale(12) },
  content: { paddingHorizontal: horizontalScale(16) },
  grid: { width: ROW, flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  chip: {
    width: columnWidth(ROW, 3, GAP),
    height: verticalScale(44),
    flexDirection: 'row',
    alignItems: 'center',
    gap: horizontalScale(6),
    paddingHorizontal: horizontalScale(12),
    overflow: 'hidden',
    borderRadius: 100,
    backgroundColor: PALETTE.WHITE,
  },
  icon: { width: horizontalScale(27), height: horizontalScale(29) },
  name: { flex: 1, lineHeight: normalizeFontSize(16) },
})
